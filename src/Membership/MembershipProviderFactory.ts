import { Application } from '#/Core/Frame/Application/Application';
import { bindLate } from '#/Core/Frame/Container/bindLate';
import type { Provider } from '#/Core/Frame/Container/Provider';
import { MembershipEventsRepository } from './Data/MembershipEventsRepository';
import { IMembershipEventsRepositoryType } from './Data/types';
import { CoordinatorService } from './Domain/CoordinatorService';
import {
  ICoordinatorServiceType,
  ICoordinatorType,
  IGetCancelMembershipChoiceItemsUseCaseType,
  IGetMembershipDetailsUseCaseType,
  IPrepareInviteUseCaseType,
  IPrepareOfferUseCaseType,
} from './Domain/types';
import { MembershipConfig } from './MembershipConfig';
import { Coordinator } from './Presentation/Coordinator';
import { lateScreens } from './Presentation/lateScreens';
import {
  IAuthorizeUseCaseType,
  ICreateBookingTransactionUseCaseType,
  IGetUserUseCaseType,
  IWaitForCheckoutUseCaseType,
  type MembershipPayload,
} from './types';

/**
 * Fills the membership's provider with what every start of the application asks. All else comes with the first screen
 * (`Presentation/screens.ts`). What the payload leaves out stays without a binding.
 */
export const MembershipProviderFactory = {
  create(payload: Partial<MembershipPayload> = {}): Provider {
    const { authorize, getUser, createBookingTransaction, waitForCheckout } = payload;
    const provider = Application.createProvider(MembershipConfig.provider);
    provider.bind(ICoordinatorType).with(() => Coordinator);
    provider.bind(ICoordinatorServiceType).with(() => CoordinatorService);
    provider.bind(IMembershipEventsRepositoryType).with(() => MembershipEventsRepository);
    const load = () => lateScreens.load();
    bindLate(provider, IPrepareOfferUseCaseType, 'execute', load);
    bindLate(provider, IPrepareInviteUseCaseType, 'execute', load);
    bindLate(provider, IGetMembershipDetailsUseCaseType, 'execute', load);
    bindLate(provider, IGetCancelMembershipChoiceItemsUseCaseType, 'execute', load);
    provider.bind(IAuthorizeUseCaseType).withProxy(authorize);
    provider.bind(IGetUserUseCaseType).withProxy(getUser);
    provider.bind(ICreateBookingTransactionUseCaseType).withProxy(createBookingTransaction);
    provider.bind(IWaitForCheckoutUseCaseType).withProxy(waitForCheckout);
    provider.forceUseSyncResolve();
    return provider;
  },
};
