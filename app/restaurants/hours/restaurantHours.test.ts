import { setServerTime } from '#/core/rest/serverTime';
import { getRestaurantHoursInfo, getServiceTypeHours } from '#/restaurants/hours/restaurantHours';
import type {
  DayHours,
  OpeningHoursEntry,
  RestaurantRecord,
  OpeningDay,
} from '#/restaurants/restaurantTypes';

type Week = { [day in OpeningDay | 'otherwise']?: DayHours };

const daytime = { open: 1030, close: 2200 };
const lateNight = { open: 1800, close: 200 };
const wholeDay = { open: 0, close: 2359 };
const shut = { open: 0, close: 0 };

function hours(type: string, { otherwise, ...days }: Week): OpeningHoursEntry {
  const [sunday, monday, tuesday, wednesday, thursday, friday, saturday] = Array(7).fill(otherwise);
  return { type, sunday, monday, tuesday, wednesday, thursday, friday, saturday, ...days };
}

function restaurant(rest: Partial<RestaurantRecord>): Partial<RestaurantRecord> {
  return { status: 'available', countryCode: 'GB', ...rest };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const everyDay = { otherwise: daytime };
const everyNight = { otherwise: lateNight };
const fridayNight = { otherwise: shut, friday: lateNight };
const intoSunday = { otherwise: shut, saturday: { open: 1800, close: 130 } };

/** In the week of 13 July 2026, a Monday, clocks are an hour ahead of UTC. */
describe.each(['GB', 'IE'])('a restaurant in %s', (countryCode) => {
  test.each<[string, string, Week, string, string]>([
    ['long before opening', '2026-07-13T08:00Z', everyDay, 'Closed', '10:30 - 22:00'],
    ['an hour before', '2026-07-13T08:30Z', everyDay, 'Closed', '10:30 - 22:00'],
    ['45 min before', '2026-07-13T08:45Z', everyDay, 'Closed, Opening soon', '10:30 - 22:00'],
    [
      'the last instant before',
      '2026-07-13T09:29:59.999Z',
      everyDay,
      'Closed, Opening very soon',
      '10:30 - 22:00',
    ],
    ['opening', '2026-07-13T09:30Z', everyDay, 'Open today', '10:30 - 22:00'],
    ['45 min to go', '2026-07-13T20:15Z', everyDay, 'Closing soon', '10:30 - 22:00'],
    ['half an hour to go', '2026-07-13T20:30Z', everyDay, 'Closing soon', '10:30 - 22:00'],
    ['the last minute', '2026-07-13T20:59:59.999Z', everyDay, 'Closing very soon', '10:30 - 22:00'],
    [
      'closing, with another day ahead',
      '2026-07-13T21:00Z',
      { ...everyDay, tuesday: { open: 900, close: 2330 } },
      'Closed',
      '09:00 - 23:30',
    ],

    ['midnight in a late night', '2026-07-13T23:00Z', everyNight, 'Open today', '18:00 - 02:00'],
    ['the end of a late night', '2026-07-14T01:00Z', everyNight, 'Closed', '18:00 - 02:00'],
    [
      'the night from Saturday',
      '2026-07-19T00:15Z',
      intoSunday,
      'Closing very soon',
      '18:00 - 01:30',
    ],
    ['a late night from Friday', '2026-07-17T23:30Z', fridayNight, 'Open today', '18:00 - 02:00'],
    ['the day after it', '2026-07-18T17:30Z', fridayNight, 'Closed', ''],

    [
      'until midnight',
      '2026-07-13T22:59Z',
      { ...everyDay, monday: { open: 0, close: 2400 } },
      'Closing very soon',
      '00:00 - 00:00',
    ],
    [
      'the last minute of a whole day',
      '2026-07-13T22:59:59Z',
      { ...everyDay, monday: wholeDay },
      'Closing very soon',
      '00:00 - 23:59',
    ],
    [
      'the last minute of a day round the clock',
      '2026-07-13T22:59:59Z',
      { otherwise: wholeDay },
      'Open today',
      '00:00 - 23:59',
    ],
    [
      'a night that is written as two days',
      '2026-07-13T22:30Z',
      { monday: { open: 1800, close: 2359 }, tuesday: { open: 0, close: 15 } },
      'Closing soon',
      '18:00 - 23:59',
    ],
    [
      'the end of a whole day',
      '2026-07-13T23:00Z',
      { ...everyDay, monday: wholeDay },
      'Closed',
      '10:30 - 22:00',
    ],
    ['the eve of a closed day', '2026-07-13T22:45Z', { otherwise: shut }, 'Closed', ''],
    ['the eve of a day without hours', '2026-07-13T22:00Z', { monday: daytime }, 'Closed', ''],

    ['spring, opening', '2026-03-29T09:30Z', everyDay, 'Open today', '10:30 - 22:00'],
    ['spring, before', '2026-03-29T09:29Z', everyDay, 'Closed, Opening very soon', '10:30 - 22:00'],
    [
      'spring, a night cut short',
      '2026-03-29T00:59Z',
      everyNight,
      'Closing very soon',
      '18:00 - 02:00',
    ],
    ['spring, its end', '2026-03-29T01:00Z', everyNight, 'Closed', '18:00 - 02:00'],
    ['autumn, opening', '2026-10-25T10:30Z', everyDay, 'Open today', '10:30 - 22:00'],
    ['autumn, before', '2026-10-25T10:29Z', everyDay, 'Closed, Opening very soon', '10:30 - 22:00'],
    ['autumn, a long night', '2026-10-25T01:59Z', everyNight, 'Closing very soon', '18:00 - 02:00'],
    ['autumn, closed once when 01:15 comes twice', '2026-10-25T01:15Z', intoSunday, 'Closed', ''],
  ])('%s', (_, now, week, says, timespan) => {
    const hoursNow = getServiceTypeHours(
      restaurant({ countryCode, hours: [hours('Collect', week)] }),
      'TakeAway',
      Date.parse(now),
    );

    const isOpen = !says.startsWith('Closed');
    const text = [hoursNow.timeMessage, !isOpen && hoursNow.timeWarning].filter(Boolean).join(', ');
    expect([text, hoursNow.timespan, hoursNow.isOpen]).toEqual([says, timespan, isOpen]);
    expect(hoursNow.openingHoursSummary).toBe(isOpen ? timespan : undefined);
  });
});

test('the hours of all service types span what is open now', () => {
  jest.setSystemTime(new Date('2026-07-13T11:00Z'));
  const open = restaurant({
    hours: [
      hours('Standard', { otherwise: { open: 1100, close: 2300 } }),
      hours('Collect', { otherwise: { open: 800, close: 2200 } }),
      hours('Drivethru', { otherwise: { open: 1300, close: 2359 } }),
    ],
  });

  expect(getServiceTypeHours(open)).toMatchObject({
    isOpen: true,
    openingHoursSummary: '08:00 - 23:00',
  });
  expect(getServiceTypeHours({ ...open, status: 'unavailable' })).toMatchObject({
    isOpen: false,
    openingHoursSummaryLabel: 'Closed',
  });
});

test('the list of opening hours has a row for each way to collect on offer', () => {
  const offer = (modeType: string, ...serviceTypes: string[]) =>
    serviceTypes.map((serviceType) => ({ modeType, serviceType }));
  const info = getRestaurantHoursInfo(
    restaurant({
      judopayid: '100',
      hours: [hours('Standard', everyDay), hours('Drivethru', everyDay)],
      orderModes: [
        ...offer('ClickAndCollect', 'TakeAway', 'DineIn'),
        ...offer('Delivery', 'Delivery'),
      ],
    }),
    Date.parse('2026-07-13T20:15Z'),
  );

  expect(info.openingtimes).toMatchObject([
    { type: 'Table Service', timespan: '10:30 - 22:00', timeMessage: 'Closing soon' },
    { type: 'Takeaway', timespan: 'Closed', isOpen: false, invalid: true },
  ]);
  expect(info).toMatchObject({ isClosed: false, canCollect: '100' });

  const canCollect = (orderModes: RestaurantRecord['orderModes']) =>
    getRestaurantHoursInfo(restaurant({ judopayid: '100', orderModes })).canCollect;
  expect(canCollect(offer('Delivery', 'Delivery'))).toBe(false);
  expect(canCollect([])).toBeUndefined();
});

test.each([
  ['hours ahead', '2026-07-13T22:00Z', true],
  ['a day behind', '2026-07-12T05:00Z', true],
  ['right to the minute', '2026-07-13T08:59:30Z', false],
])('a restaurant that has just opened, on a phone that is %s', (_, phoneTime, isOpen) => {
  jest.setSystemTime(new Date(phoneTime));
  setServerTime('Mon, 13 Jul 2026 09:00:00 GMT');
  const info = restaurant({
    hours: [hours('Collect', { otherwise: { open: 1000, close: 1100 } })],
  });
  expect(getServiceTypeHours(info as RestaurantRecord, 'TakeAway').isOpen).toBe(isOpen);
  setServerTime(new Date().toUTCString());
});
