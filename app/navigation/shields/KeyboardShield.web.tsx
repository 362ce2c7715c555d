import { useLayoutEffect, useRef } from 'react';

import { screenMark } from '#/core/platform/screen/pageFocus.web';

type Props = { isOn: boolean };

/** Keeps the keyboard out of a covered screen, which navigators hide from screen readers only. */
export function KeyboardShield({ isOn }: Props) {
  const mark = useRef<HTMLSpanElement>(null);
  useLayoutEffect(() => {
    if (!isOn) return;
    const screen = mark.current?.closest('[aria-hidden]');
    screen?.toggleAttribute('inert', true);
    return () => void screen?.toggleAttribute('inert', false);
  }, [isOn]);
  return <span ref={mark} hidden {...screenMark} />;
}
