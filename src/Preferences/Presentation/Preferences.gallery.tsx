import type { Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { createChoices } from '../Data/preferenceChoices';
import { RootScreenComponent } from './RootScreenComponent';
import type { PreferencesViewData } from './types';

const labels = {
  call_input_label: 'Phone',
  email_input_label: 'E-mail',
  push_input_label: 'Push notification',
  friends_input_label: 'Invitations to evenings with live music, sent on by friends who are members',
};
const choices = createChoices({ call: false, email: true, push: true, friends: false }, labels);

const Card = (viewData: Partial<PreferencesViewData>) => (
  <RootScreenComponent
    viewModel={{ viewData: { loading: false, error: '', choices, ...viewData }, onUpdate: async () => ({}) }}
  />
);

export const gallery: Gallery = {
  title: 'Communication preferences',
  states: {
    'with a long name': () => <Card />,
    'while it loads': () => <Card loading choices={[]} />,
    'while it saves': () => <Card loading />,
    'not loaded': () => <Card choices={[]} error="Connection error" />,
    'not saved': () => <Card error="No notifications permissions!" />,
  },
};
