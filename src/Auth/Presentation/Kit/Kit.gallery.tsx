/*
 * Shows the text button and the panel in their different states for the gallery. The panel states
 * share a small component that holds the state `PanelView` itself does not keep.
 */
import { useState } from 'react';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import type { Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { PanelView } from './PanelView';
import { TextButtonView } from './TextButtonView';

const Panel = ({ isOpen = false }: { isOpen?: boolean }) => {
  // `isOpen` sets the beginning only; afterwards both buttons change the state.
  const [expanded, setExpanded] = useState(isOpen);
  // Kept outside the panel's contents, so a typed code outlasts closing and opening.
  const [code, setCode] = useState('');
  return (
    <>
      <TextButtonView text="Change" onPress={() => setExpanded(!expanded)} />
      <PanelView
        expanded={expanded}
        minHeight={50}
        CollapseComponent={<PrimaryButtonView text="E-mail" onPress={() => setExpanded(true)} />}
        ExpandComponent={<InputView label="Referral code" value={code} onChangeText={setCode} />}
      />
    </>
  );
};

export const gallery: Gallery = {
  title: 'Sign-in: panel and text button',
  states: {
    'text button': () => <TextButtonView text="Sign up" />,
    // `disabled` and `inactive` are separate props, so each has a state of its own.
    disabled: () => <TextButtonView text="Sign up" disabled />,
    inactive: () => <TextButtonView text="Sign up" inactive />,
    'closed panel': () => <Panel />,
    'open panel': () => <Panel isOpen />,
  },
};
