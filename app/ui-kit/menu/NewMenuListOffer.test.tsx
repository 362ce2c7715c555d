import { render, screen } from '@testing-library/react-native';

import {
  MENU_LIST_OFFER_LIMITED_BADGE_TEST_ID as LIMITED,
  MENU_LIST_OFFER_NEW_BADGE_TEST_ID as NEW,
  NewMenuListOffer,
} from '#/ui-kit/menu/NewMenuListOffer';

test.each([
  [{ isOffer: true, isNew: true }, [LIMITED]],
  [{ isNew: true }, [NEW]],
  [{}, []],
])('%j has the badges %j', (marks, badges) => {
  render(<NewMenuListOffer name="Fries" {...marks} />);
  expect([LIMITED, NEW].filter((badge) => screen.queryByTestId(badge))).toEqual(badges);
});

test('a free offer says so, in its own words or the default ones', () => {
  const { rerender } = render(<NewMenuListOffer name="Fries" isFree />);
  expect(screen.getByText('Free')).toBeOnTheScreen();
  rerender(<NewMenuListOffer name="Fries" isFree freeText="On us" />);
  expect(screen.getByText('On us')).toBeOnTheScreen();
  expect(screen.queryByText('Free')).toBeNull();
});
