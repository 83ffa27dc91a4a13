/** Codes of the business's server. */
export const CoreConstants = {
  push_notification_status: { pending: 500, sent: 1000, failed: 1500, delivered: 2000, seen: 3000 },
  errors: { invalid_profile: 5141 },
} as const;
