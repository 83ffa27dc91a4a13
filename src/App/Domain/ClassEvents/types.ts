import type { ClassEvent } from '#/App/Data/ClassEvents/types';
import type { Id } from '#/App/Data/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { Observable } from '#/Core/Frame/Observables/Observable';

/** A fact about a class. Its picture is the studio's image of the same name, with "_url" at the end. */
export interface ClassEventBadge {
  id: 'participants_count' | 'starts_at' | 'duration';
  title: string;
}

/** The button of a class. */
export interface ClassEventInteraction {
  type: string;
  action?: string;
  text?: string;
  subtitle?: string;
  /** Completes when all is done, or the customer has thought better of it. */
  onPress: () => Promise<void>;
}

/** A class as its screen shows it. */
export interface PreparedClassEvent extends ClassEvent {
  badges: ClassEventBadge[];
  /** One at most. */
  interactions: ClassEventInteraction[];
}

export interface ClassEventState {
  loading: boolean;
  data: PreparedClassEvent | null;
  /** Of the last load. */
  error?: Error;
}

/** Loads one class and follows it. Each screen has an instance of its own. */
export interface IGetClassEventUseCase {
  readonly state: Observable<ClassEventState>;
  /** Answers at once, with what is in memory; the load follows. */
  execute(id: Id, force?: boolean): Observable<ClassEventState>;
}

export const IGetClassEventUseCaseType: Token<IGetClassEventUseCase> = { description: 'IGetClassEventUseCase' };

export interface IPrepareClassEventUseCase {
  /** Resolves once its pictures are on the device too, or take too long. */
  execute(id: Id, force?: boolean): Promise<Observable<ClassEvent | undefined>>;
}

export const IPrepareClassEventUseCaseType: Token<IPrepareClassEventUseCase> = {
  description: 'IPrepareClassEventUseCase',
};

/** Does what the button of a class is for. */
export interface IPressClassEventUseCase {
  execute(event: ClassEvent): Promise<void>;
  /** The classes whose customer waits for the server or another screen. Their buttons are covered, on every screen. */
  readonly underWay: Observable<readonly Id[]>;
}

export const IPressClassEventUseCaseType: Token<IPressClassEventUseCase> = { description: 'IPressClassEventUseCase' };
