import { injectable } from '#/Core/Frame/Container/injectable';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { ScreenNotFoundError } from '../Routing/ScreenNotFoundError';
import { ILinkServiceType, type ILinkService } from '../Routing/types';
import { ICoordinatorType, type ICoordinator } from '../types';
import type { IncomingAddress, IOpenLinkedScreenUseCase } from './types';

/** The start itself leads to the sign-in where that is wanted, and nobody means to leave by opening the application. */
const SIGN_SCREENS = ['login', 'logout'];

@injectable({ dependencies: [ICoordinatorType, ILinkServiceType, ICoreCoordinatorServiceType] })
export class OpenLinkedScreenUseCase implements IOpenLinkedScreenUseCase {
  constructor(
    private readonly coordinator: ICoordinator,
    private readonly linkService: ILinkService,
    private readonly coreCoordinatorService: ICoreCoordinatorService,
  ) {}

  async execute({ shared, screen, elementId, signIn, error }: IncomingAddress): Promise<void> {
    const named =
      shared && 'mediaId' in shared ? { screen: 'media', elementId: shared.mediaId } : { screen, elementId };
    // A link that signs in has told by itself how that went.
    if (error && !signIn) return this.tell(error);
    if (!named.screen || SIGN_SCREENS.includes(named.screen)) return;
    // Before the menus are open, nobody knows the routes of classes and collections.
    await this.coordinator.whenAppIsShowed();
    try {
      await this.linkService.openNamed(named);
    } catch (failure) {
      // A link may lead nowhere, such as one to the sign-up for a customer who has an account.
      if (!(failure instanceof ScreenNotFoundError)) await this.tell(failure as Error);
    }
  }

  private async tell({ message }: Error): Promise<void> {
    await this.coreCoordinatorService.showError({ description: message }).catch(reportError);
  }
}
