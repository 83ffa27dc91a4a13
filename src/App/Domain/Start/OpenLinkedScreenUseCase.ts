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

  async execute({ shared, screen, elementId }: IncomingAddress): Promise<void> {
    const named =
      shared && 'mediaId' in shared ? { screen: 'media', elementId: shared.mediaId } : { screen, elementId };
    if (!named.screen || SIGN_SCREENS.includes(named.screen)) return;
    // Before that nobody knows the routes of classes and collections.
    await this.coordinator.whenAppIsShowed();
    try {
      await this.linkService.openNamed(named);
    } catch (error) {
      // Such as a link to the sign-up, for a customer who has an account.
      if (error instanceof ScreenNotFoundError) return;
      await this.coreCoordinatorService.showError({ description: (error as Error).message }).catch(reportError);
    }
  }
}
