import { SaveWarning } from '#/Book/Data/Appointment/SaveWarning';
import type { CalendarEventWarning, IAppointmentOptions } from '#/Book/Data/Appointment/types';
import type { ICoordinatorService, Interaction } from '#/Core/Frame/Contracts/navigation';
import type { IAuthRepository } from '#/Core/Frame/Contracts/session';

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
  accept(warning: CalendarEventWarning): Result;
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
    const button = await ask(tools.coordinator, warning, texts.warning);
    expectSession();
    const added = button?.payload?.params ?? {};
    save.onPress?.(added);
    if (button?.action === 'dismiss') throw new Error(texts.warning_error, { cause: error });
    if (button?.action === 'submit') return settleWarnings(tools, save, { ...params, ...added });
    return save.accept(warning);
  }
}

const looks: Record<string, string> = { submit: 'primary', dismiss: 'tertiary' };

/** Completes with the button of the server that the staff has pressed. A warning without buttons has an "Ok" of ours. */
function ask(
  coordinator: WarningTools['coordinator'],
  { message = '', payload: { title, buttons = [] } }: CalendarEventWarning,
  defaultTitle: string,
): Promise<Button | undefined> {
  return new Promise((resolve, reject) => {
    const answer = (button?: Button) => () => {
      coordinator.hidePopUp();
      resolve(button);
    };
    const interactions = buttons.map((button): Interaction => {
      const { action, title: text } = button;
      return { type: looks[action] ?? 'secondary', text, action, onPress: answer(button) };
    });
    if (!interactions.length) interactions.push({ type: 'primary', text: 'Ok', action: 'ok', onPress: answer() });
    coordinator.showPopUp({ title: title || defaultTitle, description: message, interactions }).catch(reject);
  });
}
