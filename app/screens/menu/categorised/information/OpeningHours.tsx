import { localizeString } from '#/core/texts/localizeString';
import type { OfferedServiceType } from '#/ordering/serviceType/offeredServiceTypes';
import { InformationBlock } from '#/screens/menu/categorised/information/InformationBlock';
import { ServiceTypeLine } from '#/screens/menu/categorised/information/ServiceTypeLine';

type Props = {
  /** Null until the restaurant is known. */
  serviceTypes: OfferedServiceType[] | null;
  hasRule: boolean;
};

/** In which ways the restaurant is open now. */
export function OpeningHours({ serviceTypes, hasRule }: Props) {
  const open = serviceTypes?.filter(({ isOpen }) => isOpen) ?? [];
  if (open.length === 0) return null;

  return (
    <InformationBlock
      label={localizeString('CategorisedMenu.restaurantOpeningHours')}
      hasRule={hasRule}
    >
      {open.map((option) => (
        <ServiceTypeLine key={option.key} option={option} />
      ))}
    </InformationBlock>
  );
}
