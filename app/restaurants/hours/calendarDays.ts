import { toDateTime } from '#/core/time/dateTime';

type DateTime = ReturnType<typeof toDateTime>;

/** A day on the clocks of a zone. */
export type CalendarDay = {
  midnight: DateTime;
  /** Its last millisecond. */
  end: DateTime;
  /** When the clocks show a time of day, an HHMM number. */
  at: (time: number) => DateTime;
};

function createDay(midnight: DateTime): CalendarDay {
  const times = new Map<number, DateTime>();
  return {
    midnight,
    end: midnight.endOf('day'),
    at(time) {
      const known = times.get(time);
      if (known) return known;

      // Set on the clocks, not added to midnight: twice a year an hour is missing or comes twice.
      const moment = midnight.set({ hour: Math.trunc(time / 100), minute: time % 100 });
      times.set(time, moment);
      return moment;
    },
  };
}

const daysByZone = new Map<string, CalendarDay[]>();

/**
 * Yesterday, today, tomorrow and the day after in a zone. They are remembered for as long as today
 * lasts, with their times: hundreds of restaurants open and close at the same few.
 */
export function getDaysAround(now: number, timezone: string): CalendarDay[] {
  const known = daysByZone.get(timezone);
  if (known && Number(known[1].midnight) <= now && now < Number(known[2].midnight)) return known;

  const today = toDateTime(now, timezone).startOf('day');
  const days = [-1, 0, 1, 2].map((offset) => createDay(today.plus({ days: offset })));
  daysByZone.set(timezone, days);
  return days;
}
