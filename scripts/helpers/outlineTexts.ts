import { readFileSync } from 'node:fs';
import { join } from 'node:path';

const FONT = join(__dirname, '../../app/ui-kit/assets/fonts/FiraSansExtraCondensed-Bold.ttf');

/**
 * Gives a function that turns the texts of a drawing into outlines of the app's own letters, as a
 * picture can't use the app's fonts. Each text is centred on its place.
 */
export async function loadOutliner(): Promise<(drawing: string) => string> {
  const { Blob, Buffer, Face, Font, shape } = await import('harfbuzzjs');
  const face = new Face(new Blob(new Uint8Array(readFileSync(FONT)).buffer));
  const font = new Font(face);

  function outline(text: string, x: number, y: number, fontSize: number) {
    const buffer = new Buffer();
    buffer.addText(text);
    buffer.guessSegmentProperties();
    shape(font, buffer);
    const scale = fontSize / face.upem;
    const advances = buffer.getGlyphPositions().map(({ xAdvance }) => xAdvance * scale);
    let left = x - advances.reduce((sum, advance) => sum + advance, 0) / 2;
    const letters = buffer.getGlyphInfos().map(({ codepoint }, index) => {
      const start = left;
      left += advances[index];
      // In a font, y grows upwards.
      return font
        .glyphToPath(codepoint)
        .replace(
          /(-?[\d.]+),(-?[\d.]+)/g,
          (_, across, up) => `${round(start + across * scale)} ${round(y - up * scale)}`,
        );
    });
    return `<path d="${letters.join('')}"/>`;
  }

  return (drawing) =>
    drawing.replace(
      /<text x="([\d.]+)" y="([\d.]+)" font-size="([\d.]+)">(.*?)<\/text>/g,
      (_, x, y, fontSize, text) => outline(text, Number(x), Number(y), Number(fontSize)),
    );
}

const round = (value: number) => Number(value.toFixed(2));
