import { AccountConfig } from '#/Account/AccountConfig';
import {
  IAccountCoordinatorServiceType,
  IAccountRepositoryType,
  IGetUserUseCaseType,
  ISaveUserLanguageUseCaseType,
} from '#/Account/types';
import { AuthConfig } from '#/Auth/AuthConfig';
import {
  IAuthCoordinatorServiceType,
  IAuthCoordinatorType,
  IAutoLoginUseCaseType,
  IGetInvalidAuthorizationUseCaseType,
  IGetIsRequireDismissUseCaseType,
  ILogoutUseCaseType,
  IRegisterActionUseCaseType,
} from '#/Auth/types';
import { BookConfig } from '#/Book/BookConfig';
import {
  IBookActionUseCaseType,
  IBookingTransactionServiceType,
  ICheckoutUseCaseType,
  ICreateBookingTransactionUseCaseType,
} from '#/Book/types';
import type { ModuleConfig } from '#/Core/Frame/Application/types';
import type { ProxyReference, Token } from '#/Core/Frame/Container/types';
import { MediaLibraryConfig } from '#/MediaLibrary/MediaLibraryConfig';
import { ICoordinatorServiceType, IGetPlayedMediaUseCaseType } from '#/MediaLibrary/types';
import { MembershipConfig } from '#/Membership/MembershipConfig';
import { IMembershipCoordinatorServiceType } from '#/Membership/types';
import { PaymentConfig } from '#/Payment/PaymentConfig';
import { IGetPaymentUrlParamsUseCaseType, IPaymentsServiceType } from '#/Payment/types';
import { PreferencesConfig } from '#/Preferences/PreferencesConfig';
import { IDisablePushNotificationsUseCaseType, IEnablePushNotificationsUseCaseType } from '#/Preferences/types';

const of = ({ provider }: ModuleConfig, ...types: Token<any>[]): ProxyReference[] =>
  types.map((type) => ({ provider, type }));

/** What the shell's classes ask of other modules. */
export const contracts: readonly ProxyReference[] = [
  ...of(
    AuthConfig,
    IAuthCoordinatorServiceType,
    ILogoutUseCaseType,
    IAuthCoordinatorType,
    IGetInvalidAuthorizationUseCaseType,
    IAutoLoginUseCaseType,
    IGetIsRequireDismissUseCaseType,
    IRegisterActionUseCaseType,
  ),
  ...of(
    AccountConfig,
    ISaveUserLanguageUseCaseType,
    IAccountCoordinatorServiceType,
    IAccountRepositoryType,
    IGetUserUseCaseType,
  ),
  ...of(MediaLibraryConfig, ICoordinatorServiceType, IGetPlayedMediaUseCaseType),
  ...of(MembershipConfig, IMembershipCoordinatorServiceType),
  ...of(PaymentConfig, IPaymentsServiceType, IGetPaymentUrlParamsUseCaseType),
  ...of(PreferencesConfig, IEnablePushNotificationsUseCaseType, IDisablePushNotificationsUseCaseType),
  ...of(
    BookConfig,
    ICheckoutUseCaseType,
    ICreateBookingTransactionUseCaseType,
    IBookingTransactionServiceType,
    IBookActionUseCaseType,
  ),
];
