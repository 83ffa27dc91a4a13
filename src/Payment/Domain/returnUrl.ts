import { device } from '#/Platform/Device/device';
import { PaymentConfig } from '../PaymentConfig';

/** Where a provider's page returns to, unless the host has an address of its own for it. */
export const getDefaultReturnUrl = (): string =>
  `${device.applicationId}://${PaymentConfig.config.stripe_redirect_key}`;

/**
 * Whether a provider's page returns with this address, also with what it has added. Phones may write the scheme in
 * small letters.
 */
export const isReturnUrl = (address: string): boolean =>
  address.toLowerCase().split(/\/?[?#]/)[0] === getDefaultReturnUrl().toLowerCase();
