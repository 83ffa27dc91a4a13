import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import type { MediaItem } from '#/MediaLibrary/types';
import { type Call, type Paths, signedIn } from '../api/paths';
import { Refusal } from '../api/refusal';
import type { MediaRecord } from '../records';

/** Recordings, and what a customer has marked of them. */
export const mediaPaths: Paths = {
  'GET media/:id': (call) => {
    const media = findMedia(call, call.id);
    return { data: media ? asSeenBy(call, media) : null };
  },
  'POST media/:id': signedIn((call) => {
    const { user, data } = call;
    const media = findMedia(call, call.id);
    if (!media) throw new Refusal(404, 'The studio does not know this recording.');
    const others = user.favourites.filter((id) => id !== media.id);
    user.favourites = data.favourite === true ? [media.id, ...others] : others;
    return {};
  }),
  'GET collections/:id': (call) => {
    const collection = call.studio.records.collection.find(({ id }) => isSameId(id, call.id));
    if (!collection) return { data: null };
    const media = collection.media.map((id) => findMedia(call, id)).filter((one) => one !== undefined);
    return { data: { ...collection, media: media.map((one) => asSeenBy(call, one)) } };
  },
};

function findMedia({ studio }: Call, wanted: string | number): MediaRecord | undefined {
  return studio.records.media.find(({ id }) => isSameId(id, wanted));
}

function asSeenBy({ user }: Call, media: MediaRecord): MediaItem {
  return { ...media, favourite: user?.favourites.includes(media.id) ?? false };
}
