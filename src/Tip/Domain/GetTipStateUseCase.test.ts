import { Observable } from '#/Core/Frame/Observables/Observable';
import type { ITipConfigurationRepository } from '../Data/types';
import type { TipChoiceItem, TipOpening, TipOutcome } from '../types';
import { GetTipStateUseCase } from './GetTipStateUseCase';
import { OpenTip } from './OpenTip';

const tip: TipChoiceItem = { id: 1, type: 'tip', choice_items: [{ id: 2, type: 'radio', value: 1 }] };

function getState(shown: TipChoiceItem, opening: TipOpening = {}, texts = {}) {
  const open = new OpenTip(opening, false);
  open.tip.next(shown);
  const configuration = { getTipScreenText: () => new Observable(texts) } as ITipConfigurationRepository;
  const state = new GetTipStateUseCase(configuration).execute(open).value!;
  return { ...state, buttons: state.interactions.map(({ text }) => text) };
}

test.each<[string, TipOutcome, TipOpening, string[]]>([
  ['not given', {}, {}, ['SEND TIP']],
  ['not given, in a booking', {}, { choice: tip }, ['ADD TIP']],
  ['not given, compact', {}, { mode: 'compact' }, []],
  ['not given, in no mode', {}, { mode: '' }, ['SEND TIP']],
  ['not sent', { status: 'error' }, {}, ['TRY AGAIN', 'SEND TIP']],
  ['not sent, compact', { status: 'error' }, { mode: 'compact' }, ['TRY AGAIN']],
  ['given', { tipped: true }, {}, []],
  ['given within a host', { tipped: true }, { integrated: true }, ['CONTINUE']],
  ['given, with a failure', { tipped: true, status: 'error' }, { integrated: true }, ['TRY AGAIN', 'CONTINUE']],
])('the buttons of a tip that is %s', (_, customize, opening, expected) => {
  expect(getState({ ...tip, customize }, opening).buttons).toEqual(expected);
});

test('only the number 1 chooses an option', () => {
  const isDisabled = (value: unknown) =>
    getState({ ...tip, choice_items: [{ id: 2, type: 'radio', value }] }).interactions[0]!.disabled;
  expect([1, true, '1', 0].map(isDisabled)).toEqual([false, true, true, true]);
});

test('the studio has its own words, and thanks where the tip says nothing of itself', () => {
  const customize = { tipped: true, status_message: 'Thank you!' };
  expect(getState(tip, {}, { send_tip_button_title: 'Give' }).buttons).toEqual(['Give']);
  expect(getState({ ...tip, customize, description: '' }).tip).toMatchObject({
    description: 'Thank you!',
    customize: { status: 'success' },
  });
  expect(getState({ ...tip, customize, description: 'For Mia' }).tip.description).toBe('For Mia');
});
