/** Browsers read out what changes in it. */
let region: HTMLElement | undefined;

/** A region that has just come, or keeps its text, is passed over. */
const PAUSE = 100;
const TIME_TO_READ = 3000;
let timer: ReturnType<typeof setTimeout>;

function addRegion(): HTMLElement {
  const added = document.createElement('div');
  added.setAttribute('role', 'status');
  added.style.cssText =
    'position: absolute; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
  // Beside the body, which dialogs shut off.
  document.documentElement.append(added);
  return added;
}

const write = (text: string) => region?.replaceChildren(text);

/** Has a screen reader say what nothing on the screen says. */
export function speak(text: string) {
  region ??= addRegion();
  clearTimeout(timer);
  write('');
  timer = setTimeout(() => {
    write(text);
    // Nobody should come across old news.
    timer = setTimeout(write, TIME_TO_READ, '');
  }, PAUSE);
}
