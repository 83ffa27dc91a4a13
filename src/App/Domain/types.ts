import type { Token } from '../../Core/Frame/Container/types';
import type { InitParams } from '../../Core/Frame/Contracts/application';
import type { Observable } from '../../Core/Frame/Observables/Observable';
import type {
  DatetimeFormatting,
  IAppEventsRepository,
  Id,
  MenuOption,
  TemplateItem,
  TemplateSection,
} from '../Data/types';

/** What the player does with what an item opens. */
export interface TemplateItemParams {
  loading: boolean;
  is_playing_media: boolean;
  /** The player holds it, playing or not. */
  show_play_indicator: boolean;
  /** It opens a collection. Left out where the item's own value counts. */
  is_playlist?: boolean;
}

export type PreparedTemplateItem = TemplateItem & Partial<TemplateItemParams>;

export interface TemplateState {
  loading: boolean;
  data?: { option: MenuOption; content: TemplateSection[] };
  error?: { message: string; code?: number };
}

/** Loads one page. Each screen has an instance of its own. */
export interface IGetTemplateUseCase {
  readonly state: Observable<TemplateState | undefined>;
  /** Answers at once, with what is in memory; the load follows. */
  execute(route?: string, id?: Id, reload?: boolean): Observable<TemplateState | undefined>;
  /** Resolves once the first pictures are on the device too, or take too long. */
  preload(id: Id): Promise<Observable<TemplateSection[]>>;
}

export const IGetTemplateUseCaseType: Token<IGetTemplateUseCase> = { description: 'IGetTemplateUseCase' };

/** Each screen has an instance of its own: what it has found goes with it. */
export interface ISearchMenuContentUseCase {
  execute(id: Id, phrase: string): Promise<Observable<TemplateSection[]>>;
}

export const ISearchMenuContentUseCaseType: Token<ISearchMenuContentUseCase> = {
  description: 'ISearchMenuContentUseCase',
};

export interface IReloadFavouritesMenuUseCase {
  /** Resolves with whether there was something to reload and it came. */
  execute(): Promise<boolean>;
}

export const IReloadFavouritesMenuUseCaseType: Token<IReloadFavouritesMenuUseCase> = {
  description: 'IReloadFavouritesMenuUseCase',
};

export interface IGetDefaultDatetimeFormattingUseCase {
  execute(): Observable<DatetimeFormatting | null>;
}

export const IGetDefaultDatetimeFormattingUseCaseType: Token<IGetDefaultDatetimeFormattingUseCase> = {
  description: 'IGetDefaultDatetimeFormattingUseCase',
};

/** Takes the application from its start to its first page. */
export interface IInitApplicationUseCase {
  execute(params?: InitParams): Promise<unknown>;
}

/** The core has a start-up use case of the same name. */
export const IInitApplicationUseCaseType: Token<IInitApplicationUseCase> = { description: 'IInitApplicationUseCase' };

export type IAppEventsService = IAppEventsRepository;

export const IAppEventsServiceType: Token<IAppEventsService> = { description: 'IAppEventsService' };
