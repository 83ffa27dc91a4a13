/*
 * Tests the order of alerts without any screen: the drawing function handed to the queue only
 * records what would be visible. Answering through `press` makes the queue draw the next alert
 * before `press` returns, so no test has to wait.
 */
import { createAlertQueue, type DrawnAlert } from './alertQueue';

/** Draws nothing; `press` answers the only visible alert. */
const setUp = () => {
  const visible: DrawnAlert[] = [];
  let answer: (text: string) => void;
  const showAlert = createAlertQueue((alert, answered) => {
    visible.push(alert);
    answer = (text) => {
      // Taken away before the answer is passed on, because that draws the next alert at once and
      // `pop` would remove the new one.
      visible.pop();
      answered(alert.buttons.find((button) => button.text === text)!);
    };
  });
  return { showAlert, titles: () => visible.map(({ title }) => title), press: (text: string) => answer(text) };
};

test('alerts come one at a time; one that an answer opens waits for its turn', () => {
  const { showAlert, titles, press } = setUp();
  const pressed: string[] = [];
  showAlert({
    title: 'First',
    buttons: [{ text: 'More', onPress: () => showAlert({ title: 'Third' }) }, { text: 'No' }],
  });
  showAlert({ title: 'Second', buttons: [{ text: 'Yes', onPress: () => pressed.push('Yes') }] });
  expect(titles()).toEqual(['First']);
  // "Third" joins behind "Second" while the answer still runs, and that call already draws
  // "Second". The queue's own step afterwards finds an alert showing and does nothing.
  press('More');
  expect(titles()).toEqual(['Second']);
  press('Yes');
  expect(pressed).toEqual(['Yes']);
  expect(titles()).toEqual(['Third']);
  press('OK');
  expect(titles()).toEqual([]);
  showAlert({ title: 'Later' });
  expect(titles()).toEqual(['Later']);
});

test('a failing answer does not hold up the next alert', () => {
  const { showAlert, titles, press } = setUp();
  const onPress = () => {
    throw new Error('broken');
  };
  showAlert({ title: 'First', buttons: [{ text: 'Go', onPress }] });
  showAlert({ title: 'Second', buttons: [] });
  // The error still reaches whoever pressed, but only after the next alert is drawn.
  expect(() => press('Go')).toThrow('broken');
  expect(titles()).toEqual(['Second']);
  press('OK');
  expect(titles()).toEqual([]);
});
