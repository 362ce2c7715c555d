import { Root } from '#/navigation/Root';

/** The app inside its providers, once what it kept is restored. */
export function ApplicationInner() {
  return <Root />;
}
