import { DarkGround, type Gallery } from '../Kit/gallery';

import { PrimaryButtonView } from './PrimaryButtonView';

const states = () => (
  <>
    <PrimaryButtonView text="Book now" />
    <PrimaryButtonView text="Disabled" disabled />
    <PrimaryButtonView text="Inactive" inactive />
    <PrimaryButtonView text="Loading" loading />
  </>
);

export const gallery: Gallery = {
  title: 'Buttons',
  states: {
    primary: states,
    'primary on dark': () => <DarkGround>{states()}</DarkGround>,
  },
};
