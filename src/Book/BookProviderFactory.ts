import { Application } from '#/Core/Frame/Application/Application';
import { bindLate } from '#/Core/Frame/Container/bindLate';
import type { Provider } from '#/Core/Frame/Container/Provider';
import { BookAction, BookConfig } from './BookConfig';
import { lateScreens } from './Presentation/lateScreens';
import {
  IBookActionUseCaseType,
  IBookingTransactionServiceType,
  ICheckoutUseCaseType,
  ICreateBookingTransactionUseCaseType,
  type BookPayload,
} from './types';

/**
 * Fills the booking's provider with what other modules ask of it. All else comes with the first booking, in the script of
 * its views (`Presentation/screens.ts`), and replaces what stands here. What the payload leaves out stays without a binding.
 */
export const BookProviderFactory = {
  create(_payload: Partial<BookPayload> = {}): Provider {
    const provider = Application.createProvider(BookConfig.provider);
    const load = () => lateScreens.load();
    bindLate(provider, IBookingTransactionServiceType, 'process', load);
    bindLate(provider, ICreateBookingTransactionUseCaseType, 'execute', load);
    bindLate(provider, ICheckoutUseCaseType, 'execute', load);
    bindLate(provider, IBookActionUseCaseType, 'execute', load);
    provider.bind(IBookActionUseCaseType).withAction(BookAction);
    provider.forceUseSyncResolve();
    return provider;
  },
};
