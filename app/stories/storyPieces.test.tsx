import { render } from '@testing-library/react-native';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';

import { storyPieces, type StoryFile } from '#/stories/storyPieces';

const app = join(__dirname, '..');
const files = readdirSync(app, { recursive: true, encoding: 'utf8' }).filter((path) =>
  path.endsWith('.stories.tsx'),
);

// No build opens them but the catalogue's, so a change of the kit could break them unseen.
test.each(files)('%s draws every story', (path) => {
  const pieces = Object.values(storyPieces(jest.requireActual<StoryFile>(join(app, path))));
  expect(pieces).not.toHaveLength(0);
  for (const Piece of pieces) {
    expect(render(<Piece />).toJSON()).not.toBeNull();
  }
});
