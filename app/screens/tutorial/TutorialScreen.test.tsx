import { createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { createEventTracking } from '#/core/analytics/createEventTracking';
import { EventTrackingContext } from '#/core/analytics/EventTrackingProvider';
import { parseTutorial } from '#/core/assets/parseTutorial';
import { links } from '#/core/platform/otherApps/links';
import { ScreenNames } from '#/core/ScreenNames';
import { TutorialScreen } from '#/screens/tutorial/TutorialScreen';

const Navigation = createStaticNavigation(
  createNativeStackNavigator({
    screens: {
      [ScreenNames.home]: () => <Text>Home</Text>,
      [ScreenNames.tutorial]: TutorialScreen,
    },
  }),
);

/** Opens a tutorial with a slide for each button. */
function openTutorial(...buttons: { text: string; url?: string }[]) {
  const reported: string[] = [];
  const tracker = {
    name: 'recorder',
    trackEvent: async (name: string) => void reported.push(name),
  };
  const text = { text: '', fontColor: 'white', fontSize: 16 };
  const slides = buttons.map((button) => ({ title: text, text, button }));
  const config = { ...parseTutorial(null, null), tutorialKey: 'rewardShare', slides };
  const routes = [{ name: ScreenNames.home }, { name: ScreenNames.tutorial, params: { config } }];
  render(
    <EventTrackingContext value={createEventTracking([tracker])}>
      <Navigation initialState={{ index: 1, routes }} />
    </EventTrackingContext>,
  );
  return reported;
}

test('the buttons lead from slide to slide and out', () => {
  const reported = openTutorial({ text: 'One' }, { text: 'Two' }, { text: 'Three' });
  for (const name of ['One', 'Two', 'Three']) fireEvent.press(screen.getByText(name));
  expect(reported).toEqual([
    'rewardShare_tutorial_slide_0',
    'rewardShare_tutorial_slide_1',
    'rewardShare_tutorial_slide_final',
  ]);
  expect(screen.getByText('Home')).toBeVisible();
});

test('a page opens over the tutorial, which ends when the phone has nothing to open it with', async () => {
  const openURL = jest.spyOn(links, 'openURL').mockResolvedValueOnce();
  openTutorial({ text: 'Terms', url: 'https://example.com' });
  fireEvent.press(screen.getByText('Terms'));
  expect(openURL).toHaveBeenCalledWith('https://example.com');

  openURL.mockRejectedValueOnce(new Error('No browser'));
  fireEvent.press(screen.getByText('Terms'));
  expect(await screen.findByText('Home')).toBeVisible();
});
