/*
 * Reads booking settings from the configuration, on top of what AppointmentOptions offers: the
 * address of the cancel policy and the banners for a position in the booking. Both methods look at
 * the current configuration at each call, so a change counts from the next call on.
 */
import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { ILocalizationRepositoryType, type ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import { createDate } from '#/Core/Frame/Dates/createDate';
import type { BookingPosition } from '../types';
import { AppointmentOptions } from './Appointment/AppointmentOptions';
import type { BookingBanner, IBookConfigurationRepository } from './types';

@injectable({ type: 'singleton', dependencies: [IConfigurationRepositoryType, ILocalizationRepositoryType] })
export class BookConfigurationRepository extends AppointmentOptions implements IBookConfigurationRepository {
  constructor(
    private readonly repository: IConfigurationRepository,
    localization: ILocalizationRepository,
  ) {
    super(repository, localization);
  }

  getCancelPolicyUrl(): string | undefined {
    return this.repository.configuration.value.cancel_policy_url;
  }

  getBookingProcessBanners(position: BookingPosition): BookingBanner[] {
    const { profile_layout_config } = this.repository.configuration.value;
    // An empty text stops here too; JSON.parse would throw on it and cause a warning.
    if (!profile_layout_config) return [];
    try {
      const { banners_configuration = [] } = JSON.parse(profile_layout_config);
      // isPublished comes last, so a broken condition does harm only on a visible banner for this
      // position.
      return (banners_configuration as BookingBanner[]).filter(
        (banner) => banner.visible && banner.show_on?.position?.includes(position) && isPublished(banner),
      );
    } catch (error) {
      console.warn('The banners of the booking can not be read', error);
      return [];
    }
  }
}

/** From the beginning of the first day up to that of the last, where the customer is. */
function isPublished({ publishing_condition: { from_date, to_date } }: BookingBanner): boolean {
  const [now, from, to] = [new Date(), readDay(from_date), readDay(to_date)].map((date) => date.getUnix());
  // Comparisons with NaN are false, so a day that gives no number hides its banner without an
  // error.
  return from! <= now! && now! <= to!;
}

const readDay = (day: string): Date => createDate(day, { format: 'YYYY-MM-DD' });
