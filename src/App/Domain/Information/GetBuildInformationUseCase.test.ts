/*
 * Checks the rows of build information against fake repositories and the shared fake device:
 * fallbacks for unknown values, the fixed order, and which source names the application.
 */
import type { IAppConfigurationRepository } from '#/App/Data/types';
import type { ConfigurationTree } from '#/Core/Frame/Contracts/configuration';
import type { IUserApplicationRepository, UserApplication } from '#/Core/Frame/Contracts/userApplication';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { device } from '#/Platform/Device/fakes/device';
import { GetBuildInformationUseCase } from './GetBuildInformationUseCase';

/**
 * Both parameters default to empty objects, so a test states only the values it is about.
 */
const createUseCase = (configuration: ConfigurationTree = {}, userApplication: UserApplication = {}) =>
  new GetBuildInformationUseCase(
    { get: () => new Observable(userApplication) } as IUserApplicationRepository,
    {
      configuration: new Observable(configuration),
      getAutomatedInfo: () => ({ brand: 'Halvern', copyright: '© 2027 Halvern' }),
    } as IAppConfigurationRepository,
  );

// The fake device is shared by all tests here, and the last one changes its application name.
afterEach(() => device.reset());

// Only the build is given. The application name comes from the device and the version from the
// environment, while the bundle build and GUID stay as empty rows.
test('what nobody knows is listed all the same', async () => {
  const rows = await createUseCase({}, { build: 2074 }).execute();
  expect(rows.map(({ id, description }) => [id, description])).toEqual([
    ['application_name', 'Lumet'],
    ['company', 'Halvern'],
    ['copyright', '© 2027 Halvern'],
    ['version', '1.0.0'],
    ['build', '2074'],
    ['bundle-build', ''],
    ['guid', ''],
  ]);
});

// Asked for as guid, version, yet the version comes first, as in the full list.
test('rows keep their order, whatever the order in which they are asked for', async () => {
  const rows = await createUseCase({}, { version: '2.1', guid: 'f1' }).execute(['guid', 'version']);
  expect(rows.map(({ description }) => description)).toEqual(['2.1', 'f1']);
});

// Goes down the order of precedence: the share title beats the brand name, which beats the
// installed name, and the company's brand comes last. The third row shows that an empty brand name
// counts as missing.
test.each<[name: string, configuration: ConfigurationTree, applicationName: string]>([
  ['Shared', { meta_properties: { share: { title: 'Shared' } }, brand_name: 'Brand' }, 'Installed'],
  ['Brand', { meta_properties: {}, brand_name: 'Brand' }, 'Installed'],
  ['Installed', { brand_name: '' }, 'Installed'],
  ['Halvern', {}, ''],
])('the application is called %s', async (name, configuration, applicationName) => {
  device.applicationName = applicationName;
  const rows = await createUseCase(configuration).execute(['application_name']);
  expect(rows).toEqual([{ id: 'application_name', title: 'Application name', description: name }]);
});
