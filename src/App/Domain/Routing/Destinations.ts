import { injectable } from '#/Core/Frame/Container/injectable';
import {
  ICoordinatorServiceType as IMediaLibraryCoordinatorServiceType,
  type ICoordinatorService as IMediaLibraryCoordinatorService,
} from '#/MediaLibrary/types';
import { IMembershipCoordinatorServiceType, type IMembershipCoordinatorService } from '#/Membership/types';
import { IPrepareClassEventUseCaseType, type IPrepareClassEventUseCase } from '../ClassEvents/types';
import {
  INavigateToLicenseAgreementsUseCaseType,
  INavigateToPrivacyPolicyUseCaseType,
  type INavigateToLegalPageUseCase,
} from '../ForModules/types';
import { ICoordinatorType, type ICoordinator } from '../types';
import {
  IOpenAccountUseCaseType,
  IOpenBookingUseCaseType,
  IOpenSignInUseCaseType,
  ISignOutUseCaseType,
  type Destination,
  type IDestinations,
  type IOpenAccountUseCase,
  type IOpenBookingUseCase,
  type IOpenSignInUseCase,
  type ISignOutUseCase,
} from './types';

@injectable({
  dependencies: [
    ICoordinatorType,
    INavigateToLicenseAgreementsUseCaseType,
    INavigateToPrivacyPolicyUseCaseType,
    IMediaLibraryCoordinatorServiceType,
    IMembershipCoordinatorServiceType,
    IOpenAccountUseCaseType,
    IOpenBookingUseCaseType,
    IOpenSignInUseCaseType,
    ISignOutUseCaseType,
    IPrepareClassEventUseCaseType,
  ],
})
export class Destinations implements IDestinations {
  private readonly table = new Map<string | undefined, Destination>([
    ['credits', { open: () => this.membership.navigateToCredits() }],
    ['invite_and_earn', { open: () => this.membership.navigateToInviteAndEarn() }],
    ['membership', { open: () => this.membership.navigateToMembership() }],
    ['regions', { open: () => this.coordinator.navigateToRegions() }],
    ['build_information', { open: () => this.coordinator.navigateToBuildInformation() }],
    ['terms_and_conditions', { open: () => this.openLicenseAgreement.execute() }],
    ['privacy_policy', { open: () => this.openPrivacyPolicy.execute() }],
    ['downloads', { open: (option) => this.mediaLibrary.navigateToDownloads(option?.position === 'primary') }],
    ['media', { openElement: (id) => this.mediaLibrary.navigateToMediaPlayer(id) }],
    ['collection', { openElement: (id) => this.mediaLibrary.navigateToCollection(id) }],
    ['account_details', { open: (option) => this.openAccount.execute(option?.title) }],
    ['login', { open: () => this.openSignIn.execute() }],
    ['logout', { open: () => this.signOut.execute() }],
    ['book', { open: () => this.openBooking.execute(), openElement: (id) => this.openBooking.execute(id) }],
    [
      'event',
      {
        loadElement: (id) => Promise.all([this.prepareClassEvent.execute(id, true), this.coordinator.loadScreens()]),
        openElement: (id) => this.coordinator.navigateToClassEventDetails(id),
      },
    ],
  ]);

  constructor(
    private readonly coordinator: ICoordinator,
    private readonly openLicenseAgreement: INavigateToLegalPageUseCase,
    private readonly openPrivacyPolicy: INavigateToLegalPageUseCase,
    private readonly mediaLibrary: IMediaLibraryCoordinatorService,
    private readonly membership: IMembershipCoordinatorService,
    private readonly openAccount: IOpenAccountUseCase,
    private readonly openBooking: IOpenBookingUseCase,
    private readonly openSignIn: IOpenSignInUseCase,
    private readonly signOut: ISignOutUseCase,
    private readonly prepareClassEvent: IPrepareClassEventUseCase,
  ) {}

  find(name: string | undefined): Destination {
    return this.table.get(name) ?? {};
  }
}
