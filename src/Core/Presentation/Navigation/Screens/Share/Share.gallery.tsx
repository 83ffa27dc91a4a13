import type { Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { ShareComponent } from './ShareComponent';

const options = ['email', 'facebook', 'whatsapp', 'telegrams', 'copy', 'linkedin', 'pinterest', 'viber'].map((key) => ({
  key,
}));

const viewModel = {
  viewData: { options },
  share: async () => ({ key: 'unknown' }),
  onPress: async (_text: string, option: { key: string }) => option,
};

const long = 'https://lumet.example/classes/slow-yoga-and-singing-bowls-with-marie-therese?invited_by=ANNA25';

export const gallery: Gallery = {
  title: 'Share',
  states: {
    'a code': () => <ShareComponent text="ANNA25" />,
    'a long link': () => <ShareComponent text={long} />,
    'with places to share to': () => <ShareComponent text="ANNA25" viewModel={viewModel} />,
  },
};
