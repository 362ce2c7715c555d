import { TutorialError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { isRecord } from '#/core/records/isRecord';
import { mergeMatchingFields } from '#/core/records/mergeMatchingFields';
import { parseJson } from '#/core/records/parseJson';

type TutorialText = {
  /** A translation key. */
  text: string;
  fontSize: number;
  fontColor: string;
};

export type TutorialSlideContent = {
  /** A key of the app's own pictures; takes precedence over `image`. */
  localImageKey?: string;
  image?: string;
  title: TutorialText;
  text: TutorialText;
  button?: {
    /** A translation key. */
    text: string;
    /** Without a link the button shows the next slide, and closes the tutorial on the last. */
    url?: string;
    buttonColor?: string;
    textColor?: string;
  };
};

export type TutorialConfig = {
  /** The tutorial's name in analytics. */
  tutorialKey: string;
  bannerImage?: string;
  style: { backgroundColor: string };
  dotConfig: {
    fillColor: string;
    activeFillColor: string;
    outlineColor?: string;
    activeOutlineColor?: string;
  };
  slides: TutorialSlideContent[];
};

const missingTutorial: TutorialConfig = {
  tutorialKey: 'tutorialMissing',
  style: { backgroundColor: '#202124' },
  dotConfig: {
    activeOutlineColor: '#E4002B',
    activeFillColor: '#E4002B',
    outlineColor: '#4C4D4F',
    fillColor: '#4C4D4F',
  },
  slides: [
    {
      title: { text: 'missingTutorial.screen0Title', fontColor: '#ffffff', fontSize: 40 },
      text: { text: 'missingTutorial.screen0Text', fontColor: '#ffffff', fontSize: 15 },
      button: { text: 'missingTutorial.screen0Button', buttonColor: 'red', textColor: 'white' },
    },
  ],
};

const hasText = (value: unknown) => isRecord(value) && typeof value.text === 'string';

/** A slide needs a title and a text; the button may be missing. */
const isSlide = (value: unknown): value is TutorialSlideContent =>
  isRecord(value) && [value.title, value.text, value.button ?? value.text].every(hasText);

function readTutorial(json: string): TutorialConfig | null {
  const tutorial = parseJson(json);
  if (!isRecord(tutorial) || !Array.isArray(tutorial.slides)) return null;
  const slides = tutorial.slides.filter(isSlide);
  return slides.length > 0 ? { ...mergeMatchingFields(tutorial, missingTutorial), slides } : null;
}

/** A tutorial from the remote settings; if it is missing or broken, a tutorial that says so. */
export function parseTutorial(
  tutorials: Partial<Record<string, string>> | null | undefined,
  key: string | null | undefined,
): TutorialConfig {
  if (!tutorials || !key) return missingTutorial;

  const json = tutorials[key];
  const tutorial = json ? readTutorial(json) : null;
  if (tutorial) return tutorial;

  const problem = json
    ? `JSON Parsing of settings.tutorial.${key} failed! Is it setup correctly in CMS?`
    : `Tutorial with key: ${key} was not found!`;
  logError(new Error(problem), TutorialError.ParseTutorialError);
  return missingTutorial;
}
