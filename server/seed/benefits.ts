import { file, icon } from './files';

const icons = ['starts_at', 'team', 'heart'];

/** Why to book here. A list goes from the server as a whole, so each language has its pictures as well. */
export const benefitsOf = (title: string, subtitle: string, ...items: [title: string, description: string][]) => ({
  background_url: file('mist.svg'),
  title,
  subtitle,
  items: items.map(([name, description], index) => ({
    image_url: icon(icons[index]!),
    title: name,
    description,
  })),
});
