/** @jest-environment ./scripts/jest/timeZone.js */
import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { BookConfigurationRepository } from './BookConfigurationRepository';

/**
 * Only the type is declared here; the function itself has to come from the jest environment named
 * at the top.
 */
declare const setTimeZone: (name?: string) => void;

const banner = {
  visible: true,
  show_on: { position: ['init'] },
  publishing_condition: { from_date: '2027-01-10', to_date: '2027-01-12' },
  content: {},
};

/**
 * A list is packed as the JSON text that the configuration holds. A text goes in as it is, so that
 * a broken one can be tried, and without an argument there is no layout at all.
 */
function getBanners(banners_configuration?: object[] | string) {
  const profile_layout_config =
    typeof banners_configuration === 'object' ? JSON.stringify({ banners_configuration }) : banners_configuration;
  const configuration = new Observable<ConfigurationTree>({ profile_layout_config });
  const repository = new BookConfigurationRepository(
    { configuration } as IConfigurationRepository,
    {} as ILocalizationRepository,
  );
  return repository.getBookingProcessBanners('init');
}

afterEach(() => jest.useRealTimers());

test.each([
  ['2027-01-09T23:59:59', 0],
  ['2027-01-10T00:00:00', 1],
  ['2027-01-12T00:00:00', 1],
  ['2027-01-12T00:00:01', 0],
])('at %s, where the customer is, %s banner is shown', (time, count) => {
  for (const zone of ['Pacific/Auckland', 'America/Los_Angeles']) {
    // Has to come before new Date(time): a time without an offset is read in the zone that is set
    // at that moment.
    setTimeZone(zone);
    jest.useFakeTimers({ now: new Date(time) });
    expect(getBanners([banner])).toHaveLength(count);
  }
});

test('only banners for the position are shown; one that can not be read hides them all', () => {
  jest.useFakeTimers({ now: new Date('2027-01-11T12:00:00') });
  const warn = jest.spyOn(console, 'warn').mockReturnValue();
  const others = [
    { ...banner, visible: false },
    { ...banner, show_on: { position: ['on_summary'] } },
    { ...banner, publishing_condition: { from_date: 'soon', to_date: '2027-01-12' } },
  ];
  // The day 'soon' takes out its own banner only, without an exception, so there is no warning
  // yet.
  expect(getBanners([...others, banner])).toEqual([banner]);
  expect([getBanners(), getBanners('{}')]).toEqual([[], []]);
  expect(warn).not.toHaveBeenCalled();
  // A missing publishing_condition throws while the banners are filtered, and that costs the good
  // banner its place too.
  expect(getBanners([banner, { ...banner, publishing_condition: undefined }])).toEqual([]);
  expect(getBanners('{')).toEqual([]);
  // One warning for the missing condition and one for the broken JSON.
  expect(warn).toHaveBeenCalledTimes(2);
  warn.mockRestore();
});
