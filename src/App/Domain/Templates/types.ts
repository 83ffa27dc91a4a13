import type { DatetimeFormatting, Id, MenuOption, TemplateItem, TemplateSection } from '#/App/Data/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { Observable } from '#/Core/Frame/Observables/Observable';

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

/** An item, or any record with a link: "See all", a button of a section. */
export type Pressed = TemplateItem | (Pick<TemplateItem, 'deep_link'> & Record<string, unknown>);

export interface IOnPressTemplateItemUseCase {
  /** Opens what the pressed thing links to. */
  execute(option: MenuOption, pressed: Pressed): Promise<string>;
}

export const IOnPressTemplateItemUseCaseType: Token<IOnPressTemplateItemUseCase> = {
  description: 'IOnPressTemplateItemUseCase',
};

export interface IGetDefaultDatetimeFormattingUseCase {
  execute(): Observable<DatetimeFormatting | null>;
}

export const IGetDefaultDatetimeFormattingUseCaseType: Token<IGetDefaultDatetimeFormattingUseCase> = {
  description: 'IGetDefaultDatetimeFormattingUseCase',
};
