import { act, render, renderHook, screen } from '@testing-library/react-native';
import { decodeQR } from 'qr/decode.js';
import { useLayoutEffect } from 'react';

import { Path, Svg } from '#/ui-kit/components/drawings/svg';
import { QRCode, testIds } from '#/ui-kit/orders/QRCode';
import { useCountdown } from '#/ui-kit/orders/useCountdown';

const texts = { countdownText: 'Runs out in', expiryText: 'Expired!' };

/** The drawn code as a camera sees it, with several pixels for each module. */
function photograph() {
  const points = 4;
  const width = Number(screen.UNSAFE_getByType(Svg).props.viewBox.split(' ')[2]) * points;
  const data = new Uint8Array(width * width * 3).fill(255);
  const [, modules] = screen.UNSAFE_getAllByType(Path);
  for (const [, x, y] of modules.props.d.matchAll(/M(\d+) (\d+)h1v1h-1z/g)) {
    for (let row = y * points; row < (Number(y) + 1) * points; row++) {
      const start = row * width + x * points;
      data.fill(0, start * 3, (start + points) * 3);
    }
  }
  return { width, height: width, data };
}

test.each([
  'M1001',
  'https://example.test/members/M1001?code=8d6f0c2e-5b1a-4f7e-9c3d-2a1b0c9d8e7f',
])('a scanner reads %s', (value) => {
  render(<QRCode value={value} />);
  expect(decodeQR(photograph(), { timeLimit: 10_000 })).toBe(value);
});

test.each([
  ['missing', undefined],
  ['longer than any symbol holds', 'x'.repeat(3000)],
])('a code that is %s leaves the square empty', (_, value) => {
  render(<QRCode value={value} displayValue={417} />);
  expect(screen.UNSAFE_queryByType(Path)).toBeNull();
  expect(screen.getByText('4 17')).toBeVisible();
});

test.each([
  [1234567890123, '1 2345 6789 0123'],
  ['123456789012', '1 2345 6789 012'],
  ['12345', '1 2345'],
  ['A123B45678C', 'A 123B4567 8C'],
  ['7', '7 '],
  [undefined, ' '],
])('the number %s is printed in groups', (displayValue, printed) => {
  render(<QRCode displayValue={displayValue} />);
  expect(screen.getByTestId(testIds.displayedCode)).toHaveTextContent(printed, {
    normalizer: (text) => text,
  });
});

describe('the countdown', () => {
  beforeEach(() => jest.useFakeTimers({ now: 1_750_000_000_400 }));
  afterEach(() => jest.useRealTimers());

  const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

  test('expires, and starts again with a new code', () => {
    const codeFor = (ms: number) => <QRCode {...texts} qrCodeExpiryDateTime={Date.now() + ms} />;
    render(codeFor(90_000));
    expect(screen.getByText('Runs out in 01:30')).toBeVisible();
    pass(1000);
    expect(screen.getByText('Runs out in 01:29')).toBeVisible();
    pass(89_000);
    expect(screen.getByText('Expired!')).toBeVisible();

    screen.rerender(codeFor(3_600_500));
    expect(screen.getByText('Runs out in 01:00:01')).toBeVisible();
  });

  test('shows for an expired code, but not for one that never expires', () => {
    render(<QRCode {...texts} qrCodeExpiryDateTime={0} />);
    expect(screen.getByText('Expired!')).toBeVisible();
    screen.rerender(<QRCode {...texts} qrCodeExpiryDateTime={null} />);
    expect(screen.queryByText('Expired!')).toBeNull();
  });

  test('never shows the remaining time of the previous code', () => {
    const shown: number[] = [];
    const { rerender } = renderHook(
      ({ left }: { left: number | null }) => {
        const countdown = useCountdown(left && Date.now() + left);
        useLayoutEffect(() => void shown.push(countdown));
      },
      { initialProps: { left: 5000 as number | null } },
    );
    rerender({ left: 60_000 });
    rerender({ left: null });
    expect(shown).toEqual([5000, 60_000, 0]);
    expect(jest.getTimerCount()).toBe(0);
  });
});
