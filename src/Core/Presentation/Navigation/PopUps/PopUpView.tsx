import { useEffect, useEffectEvent } from 'react';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
import { showAlert } from '#/Platform/Display/alert';
import type { PopUp } from '../ScreenFrame/types';
import { toAlertButton } from './toAlertButton';

export interface PopUpProps extends PopUp {
  /** Each time that it turns true an alert is shown, with the texts of that moment. */
  visible?: boolean;
}

/** The system's alert as a view. */
export const PopUpView = kitView(Configuration.ComponentNames.popUp)((props: PopUpProps & BoundProps) => {
  const { visible = false, title, description, interactions, onDismiss, localization } = props;
  const ok: Interaction = { text: localization.ok || 'OK' };
  const show = useEffectEvent(() =>
    showAlert({
      title,
      message: description,
      buttons: (interactions ?? [ok]).map(toAlertButton).map((button) => ({
        ...button,
        onPress: () => {
          button.onPress?.();
          onDismiss?.();
        },
      })),
    }),
  );
  useEffect(() => {
    if (visible) show();
  }, [visible]);
  return null;
});
