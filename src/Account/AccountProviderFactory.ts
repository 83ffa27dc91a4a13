import { Application } from '#/Core/Frame/Application/Application';
import type { Provider } from '#/Core/Frame/Container/Provider';
import { AccountConfig } from './AccountConfig';
import { AccountConfigurationRepository } from './Data/AccountConfigurationRepository';
import { AccountEventsRepository } from './Data/AccountEventsRepository';
import { AccountPayloadRepository } from './Data/AccountPayloadRepository';
import { AccountRepository } from './Data/AccountRepository';
import {
  IAccountConfigurationRepositoryType,
  IAccountEventsRepositoryType,
  IAccountPayloadRepositoryType,
} from './Data/types';
import { DeleteAddressUseCase } from './Domain/Contacts/DeleteAddressUseCase';
import { DeletePhoneUseCase } from './Domain/Contacts/DeletePhoneUseCase';
import { GetContactsUseCase } from './Domain/Contacts/GetContactsUseCase';
import { SaveAddressUseCase } from './Domain/Contacts/SaveAddressUseCase';
import { SavePhoneUseCase } from './Domain/Contacts/SavePhoneUseCase';
import { SetDefaultAddressUseCase, SetDefaultPhoneUseCase } from './Domain/Contacts/setDefaultUseCases';
import { CoordinatorService } from './Domain/CoordinatorService';
import { DeleteUserUseCase } from './Domain/Deletion/DeleteUserUseCase';
import { GetDeleteChoiceItems } from './Domain/Deletion/GetDeleteChoiceItems';
import { UpdateDeleteChoiceItems } from './Domain/Deletion/UpdateDeleteChoiceItems';
import { ChangePasswordUseCase, SavePasswordUseCase } from './Domain/Password/changePasswordUseCases';
import { ValidatePasswordUseCase } from './Domain/Password/ValidatePasswordUseCase';
import {
  IChangePasswordUseCaseType,
  ICoordinatorServiceType,
  ICoordinatorType,
  IDeleteAddressUseCaseType,
  IDeletePhoneUseCaseType,
  IDeleteUserUseCaseType,
  IGetAccountSettingsUseCaseType,
  IGetDeleteChoiceItemsType,
  IGetEmbeddedUseCaseType,
  IGetHasMembershipUseCaseType,
  IImportAvatarUseCaseType,
  ISavePasswordUseCaseType,
  ISaveUserUseCaseType,
  ISetDefaultAddressUseCaseType,
  ISetDefaultPhoneUseCaseType,
  IUpdateDeleteChoiceItemsType,
  IUpdateLocalUserUseCaseType,
  IValidatePasswordUseCaseType,
} from './Domain/types';
import { GetAccountSettingsUseCase } from './Domain/User/GetAccountSettingsUseCase';
import { GetEmbeddedUseCase } from './Domain/User/GetEmbeddedUseCase';
import { GetHasMembershipUseCase } from './Domain/User/GetHasMembershipUseCase';
import { GetUserLanguageUseCase } from './Domain/User/GetUserLanguageUseCase';
import { GetUserUseCase } from './Domain/User/GetUserUseCase';
import { ImportAvatarUseCase } from './Domain/User/ImportAvatarUseCase';
import { SaveUserLanguageUseCase } from './Domain/User/SaveUserLanguageUseCase';
import { SaveUserUseCase } from './Domain/User/SaveUserUseCase';
import { UpdateLocalUserUseCase } from './Domain/User/UpdateLocalUserUseCase';
import { Coordinator } from './Presentation/Coordinator';
import {
  IAccountRepositoryType,
  ICanShowPaymentMethodsUseCaseType,
  IGetContactsUseCaseType,
  IGetUserLanguageUseCaseType,
  IGetUserUseCaseType,
  IRequireMembershipUseCaseType,
  ISaveAddressUseCaseType,
  ISavePhoneUseCaseType,
  ISaveUserLanguageUseCaseType,
  type AccountPayload,
} from './types';

/**
 * Fills the account's provider. What the payload leaves out stays without a binding, and the view models come with their
 * screens (`Presentation/screens.ts`).
 */
export const AccountProviderFactory = {
  create({ requireMembership, canShowPayments }: AccountPayload = {}): Provider {
    const provider = Application.createProvider(AccountConfig.provider);
    bindRepositories(provider);
    bindUseCases(provider);
    provider.bind(ICoordinatorType).with(() => Coordinator);
    provider.bind(ICoordinatorServiceType).with(() => CoordinatorService);
    provider.bind(IRequireMembershipUseCaseType).withProxy(requireMembership);
    provider.bind(ICanShowPaymentMethodsUseCaseType).withProxy(canShowPayments);
    provider.forceUseSyncResolve();
    return provider;
  },
};

function bindRepositories(provider: Provider): void {
  provider.bind(IAccountRepositoryType).with(() => AccountRepository);
  provider.bind(IAccountConfigurationRepositoryType).with(() => AccountConfigurationRepository);
  provider.bind(IAccountEventsRepositoryType).with(() => AccountEventsRepository);
  provider.bind(IAccountPayloadRepositoryType).with(() => AccountPayloadRepository);
}

function bindUseCases(provider: Provider): void {
  provider.bind(IGetUserUseCaseType).with(() => GetUserUseCase);
  provider.bind(ISaveUserUseCaseType).with(() => SaveUserUseCase);
  provider.bind(ISavePasswordUseCaseType).with(() => SavePasswordUseCase);
  provider.bind(IGetContactsUseCaseType).with(() => GetContactsUseCase);
  provider.bind(ISaveAddressUseCaseType).with(() => SaveAddressUseCase);
  provider.bind(ISavePhoneUseCaseType).with(() => SavePhoneUseCase);
  provider.bind(IDeleteAddressUseCaseType).with(() => DeleteAddressUseCase);
  provider.bind(IDeletePhoneUseCaseType).with(() => DeletePhoneUseCase);
  provider.bind(IDeleteUserUseCaseType).with(() => DeleteUserUseCase);
  provider.bind(IGetDeleteChoiceItemsType).with(() => GetDeleteChoiceItems);
  provider.bind(IUpdateDeleteChoiceItemsType).with(() => UpdateDeleteChoiceItems);
  provider.bind(ISetDefaultAddressUseCaseType).with(() => SetDefaultAddressUseCase);
  provider.bind(ISetDefaultPhoneUseCaseType).with(() => SetDefaultPhoneUseCase);
  provider.bind(IChangePasswordUseCaseType).with(() => ChangePasswordUseCase);
  provider.bind(IGetEmbeddedUseCaseType).with(() => GetEmbeddedUseCase);
  provider.bind(IGetHasMembershipUseCaseType).with(() => GetHasMembershipUseCase);
  provider.bind(IValidatePasswordUseCaseType).with(() => ValidatePasswordUseCase);
  provider.bind(IImportAvatarUseCaseType).with(() => ImportAvatarUseCase);
  provider.bind(IUpdateLocalUserUseCaseType).with(() => UpdateLocalUserUseCase);
  provider.bind(IGetAccountSettingsUseCaseType).with(() => GetAccountSettingsUseCase);
  provider.bind(IGetUserLanguageUseCaseType).with(() => GetUserLanguageUseCase);
  provider.bind(ISaveUserLanguageUseCaseType).with(() => SaveUserLanguageUseCase);
}
