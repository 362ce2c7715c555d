import { StyleSheet } from 'react-native';

import { useMember } from '#/core/member/MemberProvider';
import { localizeString } from '#/core/texts/localizeString';
import { useWhenOnline } from '#/notices/useWhenOnline';
import { Button } from '#/ui-kit/components/buttons/Button';
import { InformationBox } from '#/ui-kit/components/cards/InformationBox';
import { CenterContainer } from '#/ui-kit/components/layout/CenterContainer';

/** Takes the place of the saved addresses until they are there, and tells when they can't be had. */
export function AddressBookLoading() {
  const { isGettingAddresses, refetchAddresses } = useMember();
  const whenOnline = useWhenOnline();

  // The next failure shows here again.
  const tryAgain = () => void refetchAddresses().catch(() => {});
  return (
    <CenterContainer style={styles.screen}>
      {isGettingAddresses ? (
        <InformationBox titleText={localizeString('global.loading')} />
      ) : (
        <InformationBox
          icon={{ name: 'newErrorOutline', color: 'error' }}
          titleText={localizeString('addressBook.loadFailed')}
        >
          <Button text={localizeString('global.tryAgain')} onPress={() => whenOnline(tryAgain)} />
        </InformationBox>
      )}
    </CenterContainer>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
