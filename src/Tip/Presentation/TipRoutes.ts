/** The names by which the tips' screens are opened. */
export const TipRoutes = {
  TipCompact: 'tip-compact',
  TipNormal: 'tip-normal',
  TipStatus: 'tip-status',
  TipModal: 'tip-modal',
} as const;
