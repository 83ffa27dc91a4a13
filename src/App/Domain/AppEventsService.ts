/*
 * Passes analytics events on to the events repository, with the same argument and the same
 * promise. It keeps no state besides that repository and catches nothing, so a rejection there
 * reaches the caller. Callers that do not wait for the promise have to attach a handler
 * themselves.
 */
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IAppEventsRepositoryType,
  type ClassEventRecord,
  type IAppEventsRepository,
  type MenuOption,
} from '../Data/types';
import type { IAppEventsService } from './types';

/** The way of everything above the data to the shell's analytics. */
@injectable({ type: 'singleton', dependencies: [IAppEventsRepositoryType] })
export class AppEventsService implements IAppEventsService {
  constructor(private readonly events: IAppEventsRepository) {}

  sendEnrollEvent(event: ClassEventRecord): Promise<void> {
    return this.events.sendEnrollEvent(event);
  }

  sendUnenrollEvent(event: ClassEventRecord): Promise<void> {
    return this.events.sendUnenrollEvent(event);
  }

  sendJoinEvent(event: ClassEventRecord): Promise<void> {
    return this.events.sendJoinEvent(event);
  }

  sendOpenMenuEvent(option: MenuOption): Promise<void> {
    return this.events.sendOpenMenuEvent(option);
  }
}
