import { API_URL } from '../../../../Platform/environment';
import { DarkGround, type Gallery } from '../Kit/gallery';
import { SmallView } from '../Texts/typographicViews';

import { CardHeaderView } from './CardHeaderView';
import { CardView } from './CardView';

const picture = `${API_URL}/files/ocean-wide.jpg`;

const text = 'Lie down where it is warm. Count four breaths before you follow the voice.';
const Body = () => <SmallView>{text}</SmallView>;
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
      <CardView title="Evening calm" header={() => <CardHeaderView image={picture} badge="New" />}>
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
  },
};
