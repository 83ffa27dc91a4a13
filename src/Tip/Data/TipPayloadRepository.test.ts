import { createTestSession } from '#/Core/Data/Session/testSession';
import { CacheDataSource } from '#/Core/Data/Storage/CacheDataSource';
import type { IDebugRepository } from '#/Core/Frame/Contracts/debug';
import { PayloadRepository } from '#/Core/Frame/State/PayloadRepository';
import type { TipChoiceItem } from '../types';
import { TipPayloadRepository } from './TipPayloadRepository';

function open(...openings: object[]) {
  const session = createTestSession();
  const debug = { send: jest.fn() };
  const payloads = new PayloadRepository(new CacheDataSource());
  const payload = new TipPayloadRepository(payloads, debug as Partial<IDebugRepository> as IDebugRepository, session);
  for (const opening of openings) payload.updatePayload(opening);
  return { payload, session, debug };
}

test.each<[object, object]>([
  [{}, { mode: 'normal', integrated: false, thanks: true }],
  [
    { mode: '', integrated: '0' },
    { mode: 'normal', integrated: true, thanks: true },
  ],
  [
    { mode: 'compact', integrated: 0, show_success_page: true },
    { mode: 'compact', integrated: false, thanks: false },
  ],
  [
    { booking_id: 7, show_success_page: false },
    { id: 7, mode: 'normal', integrated: false, thanks: false },
  ],
])('opened with %j', (opening, expected) => {
  // Nothing stays of the opening before.
  const { payload } = open({ booking_id: 1, mode: 'compact', integrated: true, show_success_page: false }, opening);
  expect({
    id: payload.getBookingID().value,
    mode: payload.getMode().value,
    integrated: payload.getIntegrated().value,
    thanks: payload.getShowSuccessPage().value,
  }).toEqual({ id: undefined, ...expected });
});

test('the next customer finds nothing of the tip', () => {
  const choice: TipChoiceItem = { id: 1, type: 'tip' };
  const { payload, session, debug } = open({ choice, mode: 'compact' });
  expect(debug.send).toHaveBeenLastCalledWith({ type: 'tip_payload', data: { choice, mode: 'compact' } });
  session.setSID('ben');
  expect([payload.getTip().value, payload.getMode().value]).toEqual([undefined, 'compact']);
});
