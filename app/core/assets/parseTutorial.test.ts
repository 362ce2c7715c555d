import { parseTutorial } from '#/core/assets/parseTutorial';
import { sdkCalls } from '#/core/platform/sdks/sdkCalls';

const reported = () => sdkCalls.splice(0).map(({ details }) => details[0]);

test('reads a tutorial from the settings, and leaves out slides without texts', () => {
  const text = { text: 'share.text', fontSize: 15, fontColor: '#fff' };
  const tutorial = {
    tutorialKey: 'share',
    style: { backgroundColor: '#fff' },
    dotConfig: { fillColor: '#000', activeFillColor: '#111' },
    slides: [{ title: text, text }],
  };
  const slides = [{ image: 'a.png' }, null, { title: text, text, button: {} }, ...tutorial.slides];
  const json = JSON.stringify({ ...tutorial, slides });
  expect(parseTutorial({ share: json }, 'share')).toEqual(tutorial);
  expect(reported()).toEqual([]);
});

test.each(['{', 'null', '[]', '{"slides":{}}', '{"slides":[{}]}'])(
  '%s stands for no tutorial',
  (json) => {
    expect(parseTutorial({ share: json }, 'share').tutorialKey).toBe('tutorialMissing');
    expect(reported()).toEqual([
      'JSON Parsing of settings.tutorial.share failed! Is it setup correctly in CMS?',
    ]);
  },
);

test('a missing tutorial is reported, unless the settings have no tutorials at all', () => {
  expect(parseTutorial({}, 'share').slides).toHaveLength(1);
  expect(reported()).toEqual(['Tutorial with key: share was not found!']);
  expect(parseTutorial(undefined, 'share').slides).toHaveLength(1);
  expect(reported()).toEqual([]);
});
