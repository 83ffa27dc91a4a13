import type { IGetUserUseCase, User } from '#/Account/types';
import type { Portrait } from './types';

export const getPortrait = (user: User | null): Portrait => ({
  name: `${user?.first_name ?? ''} ${user?.last_name ?? ''}`.trim(),
  image: user?.avatar?.url ?? '',
});

/** Without an answer `show` is not called. The data source has reported the failure already. */
export function followUser(owner: object, getUser: IGetUserUseCase, show: (user: User | null) => void): void {
  getUser.execute().then(
    (user) => user.observe(owner, show),
    () => undefined,
  );
}
