import { type Paths, signedIn } from '../api/paths';

export const accountPaths: Paths = {
  'GET user': signedIn(({ user }) => ({ data: user })),
};
