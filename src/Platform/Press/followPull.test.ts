/*
 * Drives `followPull` with made-up touch events, without a real page.
 */
import { followPull } from './followPull.web';

test('a pull refreshes also where the touch itself moves with the finger, as on older iPhones', () => {
  const box = new EventTarget();
  const onRefresh = jest.fn();
  followPull(box as HTMLElement, () => {}, onRefresh);
  const touch = { clientX: 50, clientY: 20 };
  const tell = (type: string) => box.dispatchEvent(Object.assign(new Event(type), { touches: [touch] }));
  tell('touchstart');
  // Down by 140, past the 120 needed. Had the start been kept by reference, the distance would be
  // 0.
  touch.clientY = 160;
  tell('touchmove');
  tell('touchend');
  expect(onRefresh).toHaveBeenCalledTimes(1);
});
