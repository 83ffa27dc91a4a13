import { render } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { WebView } from 'react-native-webview';
import { WebPage } from './WebPage';

jest.mock('react-native-webview', () => ({ WebView: jest.fn(() => null) }));

const frame = { isTopFrame: false };

test.each([
  ['a link', 'https://lumet.example/terms', {}, 'shown'],
  ['an empty page', 'about:blank', { isTopFrame: true }, 'shown'],
  ['a frame inside', 'about:srcdoc', frame, 'shown'],
  ['a link that the screen follows itself', 'lumet://tip', {}, 'left to the screen'],
  ['a mail address', 'mailto:hello@lumet.example', {}, 'opened by the system'],
  ['a telephone number in a frame', 'tel:+48123456789', frame, 'opened by the system'],
])('%s: %s', (_, url, asked, outcome) => {
  const open = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(undefined);
  render(<WebPage html="" onNavigate={(link) => !link.startsWith('lumet:')} />);
  const { onShouldStartLoadWithRequest } = jest.mocked(WebView).mock.lastCall![0];
  const isShown = onShouldStartLoadWithRequest!({ url, ...asked } as never);
  expect(isShown ? 'shown' : open.mock.calls.length ? 'opened by the system' : 'left to the screen').toBe(outcome);
});

test('a page of ours has an origin, so that payment providers work in it, and stays when iOS asks for it', () => {
  const onNavigate = jest.fn(() => false);
  render(<WebPage html="" onNavigate={onNavigate} />);
  const { source, onShouldStartLoadWithRequest } = jest.mocked(WebView).mock.lastCall![0];
  const { baseUrl } = source as { baseUrl: string };
  // Written as iOS names it, and at an address that no site can have.
  expect(new URL(baseUrl)).toMatchObject({
    protocol: 'https:',
    hostname: expect.stringMatching(/\.invalid$/),
    href: baseUrl,
  });
  const asked = [baseUrl, `${baseUrl}#step`, `${baseUrl}terms`];
  const isShown = asked.map((url) => onShouldStartLoadWithRequest!({ url, isTopFrame: true } as never));
  expect(isShown).toEqual([true, true, false]);
});
