import { addPageLayer } from '#/core/platform/screen/pageLayers.web';
import { isRecord } from '#/core/records/isRecord';
import { localizeString } from '#/core/texts/localizeString';

// The close button is absolutely positioned, as touch screens get a larger area around each button.
const styles = {
  dialog:
    'box-sizing: border-box; width: 100%; max-width: var(--column); height: 100%; max-height: none;' +
    'margin: 0 auto; border: 0; padding: 0; background: #fff',
  cross:
    'position: relative; float: right; width: 44px; height: 44px; border: 0; background: none;' +
    'color: #202124; font: 28px/1 sans-serif; cursor: pointer',
  frame: 'display: block; clear: both; width: 100%; height: calc(100% - 44px); border: 0',
};

type Options = {
  /** The page's purpose, for screen readers. */
  title: string;
  /** Makes the browser's back button do nothing, for example during a payment. */
  ignoresBack?: boolean;
  /** Closes the page, unless the page has sent `ifClosed` because it is still working. */
  signal?: AbortSignal;
};

/**
 * Shows a page over everything else until it sends its first message, and resolves with that. If
 * the customer closes the page first, it resolves with the last `ifClosed` that the page sent, or
 * undefined.
 */
export function openFramedPage(
  address: string,
  { title, ignoresBack = false, signal }: Options,
): Promise<unknown> {
  const dialog = document.createElement('dialog');
  dialog.style.cssText = styles.dialog;
  // `pageFocus.web.ts` finds dialogs by this role.
  dialog.setAttribute('role', 'dialog');
  dialog.setAttribute('aria-label', title);

  // The app's own close button, as the page's button is missing if the page fails to load.
  const cross = document.createElement('button');
  cross.style.cssText = styles.cross;
  cross.setAttribute('aria-label', localizeString('basket.close'));
  cross.textContent = '×';

  const frame = document.createElement('iframe');
  frame.style.cssText = styles.frame;
  frame.src = address;
  frame.title = title;

  dialog.append(cross, frame);
  // Outside the body, as the app's own dialogs disable everything in the body.
  document.documentElement.append(dialog);
  dialog.showModal();

  return new Promise((resolve) => {
    let ifClosed: unknown;
    const removeLayer = addPageLayer(() => {
      if (!ignoresBack) end(ifClosed);
    });
    function end(message: unknown) {
      removeLayer();
      window.removeEventListener('message', onMessage);
      dialog.close();
      dialog.remove();
      resolve(message);
    }
    function onMessage({ source, data }: MessageEvent) {
      if (source !== frame.contentWindow) return;
      if (isRecord(data) && 'ifClosed' in data) ifClosed = data.ifClosed;
      else end(data);
    }
    window.addEventListener('message', onMessage);
    cross.addEventListener('click', () => end(ifClosed));
    signal?.addEventListener('abort', () => ifClosed === undefined && end(undefined));
    // The Escape key closes the dialog by itself.
    dialog.addEventListener('close', () => end(ifClosed));
  });
}
