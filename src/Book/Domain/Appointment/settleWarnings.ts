import { SaveWarning } from '#/Book/Data/Appointment/SaveWarning';
import type { CalendarEventWarning, IAppointmentOptions } from '#/Book/Data/Appointment/types';
import type { ICoordinatorService } from '#/Core/Frame/Contracts/navigation';
import type { IAuthRepository } from '#/Core/Frame/Contracts/session';
import { ask } from '#/Core/Frame/Helpers/questions';
import { reportError } from '#/Core/Frame/Helpers/reportError';

type Button = NonNullable<CalendarEventWarning['payload']['buttons']>[number];
type Params = Record<string, unknown>;

/** What the dialogue with the staff takes. */
export interface WarningTools {
  texts: Pick<IAppointmentOptions, 'getBookAppointmentLocalization'>;
  coordinator: Pick<ICoordinatorService, 'showPopUp' | 'hidePopUp'>;
  session: Pick<IAuthRepository, 'createSessionCheck'>;
}

/** A save that the server may warn of. */
export interface Save<Result> {
  /** `params` are what the buttons of its warnings have added. They count for this save alone. */
  send(params: Params): Promise<Result>;
  /** Hears of each pressed button, before that has an effect. */
  onPress?(params: Params): void;
  /** The result when the staff leaves it at what the server has answered. */
  accept(warning: CalendarEventWarning): Result | Promise<Result>;
}

/** Saves, and asks the staff what to do about each warning. Completes once they have answered. */
export async function settleWarnings<Result>(
  tools: WarningTools,
  save: Save<Result>,
  params: Params = {},
): Promise<Result> {
  const expectSession = tools.session.createSessionCheck();
  try {
    return await save.send(params);
  } catch (error) {
    if (!(error instanceof SaveWarning)) throw error;
    const { warning } = error;
    const texts = tools.texts.getBookAppointmentLocalization();
    const button = await askStaff(tools.coordinator, warning, texts.warning);
    expectSession();
    const added = button?.payload?.params ?? {};
    save.onPress?.(added);
    if (button?.action === 'dismiss') throw new Error(texts.warning_error, { cause: error });
    if (button?.action === 'submit') return settleWarnings(tools, save, { ...params, ...added });
    return save.accept(warning);
  }
}

/** Saves, and tells the staff of a failure as of a warning when its form has gone meanwhile, and can't show it any more. */
export async function tellWithoutForm<Result>(
  { texts, coordinator }: Pick<WarningTools, 'texts' | 'coordinator'>,
  isFormOpen: () => boolean,
  save: () => Promise<Result>,
): Promise<Result> {
  try {
    return await save();
  } catch (error) {
    const { message, cause } = error as Error;
    // Who has signed out, or given up at a warning, need not be told.
    if (isFormOpen() || !message || cause instanceof SaveWarning) throw error;
    const failure: CalendarEventWarning = { message, payload: { type: 'alert' } };
    askStaff(coordinator, failure, texts.getBookAppointmentLocalization().warning).catch(reportError);
    throw new Error('', { cause: error });
  }
}

const looks: Record<string, string> = { submit: 'primary', dismiss: 'tertiary' };

/** Completes with the button of the server that the staff has pressed. A warning without buttons has an "Ok" of ours. */
function askStaff(
  coordinator: WarningTools['coordinator'],
  { message = '', payload: { title, buttons = [] } }: CalendarEventWarning,
  defaultTitle: string,
): Promise<Button | undefined> {
  const offered = buttons.map((answer) => {
    const { action, title: text } = answer;
    return { type: looks[action] ?? 'secondary', text, action, answer };
  });
  return ask<Button | undefined>(
    offered.length ? offered : [{ type: 'primary', text: 'Ok', action: 'ok', answer: undefined }],
    (interactions) => coordinator.showPopUp({ title: title || defaultTitle, description: message, interactions }),
    () => coordinator.hidePopUp(),
  );
}
