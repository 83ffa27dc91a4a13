import type { BenefitsSection, FoundAddress, SearchPage } from '#/Book/Data/types';
import type { Address, BookableService } from '#/Book/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { UploadedFile } from '#/Core/Frame/Contracts/server';
import type { Observable } from '#/Core/Frame/Observables/Observable';

// What customers are helped with as they answer: services, addresses and pictures to choose from, and what speaks for them.

export interface IGetPopularServicesUseCase {
  execute(): Promise<{ value: Observable<BookableService[]>; title: string }>;
}

export const IGetPopularServicesUseCaseType: Token<IGetPopularServicesUseCase> = {
  description: 'IGetPopularServicesUseCase',
};

export interface ISearchServicesUseCase {
  /** Without a `query` it narrows the search as the host has asked. */
  execute(phrase: string, page: number, query?: object): Promise<SearchPage<BookableService>>;
}

export const ISearchServicesUseCaseType: Token<ISearchServicesUseCase> = { description: 'ISearchServicesUseCase' };

export interface ISearchAddressUseCase {
  /** Never fails, and finds nothing for one or two letters. */
  execute(phrase: string, page: number): Promise<SearchPage<FoundAddress>>;
}

export const ISearchAddressUseCaseType: Token<ISearchAddressUseCase> = { description: 'ISearchAddressUseCase' };

export interface IGetAddressesUseCase {
  /** Those that the customer has saved. */
  execute(): Promise<Address[]>;
}

export const IGetAddressesUseCaseType: Token<IGetAddressesUseCase> = { description: 'IGetAddressesUseCase' };

export interface IUploadImageUseCase {
  /** Photos of the camera or the library, as the customer chooses; none when the customer cancels. */
  execute(): Promise<UploadedFile[]>;
}

export const IUploadImageUseCaseType: Token<IUploadImageUseCase> = { description: 'IUploadImageUseCase' };

export interface IGetBenefitsSectionUseCase {
  execute(): Observable<BenefitsSection | null>;
}

export const IGetBenefitsSectionUseCaseType: Token<IGetBenefitsSectionUseCase> = {
  description: 'IGetBenefitsSectionUseCase',
};

export interface IGetCancelPolicyUrlUseCase {
  execute(): string | undefined;
}

export const IGetCancelPolicyUrlUseCaseType: Token<IGetCancelPolicyUrlUseCase> = {
  description: 'IGetCancelPolicyUrlUseCase',
};
