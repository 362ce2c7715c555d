import { zodResolver } from '@hookform/resolvers/zod';
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useForm } from 'react-hook-form';

import { useConfig } from '#/core/config/ConfigProvider';
import { localizeString } from '#/core/texts/localizeString';
import { TableNumberFieldHeader } from '#/screens/recents/checkIn/TableNumberFieldHeader';
import { Fields, generateTableNumberSchema } from '#/screens/recents/checkIn/tableNumberSchema';
import { ControlledInput } from '#/ui-kit/forms/ControlledFields';
import { CheckinButton } from '#/ui-kit/orders/liveOrder/CheckinButton';
import { CheckinCard } from '#/ui-kit/orders/liveOrder/CheckinCard';
import type { LiveOrderCheckinCardProps } from '#/ui-kit/orders/liveOrder/LiveOrderCheckinCard';
import { testIds } from '#/ui-kit/orders/liveOrder/testIds';

type Props = Pick<
  LiveOrderCheckinCardProps,
  | 'isUserInCheckInRadius'
  | 'title'
  | 'description'
  | 'checkInLabel'
  | 'checkInEnabled'
  | 'onCheckIn'
  | 'working'
>;

const noTable = { [Fields.tableNumber]: '' };

/** The check-in of an order that is brought to the table, whose number it asks for. */
export function TableServiceCheckinCard({
  isUserInCheckInRadius,
  title,
  description,
  checkInLabel,
  checkInEnabled,
  onCheckIn,
  working = false,
}: Props) {
  const { tableNumbers } = useConfig();
  const isFocused = useIsFocused();
  const { control, formState, handleSubmit, reset } = useForm({
    resolver: zodResolver(generateTableNumberSchema(tableNumbers)),
    defaultValues: noTable,
    mode: 'all',
  });

  // A customer who comes back to the screen may sit at another table.
  const isFresh = isFocused && !working;
  useEffect(() => {
    if (isFresh) reset(noTable);
  }, [isFresh, reset]);

  const isBusy = working || formState.isSubmitting;
  return (
    <CheckinCard
      isUserInCheckInRadius={isUserInCheckInRadius}
      title={title}
      description={description}
    >
      <ControlledInput
        control={control}
        name={Fields.tableNumber}
        fieldText={localizeString('liveOrder.tableNumberInputLabel')}
        fieldHeaderComponent={TableNumberFieldHeader}
        textInputProps={{
          keyboardType: 'numeric',
          editable: !isBusy,
          testID: 'Input:TableNumber',
        }}
      />
      <CheckinButton
        checkInLabel={checkInLabel}
        checkInEnabled={checkInEnabled}
        type={formState.isValid ? 'primary' : 'secondary'}
        working={isBusy}
        onCheckIn={() => void handleSubmit((place) => onCheckIn?.(place))()}
        testID={testIds.LiveOrderCheckinCollectTestId}
      />
    </CheckinCard>
  );
}
