import type { PDFDocumentProxy, PDFPageProxy } from 'pdfjs-dist';
import type { TextContent } from 'pdfjs-dist/types/src/display/api';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { logError } from '#/core/logging/logger';

type Props = {
  document: PDFDocumentProxy;
  number: number;
  onError: (error: unknown) => void;
};

/** Width / height of A4, used until the page has loaded. */
const usualShape = '210 / 297';

/** The library's own `getTextContent` fails in Safari before 27, which can't loop over a stream. */
async function readText(page: PDFPageProxy): Promise<string> {
  const reader: ReadableStreamDefaultReader<TextContent> = page.streamTextContent().getReader();
  const texts: string[] = [];
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
    texts.push(...part.value.items.map((item) => ('str' in item ? item.str : '')));
  }
  return texts.join(' ');
}

/** One page of a document, as wide as its container. */
export function PdfPage({ document, number, onError }: Props) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const [text, setText] = useState('');
  const fail = useEffectEvent(onError);

  useEffect(() => {
    let isGone = false;
    let stopDrawing = () => {};
    async function draw(element: HTMLCanvasElement) {
      const page = await document.getPage(number);
      if (isGone) return;
      const { width } = page.getViewport({ scale: 1 });
      const scale = (element.clientWidth * devicePixelRatio) / width;
      const viewport = page.getViewport({ scale });
      element.width = viewport.width;
      element.height = viewport.height;
      element.style.aspectRatio = `${viewport.width} / ${viewport.height}`;
      const drawing = page.render({ canvas: element, viewport });
      stopDrawing = () => drawing.cancel();
      await drawing.promise;
      // A page that is drawn stays, whatever becomes of its text.
      const content = await readText(page).catch(logError);
      if (!isGone && content) setText(content);
    }
    if (canvas.current) draw(canvas.current).catch((error) => isGone || fail(error));
    return () => {
      isGone = true;
      stopDrawing();
    };
  }, [document, number]);

  // The page's text is its label, as screen readers can't read a canvas.
  return (
    <canvas
      ref={canvas}
      role="img"
      aria-label={text}
      style={{ width: '100%', aspectRatio: usualShape }}
    />
  );
}
