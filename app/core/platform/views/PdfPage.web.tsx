import type { PDFDocumentProxy } from 'pdfjs-dist';
import { useEffect, useRef, useState } from 'react';

import { logError } from '#/core/logging/logger';

type Props = { document: PDFDocumentProxy; number: number };

/** Width / height of A4, used until the page has loaded. */
const usualShape = '210 / 297';

/** One page of a document, as wide as its container. */
export function PdfPage({ document, number }: Props) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const [text, setText] = useState('');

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
      const { items } = await page.getTextContent();
      if (!isGone) setText(items.map((item) => ('str' in item ? item.str : '')).join(' '));
    }
    if (canvas.current) draw(canvas.current).catch((error) => isGone || logError(error));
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
