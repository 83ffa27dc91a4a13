import { useLayoutEffect, useRef } from 'react';
import { hasDiff } from '#/Core/Frame/Observables/hasDiff';
import { dismissScreen } from './dismissScreen';
import { getOptions } from './getOptions';
import type { BaseScreenProps, IBaseScreenViewModel, ScreenHeaderStyle } from './types';

type Props = BaseScreenProps & { style: ScreenHeaderStyle; viewModel?: IBaseScreenViewModel };

/** All that can be seen of a header, and whether the swipe back is on. */
const visible = ({ style, interactions, ...props }: Props) => [
  [props.presentation, props.title, props.titleStyle, props.hideHeader, props.hideBackButton, props.reverseHeader],
  [props.backIcon, props.backImage, props.forceCanBack, props.isDismissButton, !props.onDismiss, props.options],
  [style.header, style.headerRight, style.title, style.button],
  interactions?.map(({ icon, image, action, text }) => [icon, image, action, text]),
];

/** The functions among the navigator's options draw, so a new one may draw something else. */
const hasSameFunctions = ({ options: before = {} }: Props, { options: now = {} }: Props): boolean =>
  Object.entries(now).every(([name, value]) => typeof value !== 'function' || before[name as never] === value);

/**
 * Hands the navigator the screen's header. Screens give new lists and functions with each drawing, and the navigator
 * draws anew with each hand-over: so only when something that can be seen has changed.
 */
export function useHeaderOptions(props: Props): void {
  const latest = useRef<Props>(null);
  const handedOver = useRef<Props>(null);
  useLayoutEffect(() => {
    latest.current = props;
    if (!props.navigation) return;
    const before = handedOver.current;
    const isSame =
      before?.navigation === props.navigation &&
      !hasDiff(visible(before), visible(props)) &&
      hasSameFunctions(before, props);
    if (isSame) return;
    handedOver.current = props;
    const interactions = props.interactions?.map((interaction, index) => ({
      ...interaction,
      onPress: () => latest.current!.interactions?.[index]?.onPress?.(),
    }));
    const dismiss = (canGoBack: boolean) => dismissScreen(latest.current!, canGoBack);
    props.navigation.setOptions(getOptions({ ...props, interactions }, dismiss));
  });
}
