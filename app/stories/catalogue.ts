/// <reference types="@storybook/react-native/metro-env" />
import '@storybook/addon-ondevice-actions/register';
import '@storybook/addon-ondevice-controls/register';
import { start, updateView, type View } from '@storybook/react-native';
import * as generatedControls from '@storybook/react-native/preview';

import * as preview from '#/stories/cataloguePreview';

const storyFile = /\.stories\.tsx$/;

const storyEntries = [
  {
    titlePrefix: '',
    directory: './app',
    files: '**/*.stories.tsx',
    importPathMatcher: storyFile,
    req: require.context('..', true, /\.stories\.tsx$/),
  },
];
const annotations = [preview, generatedControls];

declare global {
  /** Outlives this file, which runs again when a story changes during development. */
  var componentCatalogue: View | undefined;
}

if (globalThis.componentCatalogue) {
  updateView(globalThis.componentCatalogue, annotations, storyEntries);
}

/** The tester's browser of the kit's stories. */
export const catalogue = (globalThis.componentCatalogue ??= start({ annotations, storyEntries }));

module.hot?.accept();
