import { API_URL } from '#/Platform/Device/environment';
import { DarkGround, type Gallery } from '../Kit/gallery';
import { ParagraphView, SmallView } from '../Texts/typographicViews';
import { CardFooterView } from './CardFooterView';
import { CardHeaderView } from './CardHeaderView';
import { CardView } from './CardView';
import { CollapseCardView } from './CollapseCardView';

const picture = `${API_URL}/files/ocean-wide.jpg`;
const nothing = () => undefined;

const text = 'Lie down where it is warm. Count four breaths before you follow the voice.';
const Body = () => <SmallView>{text}</SmallView>;
const LongBody = () => (
  <>
    <ParagraphView>{text}</ParagraphView>
    <ParagraphView>Whatever you were about to do can wait until the bell.</ParagraphView>
    <SmallView>Bring a blanket, and something warm for your feet.</SmallView>
  </>
);

export const gallery: Gallery = {
  title: 'Cards',
  states: {
    'body alone': () => (
      <CardView>
        <Body />
      </CardView>
    ),
    'with a title': () => (
      <CardView title="Before you come">
        <Body />
      </CardView>
    ),
    'with everything': () => (
      <CardView
        title="Evening calm"
        header={() => <CardHeaderView image={picture} badge="New" />}
        footer={() => <CardFooterView title="Book a place" icon="kq-calendar" onPress={nothing} />}
      >
        <Body />
      </CardView>
    ),
    'without a picture': () => (
      <CardView header={() => <CardHeaderView badge="New" />}>
        <Body />
      </CardView>
    ),
    'flat, and higher up': () => (
      <>
        <CardView shadowLevel={0}>
          <SmallView>Level 0</SmallView>
        </CardView>
        <CardView shadowLevel={3}>
          <SmallView>Level 3</SmallView>
        </CardView>
      </>
    ),
    'on dark ground': () => (
      <DarkGround>
        <CardView title="Before you come">
          <Body />
        </CardView>
      </DarkGround>
    ),
    'closed, opens to 200': () => (
      <CollapseCardView title="Benefits" maxHeight={200}>
        <LongBody />
      </CollapseCardView>
    ),
    'open at first, as high as its content': () => (
      <CollapseCardView defaultState title="What we do with your data after you have left the studio">
        <LongBody />
      </CollapseCardView>
    ),
  },
};
