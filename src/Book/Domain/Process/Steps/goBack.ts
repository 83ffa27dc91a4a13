import { BookingDismissedError } from '#/Book/BookingDismissedError';
import {
  findChoiceItem,
  findSearchChoiceItem,
  getChoicesByPosition,
  makeChoiceItemsVisible,
  sortByPosition,
} from '#/Book/Data/Choices/choiceItems';
import type { BookingProcessState, BookingStepRequest } from '#/Book/Domain/types';
import type { BookingPosition, ChoiceItem, Id } from '#/Book/types';
import { offerTimes } from '../availability';
import { canGoBack, load, save, saveAt, type Loaded } from '../bookings';
import { isContactKnown } from '../details';
import type { ProcessContext } from '../ProcessContext';
import { keepShown, showOnly, takeAnswersBack } from '../shownChoices';
import { showSearch } from './begin';
import { pay } from './payment';
import { signIn } from './signIn';

/** One step back: from the end out of the booking, from the payment to the last question, else to the one before. */
export async function goBack(context: ProcessContext, request: BookingStepRequest): Promise<BookingProcessState> {
  const { process_step } = request;
  // Nothing has shown yet, and the booking may be one that can't be loaded.
  if (process_step === 'init' && (context.caller.reject(new BookingDismissedError(null)) || close(context)))
    return context.state.value;
  const loaded = await load(context, request.id);
  const { transaction } = loaded;
  if (!transaction) return goToQuestionBefore(context, loaded, request.choice_items);
  if (process_step === 'finish' && (context.caller.resolve(transaction) || close(context)))
    return show(context, loaded, []);
  // After a failure the screen may still show the summary, while the booking stands elsewhere.
  const isAtSummary = process_step === 'booking' && !request.choice_items.some(({ visible }) => visible);
  const isAfterQuestions =
    isAtSummary ||
    process_step === 'finish' ||
    process_step === 'checkout' ||
    transaction.state?.position === 'on_summary';
  return isAfterQuestions
    ? goToLastQuestion(context, loaded, request)
    : goToQuestionBefore(context, loaded, request.choice_items);
}

/** Leads to the question of which this item is the answer, or a part of it. */
export async function goToChoiceItem(
  context: ProcessContext,
  shown: ChoiceItem[],
  id: Id,
  itemId: Id,
): Promise<BookingProcessState> {
  const loaded = await load(context, id);
  const choices = takeAnswersBack(loaded.transaction?.service?.choices, shown);
  const question = choices[findChoiceItem(choices, itemId)];
  if (!question) throw new Error(`Choice item with id ${itemId} is not found in transaction ${id}!`);
  return goToQuestion(context, loaded, choices, question);
}

/** Leaves the booking for later. Guests are offered to sign in first, so that they find it again. */
export async function leave(context: ProcessContext, { id }: BookingStepRequest): Promise<void> {
  const { bookings, caller, coordinator } = context;
  if ((await signIn(context)) === 'back') return;
  // Another booking that is opened closes the sign-in.
  if (caller.isReplaced) return;
  if (!caller.isWaiting) {
    coordinator.dismiss();
    return;
  }
  const booking = id === undefined ? undefined : bookings.getBookingTransaction(id).then(({ value }) => value);
  // Without a connection they can leave as well.
  caller.resolve((await booking?.catch(() => ({ id: id! }))) ?? null);
}

async function goToLastQuestion(
  context: ProcessContext,
  loaded: Loaded,
  { process_step, choice_items }: BookingStepRequest,
): Promise<BookingProcessState> {
  const choices = takeAnswersBack(loaded.transaction!.service?.choices, choice_items);
  // Before the payment comes the summary, unless the studio does without it. Guests have said there who they are.
  const hasSummary = !loaded.settings.skip_summary_step || !isContactKnown(loaded);
  const canAskAtSummary = process_step === 'checkout' && hasSummary;
  const last = sortByPosition(choices).findLast(
    (choice) => isQuestion(choice) && (canAskAtSummary || choice.positions?.[0] !== 'on_summary'),
  );
  if (!last && !canAskAtSummary) return leaveFirstQuestion(context, loaded, choice_items);
  const position = last?.positions?.[0] ?? 'on_summary';
  const transaction = await saveAt(context, loaded.transaction!, position, { choices });
  const settings = process_step === 'checkout' ? { ...loaded.settings, disable_sidebar: false } : loaded.settings;
  return showQuestion(context, { ...loaded, transaction, settings }, showOnly(choices, last), position);
}

async function goToQuestionBefore(
  context: ProcessContext,
  loaded: Loaded,
  shown: ChoiceItem[],
): Promise<BookingProcessState> {
  const { transaction } = loaded;
  const choices = takeAnswersBack(transaction ? transaction.service?.choices : shown, shown);
  const inOrder = sortByPosition(choices);
  const present = inOrder.findLastIndex(({ visible }) => visible);
  const question = inOrder.findLast((choice, index) => index < present && isQuestion(choice));
  if (!question) return leaveFirstQuestion(context, loaded, shown);
  // What comes before a booking begins with the search.
  if (question.positions?.[0] === 'init' && transaction) return showSearch(context);
  if (transaction) return goToQuestion(context, loaded, choices, question);
  const search = choices.find(({ choice_items = [] }) => findSearchChoiceItem(choice_items)) ?? question;
  return show(context, loaded, showOnly([search], search));
}

/** What has opened the booking closes its screen as well. */
async function leaveFirstQuestion(
  context: ProcessContext,
  loaded: Loaded,
  shown: ChoiceItem[],
): Promise<BookingProcessState> {
  const isLeft = context.caller.reject(new BookingDismissedError(loaded.transaction)) || close(context);
  return isLeft ? show(context, loaded, shown) : showSearch(context);
}

async function goToQuestion(
  context: ProcessContext,
  loaded: Loaded,
  choices: ChoiceItem[],
  question: ChoiceItem,
): Promise<BookingProcessState> {
  const position = question.positions?.[0];
  if (!position) throw new Error('Unable to return to selected position!');
  const isHere = loaded.transaction!.state?.position === position;
  const transaction = isHere ? loaded.transaction : await save(context, loaded.transaction!, { choices, position });
  return showQuestion(context, { ...loaded, transaction }, showOnly(choices, question), position);
}

async function showQuestion(
  context: ProcessContext,
  loaded: Loaded,
  choices: ChoiceItem[],
  position: BookingPosition,
): Promise<BookingProcessState> {
  const { reference_number, state } = loaded.transaction!;
  // It is booked, and stays where it is: the answer to the checkout had got lost. There is nothing more to pay.
  if (reference_number && state?.position !== position) return pay(context, loaded.transaction!);
  const { transaction, banners } = await offerTimes(context, loaded.transaction!, true);
  // The time may have got another price.
  const isSame = transaction === loaded.transaction;
  const asked = isSame ? choices : keepShown(takeAnswersBack(transaction.service?.choices, []), choices);
  const questions = getChoicesByPosition(asked, position);
  const shown = position === 'on_summary' ? makeChoiceItemsVisible(questions) : questions;
  return { ...show(context, { ...loaded, transaction }, shown), banners };
}

/** Customers who have signed in are not asked again, and what belongs to no position is drawn nowhere. */
const isQuestion = ({ type, positions }: ChoiceItem): boolean =>
  !!positions?.length && type !== 'authorization' && type !== 'tip';

function close({ coordinator }: ProcessContext): boolean {
  const canClose = coordinator.canGoBack();
  if (canClose) coordinator.dismiss();
  return canClose;
}

const show = (context: ProcessContext, loaded: Loaded, choice_items: ChoiceItem[]): BookingProcessState => ({
  ...loaded,
  process_step: 'booking',
  choice_items,
  can_go_back: canGoBack(context),
  tip: null,
});
