import { HeaderShownContext } from '@react-navigation/elements';
import { useNavigation, useRoute } from '@react-navigation/native';
import { useContext } from 'react';
import { StyleSheet } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Button } from '#/ui-kit/components/buttons/Button';
import { CenterContainer } from '#/ui-kit/components/layout/CenterContainer';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors } from '#/ui-kit/theme/theme';

/** Stands for a screen that tests and samples only lead to. */
export function RoutePlaceholder() {
  const { name } = useRoute();
  const { goBack } = useNavigation();
  const hasHeader = useContext(HeaderShownContext);

  return (
    <CenterContainer style={styles.screen}>
      <Text type="large">{name.replaceAll('_', ' ')}</Text>
      {hasHeader ? null : <Button text={localizeString('global.back')} onPress={goBack} />}
    </CenterContainer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, gap: 24, padding: 24, backgroundColor: colors.backgroundColor },
});
