import { useEffect } from 'react';
import { LogBox, StatusBar, StyleSheet, View } from 'react-native';

import { useUntilClosed } from '#/core/hooks/useUntilClosed';
import { lazyScreen } from '#/navigation/lazyScreen';
import { Root } from '#/navigation/Root';
import { useBasketQuestion } from '#/ordering/askToClearBasket';
import { useAlert } from '#/providers/AlertProvider';
import { StartupService } from '#/startUp/StartupService';
import { useFetchExperiments } from '#/startUp/useFetchExperiments';
import { useMemberIdentity } from '#/startUp/useMemberIdentity';
import { useUpsellsInit } from '#/startUp/useUpsellsInit';
import { colors } from '#/ui-kit/theme/theme';

LogBox.ignoreAllLogs();

const AlertHost = lazyScreen(
  async () => (await import('#/screens/alerts/AlertHost')).AlertHost,
  null,
);

const ClearBasketQuestion = lazyScreen(
  async () => (await import('#/ordering/ClearBasketQuestion')).ClearBasketQuestion,
  null,
);

/** The app inside its providers, after the stored state has been restored. */
export function ApplicationInner() {
  const hasAlert = useUntilClosed(useAlert().alert !== undefined);
  const isAsking = useUntilClosed(useBasketQuestion(({ answer }) => answer !== undefined));
  useFetchExperiments();
  useUpsellsInit();
  useMemberIdentity();
  useEffect(() => void StartupService(), []);

  return (
    <View style={styles.screen}>
      <StatusBar backgroundColor={colors.white} barStyle="dark-content" />
      {hasAlert ? <AlertHost /> : null}
      {isAsking ? <ClearBasketQuestion /> : null}
      <Root />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
});
