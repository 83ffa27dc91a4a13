import { Application } from '#/Core/Frame/Application/Application';
import type { ModuleOptions } from '#/Core/Frame/Application/types';
import { BookAction, BookConfig } from './BookConfig';
import { BookProviderFactory } from './BookProviderFactory';
import { addBookExternalNavigationScreens } from './Presentation/BookScreens';
import { BookComponent } from './Presentation/hostViews';
import { setMediaPlayer } from './Presentation/MediaPlayerSlot';
import { setPaymentMethods } from './Presentation/PaymentMethodsSlot';
import type { BookPayload } from './types';

export const BookModuleComponentFactory = {
  version: '1.11.5',

  /** Registers the module, whose provider is built when one of its classes is first needed. */
  create(options: ModuleOptions<Partial<BookPayload>> = {}): typeof BookComponent {
    const { payload } = options;
    if (payload?.PaymentMethodsComponent) setPaymentMethods(payload.PaymentMethodsComponent);
    if (payload?.MediaPlayer) setMediaPlayer(payload.MediaPlayer);
    addBookExternalNavigationScreens(payload?.screens);
    Application.update(BookConfig.moduleName, options);
    const factory = () => BookProviderFactory.create(payload);
    Application.providers.setProvider(BookConfig.provider, { factory, actions: [BookAction] });
    return BookComponent;
  },
};
