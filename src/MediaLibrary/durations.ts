const MINUTE = 60;
const HOUR = 60 * MINUTE;

/** "1h 2m", and below an hour "2m 5s". */
export function secondsToHours(seconds = 0): string {
  const hours = Math.floor(seconds / HOUR);
  const minutes = Math.floor((seconds % HOUR) / MINUTE);
  return hours ? `${hours}h ${minutes}m` : `${minutes}m ${Math.floor(seconds % MINUTE)}s`;
}

/** "62:05": the player counts on in minutes. */
export function secondsToMinutes(seconds = 0): string {
  const rest = Math.floor(seconds % MINUTE);
  return `${Math.floor(seconds / MINUTE)}:${String(rest).padStart(2, '0')}`;
}
