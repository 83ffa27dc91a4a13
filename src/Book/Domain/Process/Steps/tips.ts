import type { BookingProcessState, BookingStepRequest } from '#/Book/Domain/types';
import type { ChoiceItem, Id } from '#/Book/types';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { getTip, load } from '../bookings';
import type { ProcessContext } from '../ProcessContext';
import { changePrice } from './payment';
import { saveAnswers, type SavedAnswers } from './saveAnswers';

/** The screen stays as it is below the tip. */
export async function openTip(
  context: ProcessContext,
  { id, choice_items, process_step = 'booking' }: BookingStepRequest,
): Promise<BookingProcessState> {
  const loaded = await load(context, id);
  const tip = getTip(context, loaded.transaction);
  const { settings } = context.state.value;
  const shown = { ...loaded, settings, process_step, choice_items, can_go_back: true, tip };
  context.state.update(shown);
  if (!tip) throw new Error('Tip choice item is not found!');
  await context.coordinator.navigateToTipChoiceItem(tip);
  return shown;
}

/**
 * The customer has closed the tip by now, so a failure has to show itself. When another booking is on screen meanwhile, that
 * one stays as it is: the tip of the same service has the same ids there.
 */
export async function takeTip(context: ProcessContext, tip: ChoiceItem, tippedId?: Id): Promise<SavedAnswers> {
  const { core, state } = context;
  const { transaction, choice_items } = state.value;
  const id = tippedId ?? transaction?.id;
  if (id === undefined) throw new Error('Booking transaction is missing in booking transaction params!');
  const isShown = isSameId(id, transaction?.id);
  const save = () => saveAnswers(context, id, isShown ? choice_items : [], tip);
  await core.showLoading();
  return (isShown ? changePrice(context, id, save, true) : save())
    .finally(() => core.hideLoading())
    .catch(async (error: Error) => {
      await core.showError({ description: error.message });
      throw error;
    });
}
