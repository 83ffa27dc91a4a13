import { useState, type ComponentProps } from 'react';
import { DarkGround, type Gallery } from '../Kit/gallery';
import { SmallView } from '../Texts/typographicViews';
import { SliderView } from './SliderView';

/** Keeps the value as a screen does, and tells it. */
function Slider({ value: start, ...props }: ComponentProps<typeof SliderView>) {
  const [value, setValue] = useState(start);
  return (
    <>
      <SliderView aria-label="Volume" {...props} value={value} onChange={setValue} />
      <SmallView>{`Value: ${Math.round(value * 100) / 100}`}</SmallView>
    </>
  );
}

export const gallery: Gallery = {
  title: 'Slider',
  states: {
    'half way': () => <Slider value={0.5} />,
    'from one number to another': () => <Slider aria-label="Temperature" value={38} startValue={20} endValue={40} />,
    'in other colours': () => (
      <Slider value={0.2} progressColor="#0b6e69" trackColor="#eee" thumbColor="rgb(242, 179, 61)" />
    ),
    disabled: () => <Slider value={0.8} disabled />,
    'without a range': () => <Slider value={0} endValue={0} />,
    'on dark ground': () => (
      <DarkGround>
        <Slider value={0.5} />
      </DarkGround>
    ),
  },
};
