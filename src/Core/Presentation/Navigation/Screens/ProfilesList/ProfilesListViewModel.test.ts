import type { Profile } from '#/Core/Frame/Contracts/session';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { release } from '#/Core/Frame/Observables/ownership';
import { ProfilesListViewModel } from './ProfilesListViewModel';

const uk: Profile = { keyword: 'uk', title: 'United Kingdom' };

test('regions that another list has loaded show up, also after this one has failed', async () => {
  const profiles = new Observable<Profile[]>([]);
  const selected = new Observable('');
  const failed = Promise.reject(new Error('Offline'));
  const viewModel = new ProfilesListViewModel(
    { profiles, execute: () => failed },
    { execute: () => selected },
    { execute: ({ keyword }) => selected.next(keyword) },
  );
  await expect(failed).rejects.toThrow('Offline');
  profiles.next([uk]);
  const { updateProfile } = viewModel;
  updateProfile(uk);
  expect(viewModel.viewData).toEqual({ profiles: [uk], profileKeyword: 'uk' });
  release(viewModel);
  selected.next('');
  expect(viewModel.viewData.profileKeyword).toBe('uk');
});
