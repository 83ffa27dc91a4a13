import type { UserRecord } from '../records';
import type { Studio } from '../studio';

/** A cancelled one that has run out is none any more, so that its owner can join again. */
export function membershipOf({ clock }: Studio, { membership }: UserRecord): UserRecord['membership'] {
  const isOver = membership?.cancellation_requested && (membership.valid_to ?? 0) * 1000 < clock.now();
  return isOver ? undefined : membership;
}

/** A member's new time follows the old one. */
export function prolongMembership(studio: Studio, user: UserRecord, months: number): void {
  if (!months) return;
  const end = new Date(Math.max(studio.clock.now(), (user.membership?.valid_to ?? 0) * 1000));
  const day = end.getDate();
  end.setMonth(end.getMonth() + months);
  // A month without that day ends with its last one.
  if (end.getDate() !== day) end.setDate(0);
  user.membership = { valid_to: Math.trunc(end.getTime() / 1000), cancellation_requested: false };
}
