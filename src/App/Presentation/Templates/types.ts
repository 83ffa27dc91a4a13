/*
 * Describes what the template screen shows and what it may ask of its view model: data comes in by
 * viewData, and the methods answer to the route, the customer's search and presses.
 */
import type { DatetimeFormatting, Id, MenuOption, TemplateSection } from '#/App/Data/types';
import type { Pressed } from '#/App/Domain/Templates/types';
import type { Token } from '#/Core/Frame/Container/types';

export interface TemplateScreenViewData {
  defaultDatetimeFormatting: DatetimeFormatting | null;
  loading: boolean;
  /** The customer has pulled. */
  refreshing: boolean;
  /**
   * Empty while there is nothing to report.
   */
  error: string;
  option?: MenuOption;
  template: TemplateSection[];
}

export interface ITemplateScreenViewModel {
  readonly viewData: TemplateScreenViewData;
  /** What is in memory shows at once. */
  readonly getTemplate: (route: string, id?: Id) => void;
  readonly refresh: (route: string, id?: Id) => Promise<void>;
  /** Fails when the search does. */
  readonly onSearch: (id: Id | undefined, phrase?: string) => Promise<void>;
  readonly onPress: (pressed: Pressed) => Promise<void>;
  readonly onErrorDismiss: () => void;
}

/**
 * An interface leaves nothing at run time, so the container needs this value to bind and find it
 * by.
 */
export const ITemplateScreenViewModelType: Token<ITemplateScreenViewModel> = {
  description: 'ITemplateScreenViewModel',
};
