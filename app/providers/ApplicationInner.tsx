import { useEffect } from 'react';
import { LogBox, StatusBar, StyleSheet, View } from 'react-native';

import { Root } from '#/navigation/Root';
import { Alert } from '#/screens/alerts/Alert';
import { colors } from '#/ui-kit/theme/theme';

import { StartupService } from './StartupService';
import { useFetchExperiments } from './useFetchExperiments';
import { useMemberIdentity } from './useMemberIdentity';
import { useUpsellsInit } from './useUpsellsInit';

LogBox.ignoreAllLogs();

/** The app inside its providers, once what it kept is restored. */
export function ApplicationInner() {
  useFetchExperiments();
  useUpsellsInit();
  useMemberIdentity();
  useEffect(() => void StartupService(), []);

  return (
    <View style={styles.screen}>
      <StatusBar backgroundColor={colors.white} barStyle="dark-content" />
      <Alert />
      <Root />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
});
