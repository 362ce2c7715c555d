/** Screen readers read out every change of this element's text. */
let region: HTMLElement | undefined;

/** In ms. Screen readers ignore an element that is new or whose text stays the same. */
const PAUSE = 100;
const TIME_TO_READ = 3000;
let timer: ReturnType<typeof setTimeout>;

function addRegion(): HTMLElement {
  const added = document.createElement('div');
  added.setAttribute('role', 'status');
  added.style.cssText =
    'position: absolute; top: 0; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
  // Outside the body, as dialogs hide the body from screen readers.
  document.documentElement.append(added);
  return added;
}

const write = (text: string) => region?.replaceChildren(text);

/** Makes a screen reader say a text that isn't on the screen. */
export function announce(text: string) {
  region ??= addRegion();
  clearTimeout(timer);
  write('');
  timer = setTimeout(() => {
    write(text);
    // Removes the text, so that customers don't find it later.
    timer = setTimeout(write, TIME_TO_READ, '');
  }, PAUSE);
}
