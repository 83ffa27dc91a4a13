import type { BookableService } from '#/Book/types';
import type { Token } from '#/Core/Frame/Container/types';

export interface ServiceSearchViewData {
  /** Services, with headings and buttons among them. */
  services: BookableService[];
  /** The phrase that these were found for. */
  found?: string;
  /** The phrase asked for last. */
  search: string;
  error: string;
  /** How many searches have not been answered yet. */
  loading: number;
}

export interface IServiceSearchViewModel {
  readonly viewData: ServiceSearchViewData;
  /** Completes when this search is over. It never fails. */
  readonly getServices: (phrase?: string, query?: object) => Promise<void>;
  /** Empties the field and hides the keyboard. */
  readonly dismiss: () => void;
}

export const IServiceSearchViewModelType: Token<IServiceSearchViewModel> = { description: 'IServiceSearchViewModel' };

export interface MostPopularServicesViewData {
  title: string;
  services: BookableService[];
}

export interface IMostPopularServicesViewModel {
  readonly viewData: MostPopularServicesViewData;
}

export const IMostPopularServicesViewModelType: Token<IMostPopularServicesViewModel> = {
  description: 'IMostPopularServicesViewModel',
};
