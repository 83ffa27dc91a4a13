import * as environment from '#/Platform/Device/environment';
import { config } from './config';
import { getStartRecord } from './getStartRecord';

beforeEach(() => jest.spyOn(console, 'info').mockImplementation());
afterEach(() => jest.restoreAllMocks());

const stateOf = (state: Record<string, unknown>) => getStartRecord({ state }).state!;

test.each([
  [{}, { application_build: 2074, bundle_build: 2074 }],
  [{ environment: 'dev' }, { application_build: 2309, bundle_build: 2309 }],
  [{ environment: 'Dev' }, { application_build: 2074, bundle_build: 2074 }],
  [{ application_build: 0 }, { application_build: 2074 }],
  [
    { application_build: '12', bundle_build: 7 },
    { application_build: '12', bundle_build: 2074 },
  ],
])('%j starts with %j', (given, expected) => {
  expect(stateOf(given)).toMatchObject(expected);
});

test('the host wins over the build, which wins over what every build starts with', () => {
  const { application } = config.state.configuration;
  const { API_URL: api_url, APPLICATION_TOKEN: application_token } = environment;
  const { settings } = (getStartRecord().state as typeof config.state).configuration.application!;
  expect(settings).toEqual({ ...application!.settings, api_url, application_token });

  const configuration = { application: { settings: { api_url: 'https://studio.test', require_login: true } } };
  const given = getStartRecord({ state: { configuration }, payload: { disable_auto_init: false } });
  expect(given.payload).toEqual({ disable_auto_init: false });
  expect((given.state as typeof config.state).configuration.application).toEqual({
    ...application,
    settings: { ...settings, ...configuration.application.settings },
  });
});

test('a record and its text lead to the same, and what is no record to a start without', () => {
  const given = { state: { environment: 'dev', profile_keyword: 'uk' }, payload: { limit: 3 } };
  expect(getStartRecord(JSON.stringify(given))).toEqual(getStartRecord(given));

  const report = jest.spyOn(console, 'error').mockImplementation();
  for (const broken of ['{"state":', '[]', 'null']) expect(getStartRecord(broken)).toEqual(getStartRecord());
  expect(report).toHaveBeenCalledTimes(3);
  for (const empty of ['', null]) expect(getStartRecord(empty)).toEqual(getStartRecord());
  expect(report).toHaveBeenCalledTimes(3);
});
