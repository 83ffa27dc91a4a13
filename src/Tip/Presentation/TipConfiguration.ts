/** The names by which the server's configuration addresses the tips' views, as the core's do for the kit. */
export const TipConfiguration = {
  ComponentNames: {
    rootScreen: 'root_screen',
    avatar: 'avatar',
    option: 'option',
    options: 'options',
    header: 'header',
    normalTipScreen: 'normal_tip_screen',
    compactTipScreen: 'compact_tip_screen',
    statusScreen: 'status_screen',
    tipModal: 'tip_modal',
  },
} as const;
