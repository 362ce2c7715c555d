import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { WebView } from '#/core/platform/views/WebView';
import type { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { ScreenProps } from '#/navigation/routeParams';
import { useAlert } from '#/providers/AlertProvider';
import { useOxbowHoldEmGame } from '#/screens/loyalty/game/useOxbowHoldEmGame';
import { Spinner } from '#/ui-kit/components/drawings/Spinner';
import { colors } from '#/ui-kit/theme/theme';

export const testIds = {
  webView: 'OxbowHoldEmGame:WebView',
  spinner: 'OxbowHoldEmGame:Spinner',
} as const;

/** The branded card game, a partner's web page that opens with the member's token. */
export function OxbowHoldEmGame({ route }: ScreenProps<ScreenNames.oxbowHoldEmGame>) {
  const { zulWebviewUrl, zulToken, onMessage } = useOxbowHoldEmGame(route.params?.orderId);
  const { displayNoInternetAlert } = useAlert();
  const { goBack } = useNavigation();

  const spinner = (
    <View style={styles.waiting}>
      <Spinner colorName="secondary" size={50} testID={testIds.spinner} />
    </View>
  );
  return (
    <View style={styles.screen}>
      {zulWebviewUrl && zulToken ? (
        <WebView
          uri={zulWebviewUrl}
          headers={{ Authorization: `Bearer ${zulToken}` }}
          title={localizeString('accessibility.playGame')}
          loadingView={spinner}
          onMessage={onMessage}
          onError={() => displayNoInternetAlert(goBack)}
          testID={testIds.webView}
        />
      ) : (
        spinner
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.oxbowBlack },
  waiting: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.oxbowBlack,
  },
});
