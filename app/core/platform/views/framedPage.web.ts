import { addPageLayer } from '#/core/platform/screen/pageLayers.web';
import { isRecord } from '#/core/records/isRecord';
import { localizeString } from '#/core/texts/localizeString';

// The cross is positioned, since coarse pointers get a larger area around every button.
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
  /** What the page is for, as a screen reader says it. */
  title: string;
  /** The browser's back button does nothing, as while money moves. */
  ignoresBack?: boolean;
  /** Closes the page, unless it has said by `ifClosed` that it has something at work. */
  signal?: AbortSignal;
};

/**
 * Shows a page above everything until it sends its first message, which is the result. When the customer
 * closes the page before, that is undefined, or what the page has last sent as `ifClosed`.
 */
export function openFramedPage(
  address: string,
  { title, ignoresBack = false, signal }: Options,
): Promise<unknown> {
  const dialog = document.createElement('dialog');
  dialog.style.cssText = styles.dialog;
  // Dialogs are told by it when the focus goes back to where it was on the page.
  dialog.setAttribute('role', 'dialog');
  dialog.setAttribute('aria-label', title);

  // The page's own button is missing when the page didn't load.
  const cross = document.createElement('button');
  cross.style.cssText = styles.cross;
  cross.setAttribute('aria-label', localizeString('basket.close'));
  cross.textContent = '×';

  const frame = document.createElement('iframe');
  frame.style.cssText = styles.frame;
  frame.src = address;
  frame.title = title;

  dialog.append(cross, frame);
  // Beside the body: the app's own dialogs shut off all that is in it.
  document.documentElement.append(dialog);
  dialog.showModal();

  return new Promise((resolve) => {
    let ifClosed: unknown;
    const removeLayer = addPageLayer(() => {
      if (!ignoresBack) end(ifClosed);
    });
    function end(message: unknown) {
      removeLayer();
      window.removeEventListener('message', hear);
      dialog.close();
      dialog.remove();
      resolve(message);
    }
    function hear({ source, data }: MessageEvent) {
      if (source !== frame.contentWindow) return;
      if (isRecord(data) && 'ifClosed' in data) ifClosed = data.ifClosed;
      else end(data);
    }
    window.addEventListener('message', hear);
    cross.addEventListener('click', () => end(ifClosed));
    signal?.addEventListener('abort', () => ifClosed === undefined && end(undefined));
    // The Escape key closes it, too.
    dialog.addEventListener('close', () => end(ifClosed));
  });
}
