/*
 * Opens the tip above the current screen and later saves the one that was chosen. The two steps
 * meet in the shared state: `openTip` puts the booking and the questions there, and `takeTip`
 * reads them back, so it needs a state that holds a booking.
 */
import type { ChoiceItem } from '#/Book/types';
import type { BookingProcessState, BookingStepRequest } from '../types';
import { getTip, load } from './bookings';
import { showPrice } from './payment';
import { saveAnswers, type SavedAnswers } from './saveAnswers';
import type { Tools } from './Tools';

/** The screen stays as it is below the tip. */
export async function openTip(
  tools: Tools,
  { id, choice_items, process_step = 'booking' }: BookingStepRequest,
): Promise<BookingProcessState> {
  const loaded = await load(tools, id);
  const tip = getTip(tools, loaded.transaction);
  // These settings replace the ones just loaded, since `settings` comes after the spread.
  const { settings } = tools.state.value;
  const shown = { ...loaded, settings, process_step, choice_items, can_go_back: true, tip };
  tools.state.update(shown);
  if (!tip) throw new Error('Tip choice item is not found!');
  await tools.coordinator.navigateToTipChoiceItem(tip);
  return shown;
}

/** The customer has closed the tip by now, so a failure has to show itself. */
export async function takeTip(tools: Tools, tip: ChoiceItem): Promise<SavedAnswers> {
  // Loading is hidden before the error shows, and the error is thrown on so that the caller
  // doesn't take the tip for saved.
  const { core, state } = tools;
  const { transaction, choice_items } = state.value;
  if (!transaction) throw new Error('Booking transaction is missing in booking transaction params!');
  const save = async () => {
    const saved = await saveAnswers(tools, transaction.id, choice_items, tip);
    await showPrice(tools, saved, true);
    return saved;
  };
  await core.showLoading();
  return save()
    .finally(() => core.hideLoading())
    .catch(async (error: Error) => {
      await core.showError({ description: error.message });
      throw error;
    });
}
