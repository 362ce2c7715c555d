import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useAppIsActive } from '#/core/device/useAppIsActive';
import { logError, logInfo } from '#/core/logging/logger';
import { onBackPress } from '#/core/platform/screen/backButton';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { Video } from '#/core/platform/views/Video';
import { ScreenNames } from '#/core/ScreenNames';
import type { ScreenProps } from '#/navigation/routeParams';
import { ArcadeLose } from '#/screens/ArcadeVideo/ArcadeLose';
import { ArcadeWin } from '#/screens/ArcadeVideo/ArcadeWin';
import { firstStill, introClip, loseClips, winClips } from '#/screens/ArcadeVideo/clips';
import type { ArcadeClip } from '#/screens/ArcadeVideo/clips';
import { PinballPlunger } from '#/screens/ArcadeVideo/PinballPlunger';

type GameState = 'Start' | 'Playing' | 'WinVideo' | 'LoseVideo' | 'Won' | 'Lost';

export const testIds = {
  background: 'ImageBackground:Background',
  video: 'Video:Video',
  lost: 'ScrollView:Lost',
  won: 'ScrollView:Won',
} as const;

/** The state that follows the end of a clip; any other state stays. */
const nextStates: Partial<Record<GameState, GameState>> = {
  Start: 'Playing',
  WinVideo: 'Won',
  LoseVideo: 'Lost',
};

const STILL_DELAY = 2000;

const drawClip = (clips: ArcadeClip[]) => clips[Math.floor(Math.random() * clips.length)];

/** A game of pinball. The service has decided it beforehand: with a `reward` it is won. */
export function ArcadeVideo({ route }: ScreenProps<ScreenNames.arcadeVideo>) {
  const reward = route.params?.reward;
  const { reset } = useNavigation();
  const isPaused = !useAppIsActive();
  const [game, setGame] = useState<{ state: GameState; shown: ArcadeClip }>({
    state: 'Start',
    shown: introClip,
  });
  const [still, setStill] = useState(firstStill);
  const [loaded, setLoaded] = useState<ArcadeClip>();

  // The still shows between two clips. It changes only once the loaded clip covers it.
  useEffect(() => {
    if (!loaded) return;
    const timer = setTimeout(() => setStill(loaded.still), STILL_DELAY);
    return () => clearTimeout(timer);
  }, [loaded]);

  // Only the game's own buttons leave it. `useFocusEffect` needs a stable function.
  useFocusEffect(useCallback(() => onBackPress(() => true), []));

  const endClip = () =>
    setGame(({ state, shown }) => ({ state: nextStates[state] ?? state, shown }));

  function skipClip(message: string) {
    logInfo('Video playing error');
    logError(new Error(message));
    setStill(game.shown.still);
    endClip();
  }

  function startBall() {
    const shown = drawClip(reward ? winClips : loseClips);
    const state = reward ? 'WinVideo' : 'LoseVideo';
    setGame((before) => (before.state === 'Playing' ? { state, shown } : before));
  }

  function navigateToLoyalty(highlightPromotionCode?: string | null) {
    const params = { tab: reward ? 'rewards' : 'offers', highlightPromotionCode };
    reset({ index: 0, routes: [{ name: ScreenNames.rewardsAndOffers, params }] });
  }

  const isPlaying = game.state === 'Playing';
  return (
    <View style={styles.screen}>
      <View style={[styles.layer, isPlaying && styles.raised]}>
        <View style={styles.table}>
          <PinballPlunger isActive={isPlaying} onPlungerPulled={startBall} />
        </View>
      </View>
      <View style={[styles.layer, styles.clip]}>
        <View style={styles.table}>
          <PlatformImage
            alt=""
            source={still}
            style={StyleSheet.absoluteFill}
            testID={testIds.background}
          />
          <Video
            source={game.shown.clip}
            isPaused={isPaused}
            onLoad={() => setLoaded(game.shown)}
            onEnd={endClip}
            onError={skipClip}
            style={StyleSheet.absoluteFill}
            testID={testIds.video}
          />
        </View>
      </View>
      {game.state === 'Won' && reward ? (
        <ScrollView style={styles.result} contentContainerStyle={styles.fill} testID={testIds.won}>
          <ArcadeWin wonReward={reward} navigateToLoyalty={navigateToLoyalty} />
        </ScrollView>
      ) : null}
      {game.state === 'Lost' ? (
        <ScrollView style={styles.result} contentContainerStyle={styles.fill} testID={testIds.lost}>
          <ArcadeLose navigateToLoyalty={navigateToLoyalty} />
        </ScrollView>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  // The colour around the table, for screens that are wider.
  screen: { flex: 1, backgroundColor: '#17102B', overflow: 'hidden' },
  layer: { position: 'absolute', inset: 0, alignItems: 'center', zIndex: 0 },
  clip: { zIndex: 1 },
  raised: { zIndex: 2 },
  table: { height: '100%', aspectRatio: 9 / 16 },
  result: { position: 'absolute', inset: 0, zIndex: 3, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  fill: { flexGrow: 1 },
});
