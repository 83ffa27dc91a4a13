import { findAuthorizationChoiceItem } from '#/Book/Data/Choices/choiceItems';
import type { BookingProcessState, BookingStepRequest } from '#/Book/Domain/types';
import type { BookingPosition, BookingTransaction, ChoiceItem, TagDetails } from '#/Book/types';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { offerTimes, takeTime } from '../availability';
import { getCustomer, getTip, load, save } from '../bookings';
import { choosePhones, fillAddress, getNames, saveDetails } from '../details';
import { getBookingTransactionPosition, getShownPosition } from '../positions';
import type { ProcessContext } from '../ProcessContext';
import { keepShown, showNext, takeAnswers } from '../shownChoices';
import { begin } from './begin';
import { pay } from './payment';
import { signIn } from './signIn';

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
  const { id, choice_items } = request;
  const asked = choice_items.find(({ visible }) => visible);
  const gate = asked && findAuthorizationChoiceItem([asked]);
  if (gate) {
    const choices = await passSignIn(context, gate, request);
    // The summary shows its other questions beside it.
    const others = choices.map((choice) => (choice.id === asked.id ? { ...choice, visible: false } : choice));
    const isAlone = !others.some(({ visible }) => visible);
    return isAlone
      ? goOn(context, { ...request, choice_items: choices })
      : ask(context, { ...request, choice_items: others }, banners);
  }
  const loaded = await load(context, id);
  const tip = getTip(context, loaded.transaction);
  return { ...loaded, process_step: 'booking', choice_items, can_go_back: true, tip, banners };
}

/** Those who don't want to sign in go on as guests. For a member the chosen time may have another price. */
async function passSignIn(
  context: ProcessContext,
  question: ChoiceItem,
  { id, choice_items }: BookingStepRequest,
): Promise<ChoiceItem[]> {
  const { bookings, caller, coordinator } = context;
  const hasSignedIn = await signIn(context, question);
  // Another booking that is opened closes the sign-in.
  if (caller.isReplaced) return choice_items;
  // A screen that was made anew may have been opened for the search, before there was a booking.
  await coordinator.navigateToBookingProcess(id);
  if (!hasSignedIn) return choice_items;
  await getCustomer(context, true);
  if (id === undefined) return choice_items;
  const { transaction } = await offerTimes(context, (await bookings.getBookingTransaction(id)).value);
  return takeTime(choice_items, transaction);
}

async function leavePosition(context: ProcessContext, request: BookingStepRequest): Promise<BookingProcessState> {
  const [{ transaction, settings }, customer] = await Promise.all([
    load(context, request.id),
    saveDetails(context, request),
  ]);
  const left = getShownPosition(request.choice_items, transaction!.state?.position);
  const isSummary = left === 'on_summary';
  const choices = takeAnswers(transaction!.service?.choices, request.choice_items);
  const details = isSummary && {
    choices: fillAddress(choices, request, customer.addresses),
    phones: customer.user?.phones && choosePhones(customer.phones, request.phone),
    ...getNames(request),
  };
  const answered = await save(context, transaction!, { choices, ...details });
  const position = getBookingTransactionPosition(answered.service, left);
  const moved = await save(context, answered, { position });
  if (isSummary) return pay(context, moved);
  const skipsSummary = position === 'on_summary' && settings.skip_summary_step;
  return skipsSummary ? payOrStay(context, moved, left) : arrive(context, request, moved);
}

/** Without the summary, who can't pay is still at the last question: so the booking goes back there. */
async function payOrStay(
  context: ProcessContext,
  transaction: BookingTransaction,
  position?: BookingPosition,
): Promise<BookingProcessState> {
  try {
    return await pay(context, transaction);
  } catch (failure) {
    await save(context, transaction, { position }).catch(reportError);
    throw failure;
  }
}

async function arrive(
  context: ProcessContext,
  request: BookingStepRequest,
  booking: BookingTransaction,
): Promise<BookingProcessState> {
  const { transaction, banners } = await offerTimes(context, booking);
  return showPosition(context, request, transaction, banners);
}

/** What the booking asks where it stands. Where that is nothing it goes on; the summary has more to show than questions. */
export async function showPosition(
  context: ProcessContext,
  request: Omit<BookingStepRequest, 'choice_items'>,
  { id, state }: BookingTransaction,
  banners?: TagDetails[],
): Promise<BookingProcessState> {
  const choice_items = await context.bookings.getBookingTransactionChoices(id);
  const step = { ...request, id, choice_items };
  const isEmpty = !choice_items.length && state?.position !== 'on_summary';
  return isEmpty ? leavePosition(context, step) : ask(context, step, banners);
}
