/** How far something has come, for assistive technology. In whole percent: phones take no fractions. */
export function progressProps(value: number, start: number, end: number) {
  const part = end > start ? (value - start) / (end - start) : 0;
  return {
    'aria-valuemin': 0,
    'aria-valuemax': 100,
    'aria-valuenow': Math.round(Math.min(1, Math.max(0, part)) * 100),
  };
}
