import { IAuthCoordinatorServiceType, type AuthUrlParams, type IAuthCoordinatorService } from '#/Auth/types';
import { ServerError, toFailure } from '#/Core/Data/Server/failures';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IApplicationRepositoryType,
  type IApplicationRepository,
  type ResolvedShareLink,
} from '#/Core/Frame/Contracts/application';
import { isReturnAddress } from '#/Core/Frame/Helpers/isReturnAddress';
import {
  ICoordinatorServiceType as IMediaLibraryCoordinatorServiceType,
  type ICoordinatorService as IMediaLibraryCoordinatorService,
} from '#/MediaLibrary/types';
import { IMembershipCoordinatorServiceType, type IMembershipCoordinatorService } from '#/Membership/types';
import { nowhere } from './nowhere';
import type { IncomingAddress, IReadAddressUseCase } from './types';

@injectable({
  dependencies: [
    IApplicationRepositoryType,
    IAuthCoordinatorServiceType,
    IMediaLibraryCoordinatorServiceType,
    IMembershipCoordinatorServiceType,
  ],
})
export class ReadAddressUseCase implements IReadAddressUseCase {
  constructor(
    private readonly application: IApplicationRepository,
    private readonly auth: IAuthCoordinatorService,
    private readonly mediaLibrary: IMediaLibraryCoordinatorService,
    private readonly membership: IMembershipCoordinatorService,
  ) {}

  async execute(address: string | null | undefined): Promise<IncomingAddress> {
    // Other schemes are those of sign-ins and payments that come back to the application.
    if (!address || !/^https?:/i.test(address) || isReturnAddress(address)) return nowhere;
    try {
      const resolved = await this.application.resolveShareLink(address);
      const { url } = resolved;
      const link = readQuery(url.split('?')[1]).get('link') || url;
      const query = readQuery(getQuery(link));
      return {
        url,
        link,
        shared: this.getShared(resolved),
        screen: query.get('qv_screen') || undefined,
        elementId: query.get('qv_element_id') || undefined,
        signIn: await this.getSignIn(address, url, link),
      };
    } catch (error) {
      // The platforms' own texts for a failed request tell customers nothing.
      const reason = new ServerError(toFailure(error));
      return { ...nowhere, signIn: await this.getSignIn(address), error: reason };
    }
  }

  private getShared({ screen, params: { id, code } }: ResolvedShareLink): IncomingAddress['shared'] {
    if (id && screen === this.mediaLibrary.getShareLink()) return { mediaId: id };
    if (code && screen === this.membership.getReferralLink()) return { referralCode: code };
    return undefined;
  }

  /** What signs a guest in, from the first address that has something of the kind. */
  private async getSignIn(...addresses: string[]): Promise<AuthUrlParams | undefined> {
    for (const address of addresses) {
      const signIn = await this.auth.getAuthUrlParams(address);
      if (signIn) return signIn;
    }
    return undefined;
  }
}

/** The whole query, also when it holds an address with a query of its own. */
const getQuery = (address: string): string => (address.includes('?') ? address.slice(address.indexOf('?') + 1) : '');

/** A "+" stays one, as it belongs to an e-mail address or a token more often than it stands for a blank. */
const readQuery = (query = ''): URLSearchParams => new URLSearchParams(query.replaceAll('+', '%2B'));
