import type { Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import type { MediaItem } from '#/MediaLibrary/types';
import { API_URL } from '#/Platform/Device/environment';
import { MediaView } from './MediaView';
import { ReadMoreView } from './ReadMoreView';

const nothing = () => {};
const rest = { isActive: false, isPlaying: false, onPress: nothing, onLike: nothing };

const salutation: MediaItem = {
  id: 1,
  title: 'Sun salutation',
  description: 'Ten rounds, and the coffee can wait',
  background_image_url: `${API_URL}/files/sunrise-square.jpg`,
};
const long: MediaItem = {
  id: 2,
  title: 'A very long way through the whole body, from the soles of the feet to the crown of the head and back',
  description: 'For evenings on which neither the neighbours nor the radiator intend to come to rest before midnight',
  favourite: true,
};

const paragraphs =
  '<p>Eight recordings, from the first yawn to the bus stop. Begin with the sun.</p>' +
  '<p>Those who are awake may listen backwards.</p>';

export const gallery: Gallery = {
  title: 'Recordings of a collection',
  states: {
    'at rest': () => <MediaView value={salutation} {...rest} />,
    playing: () => <MediaView value={{ ...salutation, favourite: true }} {...rest} isActive isPlaying />,
    paused: () => <MediaView value={long} {...rest} isActive />,
    'a long title, no picture': () => <MediaView value={long} {...rest} />,
    'a title alone': () => <MediaView value={{ id: 3, title: 'Rain' }} {...rest} />,
    'a text of paragraphs': () => <ReadMoreView>{paragraphs}</ReadMoreView>,
    'a plain text': () => <ReadMoreView>{paragraphs.replace(/<.*?>/g, ' ')}</ReadMoreView>,
    'a short text': () => <ReadMoreView>{'<p>Begin with the sun.</p>'}</ReadMoreView>,
  },
};
