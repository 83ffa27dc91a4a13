import type { BookingBanner } from '#/Book/Data/types';
import type { Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { API_URL } from '#/Platform/Device/environment';
import { BannerView } from './BannerView';
import { BenefitsSectionComponent } from './BenefitsSectionComponent';

const banner: BookingBanner = {
  id: 1,
  visible: true,
  show_on: { position: ['configurator'], section: ['body'] },
  publishing_condition: { from_date: '2020-01-01', to_date: '2100-01-01', device_type: ['mobile', 'desktop'] },
  content: { title: 'New here?', sub_title: 'Ask us anything, for half an hour.' },
};
const picture = `${API_URL}/files/dunes-wide.jpg`;

const benefits = {
  title: 'An hour for <i>yourself</i>',
  subtitle: 'Booked in a minute, and easily moved.',
  items: [
    { title: 'When it suits you', description: 'Monday to Saturday, from nine to six.' },
    { title: 'With whom you like', description: 'You choose who looks after you.' },
  ],
  automated_by: 'Automated by',
};

export const gallery: Gallery = {
  title: 'Banners and benefits',
  states: {
    'a banner': () => <BannerView value={banner} />,
    'with a picture, to press': () => (
      <BannerView value={{ ...banner, content: { ...banner.content, image_url: picture } }} onPress={() => {}} />
    ),
    benefits: () => <BenefitsSectionComponent viewModel={{ viewData: { value: benefits } }} />,
  },
};
