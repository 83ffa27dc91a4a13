/** What looks like a fault and is meant to be so, each with its reason. */
const meant = [
  // Glyphs and short words often stand 10 points apart: with more room they would take each other's presses.
  /^(Headers|Screens|Section|Toasts), .+: small to press, (3[6-9]|4\d) x 44: /,
  // Seven days stand beside each other, on narrow phones too.
  /^Date, .+: small to press, 36 x \d+: View "\w+day, /,
  // Up to ten stars, each with its number, stand beside each other.
  /^Host, Rate a session: small to press, 3\d x 44: /,
  // The portraits of those who share a tip lie upon each other.
  /^(TipScreens, .+|Application, A tip): overlap by 34: /,
];

/** Takes a fault as `npm run phone` writes it: "Headers, on dark ground: small to press, ...". */
export const isMeant = (fault: string): boolean => meant.some((known) => known.test(fault));
