/** From pence. */
export const formatPrice = (amount: number): string =>
  `${amount < 0 ? '-' : ''}£${(Math.abs(amount) / 100).toFixed(2)}`;
