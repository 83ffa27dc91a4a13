import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
import { PopUpView, type PopUpProps } from './PopUpView';

/** Tells of a failure. */
export const ErrorPopUpView = kitView(Configuration.ComponentNames.errorPopUp)((props: PopUpProps & BoundProps) => {
  const { localization, visible, description, interactions, onDismiss } = props;
  return (
    <PopUpView
      visible={visible}
      title={props.title || localization.title || localization.uh_oh || 'Uh oh!'}
      description={description}
      interactions={interactions}
      onDismiss={onDismiss}
    />
  );
});
