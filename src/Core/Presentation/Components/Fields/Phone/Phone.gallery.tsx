import { useState, type ComponentProps } from 'react';
import { DarkGround, type Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { PhoneInputView } from './PhoneInputView';

/** Keeps the number as a screen does, and tells it. */
function Phone({ value = '', ...props }: ComponentProps<typeof PhoneInputView>) {
  const [number, setNumber] = useState(value);
  return (
    <>
      <PhoneInputView label="Phone" {...props} value={number} onChangeText={setNumber} />
      <SmallView>{`Number: ${number || 'none'}`}</SmallView>
    </>
  );
}

export const gallery: Gallery = {
  title: 'Phone',
  states: {
    empty: () => <Phone />,
    'with the country of the business': () => <Phone code="GB" />,
    'with a number': () => <Phone value="+447700900123" />,
    'with an error': () => <Phone code="gb" value="+4477" extError="Please enter a valid phone!" />,
    'without a known country': () => <Phone code="gb" value="07700 900123" />,
    disabled: () => <Phone value="+16845550123" disabled />,
    'on dark ground': () => (
      <DarkGround>
        <Phone code="de" />
      </DarkGround>
    ),
  },
};
