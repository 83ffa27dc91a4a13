import { randomUUID } from 'node:crypto';
import { STUDIO_URL } from '../address';
import type { Paths } from '../api/paths';
import { Refusal } from '../api/refusal';

const MEGABYTE = 1024 * 1024;

export const uploadPaths: Paths = {
  'POST files': ({ studio, data: { file } }) => {
    if (!(file instanceof File)) throw new Refusal(400, 'Please choose a file.');
    if (file.size > 10 * MEGABYTE) throw new Refusal(400, 'The file is larger than 10 MB.');
    const token = randomUUID();
    studio.uploads.set(token, file);
    return { data: { token, url: `${STUDIO_URL}/files/uploads/${token}` } };
  },
};
