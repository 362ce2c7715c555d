/** A flag is on only when its text is exactly "true". */
export function mapFeatureToBool(value: unknown): boolean {
  return value === 'true';
}

function isPresentNumber(value: unknown): value is string | number {
  if (typeof value !== 'string' && typeof value !== 'number') return false;
  return Boolean(value) && !Number.isNaN(Number(value));
}

export function convertSettingToNumber(value: unknown, defaultValue = 0): number {
  return isPresentNumber(value) ? Number(value) : defaultValue;
}

export function convertSettingToFloat(value: unknown, defaultValue = 0): number {
  return isPresentNumber(value) ? Number.parseFloat(String(value)) : defaultValue;
}

export function convertSettingToArray(value: unknown, separator = ','): string[] {
  return typeof value === 'string' && value ? value.split(separator) : [];
}

const DEFAULT_DAYS = 7;

/** A duration in days. */
export function getDuration(value: unknown): number {
  return value === undefined || value === null ? DEFAULT_DAYS : Number(value);
}
