import { findAuthorizationChoiceItem } from '#/Book/Data/Choices/choiceItems';
import type { BookingProcessState, BookingStepRequest } from '#/Book/Domain/types';
import type { BookingPosition, BookingTransaction, ChoiceItem, TagDetails } from '#/Book/types';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { offerTimes, takeTime } from '../availability';
import { getCustomer, getTip, load, save, saveAt } from '../bookings';
import { choosePhones, fillAddress, getNames, isContactKnown, saveDetails } from '../details';
import { getBookingTransactionPosition, getShownPosition } from '../positions';
import type { ProcessContext } from '../ProcessContext';
import { keepShown, showNext, takeAnswers } from '../shownChoices';
import { begin } from './begin';
import { goBack } from './goBack';
import { pay } from './payment';
import { signIn } from './signIn';

type StepDetails = Omit<BookingStepRequest, 'choice_items'>;

/** Leads from the question on screen to the next one, and from the last of all to the payment. */
export async function goOn(context: ProcessContext, request: BookingStepRequest): Promise<BookingProcessState> {
  const shown = await submitAnswer(context, request);
  const next = showNext(shown);
  if (next) return ask(context, { ...request, choice_items: next });
  if (request.id !== undefined) return leavePosition(context, { ...request, choice_items: shown });
  const beginning = await begin(context, shown);
  if ('questions' in beginning) return ask(context, { ...request, choice_items: beginning.questions });
  return arrive(context, request, beginning.transaction);
}

/** Some answers decide what is asked next: the server hears them at once, and tells the questions anew. */
async function submitAnswer(
  context: ProcessContext,
  { id, choice_items: shown }: BookingStepRequest,
): Promise<ChoiceItem[]> {
  const answered = shown.findLast(({ visible }) => visible);
  if (id === undefined || answered?.submit !== 'on_completion') return shown;
  const { value: transaction } = await context.bookings.getBookingTransaction(id);
  await save(context, transaction, { choices: takeAnswers(transaction.service?.choices, shown) });
  return keepShown(await context.bookings.getBookingTransactionChoices(id), shown);
}

async function ask(
  context: ProcessContext,
  request: BookingStepRequest,
  banners?: TagDetails[],
): Promise<BookingProcessState> {
  const asked = request.choice_items.find(({ visible }) => visible);
  const gate = asked && findAuthorizationChoiceItem([asked]);
  if (!gate) return show(context, request, banners);
  const passed = await passSignIn(context, gate, request);
  return passed ? goOn(context, { ...request, choice_items: passed }) : goBack(context, request);
}

/** All its questions at once, beside what it sums up. The sign-in comes before it, unless it was offered earlier on. */
async function showSummary(
  context: ProcessContext,
  request: BookingStepRequest,
  choices: ChoiceItem[] = [],
): Promise<BookingProcessState> {
  const gate = findAuthorizationChoiceItem(choices.filter(({ positions }) => positions?.[0] === 'on_summary'));
  const choice_items = gate ? await passSignIn(context, gate, request) : request.choice_items;
  return choice_items ? show(context, { ...request, choice_items }) : goBack(context, request);
}

async function show(
  context: ProcessContext,
  { id, choice_items }: BookingStepRequest,
  banners?: TagDetails[],
): Promise<BookingProcessState> {
  const loaded = await load(context, id);
  const tip = getTip(context, loaded.transaction);
  return { ...loaded, process_step: 'booking', choice_items, can_go_back: true, tip, banners };
}

/**
 * Those who don't want to sign in go on as guests, and those who go back get no questions here. For a member the chosen time
 * may have another price.
 */
async function passSignIn(
  context: ProcessContext,
  question: ChoiceItem,
  { id, choice_items }: BookingStepRequest,
): Promise<ChoiceItem[] | undefined> {
  const { bookings, caller, coordinator } = context;
  const answer = await signIn(context, question);
  // Another booking that is opened closes the sign-in.
  if (caller.isReplaced) return choice_items;
  // A screen that was made anew may have been opened for the search, before there was a booking.
  await coordinator.navigateToBookingProcess(id);
  if (answer === 'back') return undefined;
  if (answer === 'unchanged') return choice_items;
  await getCustomer(context, true);
  if (id === undefined) return choice_items;
  const { transaction } = await offerTimes(context, (await bookings.getBookingTransaction(id)).value);
  return takeTime(choice_items, transaction);
}

async function leavePosition(context: ProcessContext, request: BookingStepRequest): Promise<BookingProcessState> {
  const [{ transaction }, customer] = await Promise.all([load(context, request.id), saveDetails(context, request)]);
  const left = getShownPosition(request.choice_items, transaction!.state?.position);
  const choices = takeAnswers(transaction!.service?.choices, request.choice_items);
  const details = left === 'on_summary' && {
    choices: fillAddress(choices, request, customer.addresses),
    phones: customer.user?.phones && choosePhones(customer.phones, request.phone, transaction!.phones),
    ...getNames(request),
  };
  return moveOn(context, request, await saveAt(context, transaction!, left, { choices, ...details }), left);
}

/** To the next position at which something is asked, and from the summary to the payment. */
async function moveOn(
  context: ProcessContext,
  request: StepDetails,
  transaction: BookingTransaction,
  left = transaction.state?.position,
): Promise<BookingProcessState> {
  const position = getBookingTransactionPosition(transaction.service, left);
  const moved = await save(context, transaction, { position });
  if (left === 'on_summary') return pay(context, moved);
  const { skip_summary_step } = await context.bookings.getBookingTransactionSettings(moved.id);
  const skipsSummary = position === 'on_summary' && skip_summary_step;
  return skipsSummary ? skipSummary(context, request, moved, left) : arrive(context, request, moved);
}

/**
 * Pays without the summary, but where that alone can tell who comes, or where to. Who can't pay is still at the last
 * question: so the booking goes back there.
 */
async function skipSummary(
  context: ProcessContext,
  request: StepDetails,
  transaction: BookingTransaction,
  left?: BookingPosition,
): Promise<BookingProcessState> {
  try {
    const { addresses } = await getCustomer(context);
    const choices = transaction.service?.choices ?? [];
    const filled = fillAddress(choices, {}, addresses);
    const complete = filled === choices ? transaction : await save(context, transaction, { choices: filled });
    const answer = await pay(context, complete);
    // What costs nothing is booked by now.
    const isMissing = answer.process_step === 'checkout' && !isContactKnown(answer);
    return isMissing ? await arrive(context, request, complete) : answer;
  } catch (failure) {
    await save(context, transaction, { position: left }).catch(reportError);
    throw failure;
  }
}

async function arrive(
  context: ProcessContext,
  request: StepDetails,
  booking: BookingTransaction,
): Promise<BookingProcessState> {
  const { transaction, banners } = await offerTimes(context, booking);
  return showPosition(context, request, transaction, banners);
}

/** What the booking asks where it stands. Where that is nothing it goes on; the summary has more to show than questions. */
export async function showPosition(
  context: ProcessContext,
  request: StepDetails,
  transaction: BookingTransaction,
  banners?: TagDetails[],
): Promise<BookingProcessState> {
  const { id, state, service } = transaction;
  const choice_items = await context.bookings.getBookingTransactionChoices(id);
  const step = { ...request, id, choice_items };
  if (state?.position === 'on_summary') return showSummary(context, step, service?.choices);
  return choice_items.length ? ask(context, step, banners) : moveOn(context, request, transaction);
}
