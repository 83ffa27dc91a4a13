/** "2m 5s", or "59s" in the last minute; empty once the time has come. */
export function formatCountdown(seconds: number): string {
  if (seconds <= 0) return '';
  const minutes = Math.trunc(seconds / 60);
  return `${minutes ? `${minutes}m ` : ''}${seconds % 60}s`;
}
