import { useLayoutEffect, useRef } from 'react';

import { screenMark } from '#/core/platform/screen/pageFocus.web';

type Props = { isOn: boolean };

/** Keeps keys out of the screen around it, which navigators only hide from screen readers. */
export function KeyShield({ isOn }: Props) {
  const mark = useRef<HTMLSpanElement>(null);
  useLayoutEffect(() => {
    if (!isOn) return;
    const screen = mark.current?.closest('[aria-hidden]');
    screen?.toggleAttribute('inert', true);
    return () => void screen?.toggleAttribute('inert', false);
  }, [isOn]);
  return <span ref={mark} hidden {...screenMark} />;
}
