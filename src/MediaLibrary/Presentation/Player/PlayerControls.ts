import type { IMediaPlayerViewModel, PlayerFocus } from './types';

/** In milliseconds: two taps within it are a double tap. */
const DOUBLE_TAP = 400;
/** In milliseconds: how long the controls stay where the studio does not say it. */
const STAY = 5000;

/** Shows and hides the player's controls: by taps, and by themselves once it has played undisturbed for a while. */
export class PlayerControls implements PlayerFocus {
  private timer?: ReturnType<typeof setTimeout>;
  private lastTap = -Infinity;

  constructor(
    private readonly viewModel: IMediaPlayerViewModel,
    private readonly onToggle: (isVisible: boolean) => void,
    /** Whether the controls have to stay, since the customer is on his way through them. */
    private readonly isInUse: () => Promise<boolean>,
  ) {}

  readonly tap = (): void => {
    const { viewModel } = this;
    const now = Date.now();
    viewModel.onToggleControls();
    if (now - this.lastTap <= DOUBLE_TAP) viewModel.onToggleResizeMode();
    this.lastTap = now;
    if (viewModel.viewData.isVisibleControls) this.focus();
    else this.onToggle(false);
  };

  readonly focus = (): void => {
    this.viewModel.showControls();
    this.onToggle(true);
    this.blur();
  };

  readonly blur = (): void => {
    this.stop();
    const { visibility_duration } = this.viewModel.viewData.configuration;
    const timer = setTimeout(() => void this.hide(timer), visibility_duration || STAY);
    this.timer = timer;
  };

  readonly stop = (): void => {
    clearTimeout(this.timer);
    this.timer = undefined;
  };

  private async hide(timer: unknown): Promise<void> {
    const { viewModel } = this;
    const { isVisibleControls, isPlayed, loading } = viewModel.viewData;
    // The controls of a recording that loads or stands still stay, or it would look like a picture. Once it plays,
    // `blur` is called.
    if (!isVisibleControls || !isPlayed || loading) return;
    const isInUse = await this.isInUse();
    // Something was pressed meanwhile, or the player has gone.
    if (timer !== this.timer) return;
    if (isInUse) return this.blur();
    viewModel.hideControls();
    this.onToggle(false);
  }
}
