import { Configuration } from '../../../Frame/Binding/Configuration';
import type { BoundProps } from '../../../Frame/Binding/types';
import { kitView } from '../../Components/Kit/kitView';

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
