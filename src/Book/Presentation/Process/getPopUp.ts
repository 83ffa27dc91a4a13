import type { PopUp } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import type { StepProps } from './StepProps';

/** What the screen asks or tells over its content, besides failures. */
export function getPopUp({
  viewModel,
  localization,
}: Pick<StepProps, 'viewModel' | 'localization'>): PopUp | undefined {
  const { skip_pop_up, is_canceled, error } = viewModel.viewData;
  if (is_canceled && error) return { title: error, onDismiss: viewModel.onDismissError };
  if (!skip_pop_up) return undefined;
  return {
    title: localization.skip_title || 'Leaving now...',
    description: localization.skip_description || "Are you sure to leave now? Your changes won't be saved.",
    interactions: [
      {
        type: 'tertiary',
        action: 'cancel',
        text: localization.cancel || 'Cancel',
        onPress: viewModel.hideSkipPopUp,
      },
      { type: 'primary', action: 'ok', text: localization.confirm || 'Confirm', onPress: viewModel.skip },
    ],
  };
}
