import { createTestSession } from '#/Core/Data/Session/testSession';
import { CacheDataSource } from '#/Core/Data/Storage/CacheDataSource';
import type { IDebugRepository } from '#/Core/Frame/Contracts/debug';
import { PayloadRepository } from '#/Core/Frame/State/PayloadRepository';
import type { TipChoiceItem, TipOpening } from '../types';
import { TipPayloadRepository } from './TipPayloadRepository';

function open(opening: TipOpening) {
  const session = createTestSession();
  const debug = { send: jest.fn() };
  const payloads = new PayloadRepository(new CacheDataSource());
  const payload = new TipPayloadRepository(payloads, debug as Partial<IDebugRepository> as IDebugRepository, session);
  payload.updatePayload(opening);
  return { payload, session, debug };
}

test('the next customer finds nothing of the tip', () => {
  const choice: TipChoiceItem = { id: 1, type: 'tip' };
  const { payload, session, debug } = open({ choice, mode: 'compact' });
  expect(debug.send).toHaveBeenLastCalledWith({ type: 'tip_payload', data: { choice, mode: 'compact' } });
  session.setSID('ben');
  expect(payload.getOpening()).toEqual({ mode: 'compact' });
});
