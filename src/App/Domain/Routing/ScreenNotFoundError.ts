/** A class, since its code does not tell it apart: a broken connection and a booking that was left have the same. */
export class ScreenNotFoundError extends Error {
  readonly code = -1;

  constructor(screen: string) {
    super(`Screen ${screen} is not found!`);
  }
}
