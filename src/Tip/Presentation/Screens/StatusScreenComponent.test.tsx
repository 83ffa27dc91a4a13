import { act, render, screen } from '@testing-library/react-native';
import { setTestProvider } from '#/Core/Frame/Application/testProvider';
import type { ModuleAssets } from '#/Core/Frame/Contracts/configuration';
import { TipConfig } from '#/Tip/TipConfig';
import type { TipOutcome } from '#/Tip/types';
import { TipIcon } from '../Components/TipIcon';
import { StatusScreenComponent } from './StatusScreenComponent';

jest.mock('../Components/TipIcon', () => ({ TipIcon: jest.fn(() => null) }));
const { TipIcon: RealIcon } = jest.requireActual('../Components/TipIcon') as { TipIcon: typeof TipIcon };

setTestProvider(TipConfig);

const THANKS = 'Your gesture is truly appreciated.';

const show = (customize: TipOutcome) => {
  jest.mocked(TipIcon).mockClear();
  const viewData = { loading: false, error: '', tipOptions: { type: 'tip', customize }, interactions: [] };
  const handlers = { follow: jest.fn(), addTip: jest.fn(), onDismiss: jest.fn(), onErrorDismiss: jest.fn() };
  render(<StatusScreenComponent viewModel={{ viewData, ...handlers }} />);
  return {
    headings: screen.queryAllByRole('heading').map(({ props }) => props.children),
    icons: jest.mocked(TipIcon).mock.calls.map(([{ name }]) => name),
  };
};

test.each<[TipOutcome, string[], string[]]>([
  [{ status: 'success' }, ['success'], [THANKS]],
  [{ status: 'success', status_message: 'Mia is glad.', can_add_tip: true }, ['success', 'add'], [THANKS]],
  [{ status: 'warning', status_message: 'Mia has left.', can_add_tip: true }, ['warning'], ['Mia has left.']],
  [{ status: 'error', status_message: '' }, ['error'], []],
  [{ status: 'toString' as 'error', status_message: 'Hm.' }, [], ['Hm.']],
])('%j', (customize, icons, headings) => {
  const shown = show(customize);
  expect(shown).toEqual({ icons, headings });
});

const [WARNING, ERROR] = [59394, 59395];
const error_icon_url = 'https://studio.test/no.png';

test.each<[string, ModuleAssets['images'], number | undefined]>([
  ['a glyph of the font', { error_icon: 'warning', error_icon_url }, WARNING],
  ['a picture, where the glyph is none of the font', { error_icon: 'kq-check', error_icon_url }, undefined],
  ['the built-in glyph', { error_icon: 'kq-check' }, ERROR],
])('the studio gets %s', async (_, images, glyph) => {
  render(<RealIcon name="error" assets={{ images }} size={76} color="#C22311" />);
  await act(async () => {});
  const glyphs = [WARNING, ERROR].filter((code) =>
    screen.queryByText(String.fromCodePoint(code), { includeHiddenElements: true }),
  );
  expect(glyphs).toEqual(glyph ? [glyph] : []);
});
