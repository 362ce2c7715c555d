import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { logError } from '#/core/logging/logger';
import { links } from '#/core/platform/otherApps/links';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import type { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useGoBack } from '#/navigation/actions/useGoBack';
import type { ScreenProps } from '#/navigation/routeParams';
import { FadeView } from '#/screens/tutorial/FadeView';
import { TutorialCarousel, type TutorialCarouselHandle } from '#/screens/tutorial/TutorialCarousel';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { spacing } from '#/ui-kit/theme/theme';
import { TrackedButton } from '#/ui-kit/tracked/TrackedButton';

export const DismissTutorialIconTestID = 'TutorialScreen:dismissicon';
export const TutorialButtonTestID = 'TutorialScreen:bottomButton';

/** Leads through the slides of a tutorial, each with a button or without. */
export function TutorialScreen({ route }: ScreenProps<ScreenNames.tutorial>) {
  const { config } = route.params;
  const { tutorialKey, slides, style, bannerImage } = config;
  const goBack = useGoBack();
  const { trackEvent, trackScreenView } = useEventTracker();
  const [activeIndex, setActiveIndex] = useState(0);
  const carousel = useRef<TutorialCarouselHandle>(null);
  const { setOptions } = useNavigation();

  const { button, title } = slides[activeIndex] ?? {};
  const isLast = activeIndex === slides.length - 1;

  const titleText = title && localizeString(title.text);
  useLayoutEffect(() => setOptions({ title: titleText }), [setOptions, titleText]);

  useEffect(() => {
    trackScreenView(`tutorial_${tutorialKey}`);
  }, [config, tutorialKey, trackScreenView]);

  function dismiss() {
    trackEvent(`${tutorialKey}_tutorial_close`);
    goBack();
  }

  function advance() {
    if (!button) return;
    if (button.url) {
      // A page that the phone can't open ends the tutorial.
      links.openURL(button.url).catch((error: unknown) => {
        logError(error);
        goBack();
      });
    } else if (isLast) {
      goBack();
    } else {
      setActiveIndex(activeIndex + 1);
      carousel.current?.scrollToSlide(activeIndex + 1);
    }
  }

  return (
    <SafeAreaView style={[styles.screen, { backgroundColor: style.backgroundColor }]}>
      {/* A view inside the safe area, whose padding an absolute position would ignore. */}
      <View style={styles.screen}>
        <View style={styles.close}>
          <Icon
            name="modalSmallClose"
            colorName="gray"
            size={20}
            accessibilityLabel={localizeString('basket.close')}
            onPress={dismiss}
            testID={DismissTutorialIconTestID}
          />
        </View>
        <PlatformImage alt="" source={bannerImage} contentFit="contain" style={styles.banner} />
        <TutorialCarousel
          config={config}
          activeIndex={activeIndex}
          onSlideChanged={setActiveIndex}
          carouselRef={carousel}
        />
        <FadeView visible={Boolean(button)} style={styles.footer}>
          <TrackedButton
            name={`${tutorialKey}_tutorial_slide_${isLast ? 'final' : activeIndex}`}
            text={button ? localizeString(button.text) : ''}
            onPress={advance}
            tabIndex={button ? 0 : -1}
            testID={TutorialButtonTestID}
          />
        </FadeView>
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  close: { position: 'absolute', top: 20, right: 20, zIndex: 1 },
  banner: {
    alignSelf: 'center',
    width: 140,
    height: 50,
    marginTop: spacing.xLarge,
    marginBottom: spacing.medium,
  },
  footer: {
    flex: 1,
    minHeight: 76,
    justifyContent: 'center',
    paddingLeft: spacing.medium,
    paddingRight: spacing.medium,
  },
});
