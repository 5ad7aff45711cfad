import type { Data } from '../services/service';
import { timeZone } from '../user-configuration';
import { hour } from './stored';

/** How far back the samples tell of today, and of yesterday. */
const today = 18 * hour;
const yesterday = 42 * hour;

/**
 * Moves the times of the last two days so that a new user finds a day at work behind them, even right after midnight.
 * Their order stays.
 */
export function endingToday(data: Data): Data {
  const now = Date.now();
  // The client's clock is this machine's or, in the browser stories, the tenant's: the day is the younger of both.
  const passed = Math.min(sinceMidnight(), sinceMidnight(timeZone));
  const moved = (age: number): number =>
    age < today ? (age / today) * passed : passed + ((age - today) / (yesterday - today)) * (yesterday - passed);
  return JSON.parse(JSON.stringify(data), (_, value) => {
    const age = /^\d{4}-\d\d-\d\dT/.test(value) ? now - Date.parse(value) : 0;
    return age > 0 && age < yesterday ? new Date(now - moved(age)).toISOString() : value;
  });
}

function sinceMidnight(timeZone?: string): number {
  const [hours, minutes, seconds] = new Date().toLocaleTimeString('en-GB', { timeZone }).split(':').map(Number);
  return ((hours * 60 + minutes) * 60 + seconds) * 1000;
}
