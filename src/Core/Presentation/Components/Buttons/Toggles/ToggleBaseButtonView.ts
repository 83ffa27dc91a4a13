import type { TextStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
import { rowLayout } from '../Base/rowLayout';
import type { ValueButtonLayout } from './types';
import { positions, ValueButton } from './ValueButton';

const label = (fontSize: number, maxWidth: number): TextStyle => ({
  fontSize,
  maxWidth,
  fontWeight: 'bold',
  textTransform: 'capitalize',
});

const layout: ValueButtonLayout = {
  ...rowLayout,
  // With `flex` it would have no height in a column that is full, and in any other all that is left.
  wrapper: {},
  smText: label(16, 120),
  mdText: label(18, 165),
  lgText: label(20, 215),
};

/** Is filled while its value is true. */
export class ToggleBaseButton extends ValueButton {
  protected getRole() {
    return { role: 'switch', 'aria-checked': Boolean(this.props.value) } as const;
  }

  /** The owner hears of a press once the button shows it, and changes the value then. */
  private isSwitching = false;

  protected override getResting(): number {
    const resting = super.getResting();
    if (!this.isSwitching || resting < positions.default) return resting;
    return this.props.value ? positions.default : positions.press;
  }

  protected press(): void {
    this.isSwitching = true;
    void this.moveTo(this.getResting()).then(() => {
      this.isSwitching = false;
      this.props.onPress?.();
    });
  }
}

/** Flashes on a press, and is filled while its value is true. */
export class FabBaseButton extends ValueButton {
  protected getRole() {
    return { role: 'button' } as const;
  }

  protected press(): void {
    void this.flash(positions.press);
    this.props.onPress?.();
  }
}

/** The server's configuration has one layout for both kinds of buttons with a value, under this name. */
export const ToggleBaseButtonView = kitView(Configuration.ComponentNames.toggleBaseButton, { ...layout })(
  ToggleBaseButton,
);

export const getValueButtonLayout = (): ValueButtonLayout =>
  ToggleBaseButtonView.getStyle() as unknown as ValueButtonLayout;
