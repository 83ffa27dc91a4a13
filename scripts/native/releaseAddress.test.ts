import { spawnSync } from 'node:child_process';

test.each([
  ['a release for iPhones', { platform: 'ios', dev: false }, '.env.production.local'],
  ['a release for Android', { platform: 'android', dev: false }, '.env.production.local'],
  ['a release for the browser', { platform: 'web', dev: false }, ''],
  ['a development build', { platform: 'ios', dev: true }, ''],
])('%s without the address of the business server', (_, options, reason) => {
  // In a process of its own: Jest would compile the settings like the application.
  const script = `require('./metro.config.js').transformer.getTransformOptions([], ${JSON.stringify(options)})`;
  const env = { ...process.env, EXPO_PUBLIC_API_URL: '' };
  const { status, stderr } = spawnSync(process.execPath, ['-e', script], { env, encoding: 'utf8' });
  expect(stderr).toContain(reason);
  expect(status === 0).toBe(!reason);
});
