import type { ComponentProps } from 'react';
import type { BookableService } from '#/Book/types';
import { DarkGround, type Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { API_URL } from '#/Platform/Device/environment';
import { FoundServicesView } from './FoundServicesView';
import { MostPopularServicesComponent } from './MostPopularServicesComponent';
import type { SearchStyle } from './searchStyle';
import { ServiceSearchComponent } from './ServiceSearchComponent';

const picture = (scene: string) => `${API_URL}/files/${scene}-square.jpg`;

const services: BookableService[] = [
  { id: 0, type: 'delimiter', title: 'At the studio' },
  {
    id: 101,
    type: 'service',
    title: 'Deep tissue massage',
    description: 'Slow and firm, for backs that sit all day.',
    icon_image_url: picture('stones'),
  },
  { id: 105, type: 'service', title: 'Sound bath', thumbnail_url: picture('night') },
  { id: 0, type: 'delimiter', title: 'At your home' },
  { id: 102, type: 'service', title: 'Yoga at your home', description: 'For one to six.' },
  { id: 103, type: 'button', title: 'Start with a consultation', description: 'Not sure?' },
];

const Search = () => (
  <ServiceSearchComponent
    viewModel={{
      viewData: { services, found: '', search: '', error: '', loading: 0 },
      getServices: async () => undefined,
      dismiss: () => undefined,
    }}
  />
);

/** What shows below the field while that has the focus. */
function Found(props: Partial<ComponentProps<typeof FoundServicesView>>) {
  const style = ServiceSearchComponent.getStyle() as SearchStyle;
  const list = { ...style.list, position: 'relative', top: 0 } as const;
  return (
    <FoundServicesView services={[]} getId={String} style={{ ...style, list }} onPress={() => undefined} {...props} />
  );
}

const popular = <MostPopularServicesComponent viewModel={{ viewData: { title: 'POPULAR SERVICES', services } }} />;

export const gallery: Gallery = {
  title: 'Search for a service',
  states: {
    'not begun': () => <Search />,
    'some found': () => <Found services={services} reached={services[1]} />,
    'nothing found': () => <Found emptyText="No results found!" />,
    'that has failed': () => <Found error="Connection error" />,
    'popular services': () => popular,
    'on dark ground': () => (
      <DarkGround>
        <Search />
        <Found services={services.slice(0, 2)} />
        {popular}
      </DarkGround>
    ),
  },
};
