/*
 * Answers the shell's questions from the configuration tree, with a fallback where the tree is
 * silent, and keeps a few counts and marks in the device's storage. Values reach callers by two
 * ways: the constructor observes the configuration and republishes parts of it through observables
 * that live as long as the repository, while the other getters read the current tree at the moment
 * of the call. The stored counts are compared with limits from that same tree, so a new
 * configuration can change an answer without a write. A count is raised by a read followed by a
 * write, so calls that raise the same one must be awaited one after another.
 */
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IConfigurationRepositoryType,
  type ConfigurationTree,
  type IConfigurationRepository,
} from '#/Core/Frame/Contracts/configuration';
import { IImagesRepositoryType, type IImagesRepository, type ImageSource } from '#/Core/Frame/Contracts/images';
import { IStorageDataSourceType, type IStorageDataSource } from '#/Core/Frame/Contracts/storage';
import { isRecord } from '#/Core/Frame/Helpers/isRecord';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { PlayedMedia } from '#/MediaLibrary/types';
import { MAKER_URL } from '#/Platform/Device/environment';
import { network } from '#/Platform/Device/network';
import type {
  AppAssets,
  AutomatedInfo,
  DatetimeFormatting,
  IAppConfigurationRepository,
  Id,
  ImagePreloadParams,
  IntroVideo,
  LinkTexts,
} from './types';

/**
 * Defaults that getLinkLocalization lays the configured texts over. The mark [$email] leaves this
 * class as it stands, so whoever shows the text has to fill it in.
 */
const linkTexts: LinkTexts = {
  sign_in_title: 'Sign in',
  sign_in_description: 'Do you want to sign in as [$email]? Go on only if this account is yours.',
  sign_out_title: 'Sign out',
  sign_out_description: 'Do you want to sign out?',
  invitation_title: 'Sign up',
  invitation_description: 'This invitation is for new customers. Do you want to sign out and sign up with it?',
  deny: 'No',
  accept: 'Yes',
  signed_in: 'You are signed in as [$email].',
};

/** A limit of 0 shows the thing never. What is no limit at all counts as one time. */
const readLimit = (value: unknown): number => (typeof value === 'number' && value > -1 ? value : 1);

/** What the business's configuration says to the shell, and what the shell counts on this device. */
@injectable({
  type: 'singleton',
  dependencies: [IStorageDataSourceType, IConfigurationRepositoryType, IImagesRepositoryType],
})
export class AppConfigurationRepository implements IAppConfigurationRepository {
  /**
   * These strings name data already lying on devices. Changing one makes the old value
   * unreachable: counts begin at 0 again and the permission step is open again. The app count is
   * stored as a bare number, the intro and membership counts as a record with times.
   */
  static readonly app_open_count = 'app_open_count';
  static readonly isIntroPlayedKey = 'intro_is_played';
  static readonly isMembershipShowedKey = 'membership_is_showed';
  static readonly isPermissionsCheckedKey = 'permissions_is_checked';
  static readonly playedMediaKey = 'played_media_key';

  /**
   * The same observable the configuration repository holds, not a copy, so its subscribers get
   * later trees too.
   */
  readonly configuration: Observable<ConfigurationTree>;
  /**
   * Replaced as a whole with every tree, so pictures and videos of a former configuration do not
   * linger.
   */
  readonly assets = new Observable<AppAssets>({});
  private readonly isRequiredLogin = new Observable(false);
  private readonly defaultDatetimeFormatting = new Observable<DatetimeFormatting | null>(null);
  // A configuration that does not name one of these leaves it as it was.
  private readonly preloadTimeout = new Observable(15);
  private readonly preloadSectionsCount = new Observable(3);
  private readonly preloadItemsPerSectionCount = new Observable(2);
  private readonly preloadBackgoundItemsCount = new Observable(3);

  constructor(
    private readonly storage: IStorageDataSource,
    configuration: IConfigurationRepository,
    private readonly images: IImagesRepository,
  ) {
    this.configuration = configuration.configuration;
    // Runs for trees without an application as well. The empty objects then clear the assets, set
    // the login to false and the date formatting to null, while the preload counts stay as they
    // were.
    this.configuration.observe(this, ({ application }) => {
      this.assets.next(application?.assets ?? {});
      this.publishSettings(application?.settings ?? {});
    });
  }

  /**
   * Read anew on each call. If the limit drops from 3 to 1 while 2 showings are stored, the next
   * check already finds 2 >= 1 and the intro stays away.
   */
  get maxIntroOpenTimes(): number {
    return readLimit(this.settings.max_intro_open_times);
  }

  get maxMembershipOpenTimes(): number {
    return readLimit(this.settings.max_membership_open_times);
  }

  async getConfiguration(): Promise<Observable<ConfigurationTree>> {
    return this.configuration;
  }

  getIsLoginRequired(): Observable<boolean> {
    return this.isRequiredLogin;
  }

  /**
   * A snapshot of four numbers: an object handed out earlier does not follow later configurations.
   */
  getImagePreloadParams(): ImagePreloadParams {
    return {
      timeout: this.preloadTimeout.value,
      sections: this.preloadSectionsCount.value,
      itemsPerSection: this.preloadItemsPerSectionCount.value,
      itemsOnBackground: this.preloadBackgoundItemsCount.value,
    };
  }

  async preloadDefaultImages(): Promise<ImageSource[]> {
    // Without this picture an empty list is still passed on, so the caller gets a promise either
    // way.
    const { more_url: more } = this.assets.value.images ?? {};
    return this.images.downloadImages(more ? [more] : [], { preload: true });
  }

  getOfflineAlertLocalization(): { title: string; description: string } {
    const { title, description } = this.getTexts('offline_alert');
    // An empty text counts as missing here and gives way to the default.
    return {
      title: title || 'Offline',
      description: description || 'You are currently in offline mode. You can still enjoy your downloads.',
    };
  }

  getLinkLocalization(): LinkTexts {
    // Merged key by key, so a configuration may replace a single text. Unlike the texts that use
    // ||, an empty string given here does replace the default.
    return { ...linkTexts, ...this.getTexts('link') };
  }

  getAutomatedInfo(): AutomatedInfo {
    const { automated_by: text, automated_brand } = this.configuration.value.application?.texts ?? {};
    const brand = automated_brand || 'Halvern';
    return {
      copyright: `© ${new Date().getFullYear()} ${brand}`,
      link: this.settings.automated_by_site_url || MAKER_URL,
      logo: this.assets.value.images?.automated_by_logo_url ?? '',
      text: text || 'Automated by',
      brand,
    };
  }

  getPrivacyPolicy(): Promise<string> {
    return this.getPage('privacy_policy_url', 'No privacy policy url!');
  }

  getLicenseAgreement(): Promise<string> {
    return this.getPage('terms_and_conditions_url', 'No license agreement url!');
  }

  getOnboardingServiceId(): Id | undefined {
    return this.configuration.value.onboarding_service_id;
  }

  getDefaultDatetimeFormatting(): Observable<DatetimeFormatting | null> {
    return this.defaultDatetimeFormatting;
  }

  getLanguageTitle(): string {
    // The shell's own component text goes first, then the customer's general text, then the
    // constant. An empty string falls through to the next.
    return this.getTexts('languages').title || this.generalTexts.language || 'Language';
  }

  getSuccessText(): string {
    const text = this.generalTexts.success || 'Success';
    // Only the first letter of the whole text stays large: 'WELL DONE' becomes 'Well done'.
    return text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();
  }

  getFavicon(): string | undefined {
    return this.configuration.value.meta_properties?.favicon_url;
  }

  hasMembershipConfiguration(): boolean {
    // An empty membership object also counts as a configuration.
    return Boolean(this.configuration.value.membership);
  }

  /** Without an address the screen would have nothing to play, and no way on. */
  hasIntro(): boolean {
    return Boolean(this.getIntroVideoURL()?.url);
  }

  getIntroVideoURL(): IntroVideo | undefined {
    return this.assets.value.videos?.get_started;
  }

  /**
   * Resolves to the configured entry without fetching anything. It asks only for the entry,
   * whereas hasIntro also asks for its address, so check hasIntro before opening the screen.
   */
  async downloadIntroVideo(): Promise<IntroVideo> {
    const video = this.getIntroVideoURL();
    if (!video) throw new Error('No intro video!');
    return video;
  }

  async getIsPlayedIntro(): Promise<boolean> {
    // Played means that the limit is reached. With a limit of 1, a stored 0 gives false and a
    // stored 1 gives true; with a limit of 0 even a new device gets true.
    return (await this.getTimes(AppConfigurationRepository.isIntroPlayedKey)) >= this.maxIntroOpenTimes;
  }

  /**
   * Call it once per showing, since every call adds one. It resolves to the new total.
   */
  setIsPlayedIntro(): Promise<number> {
    return this.increaseTimes(AppConfigurationRepository.isIntroPlayedKey);
  }

  async getIsShowedMembership(): Promise<boolean> {
    return (await this.getTimes(AppConfigurationRepository.isMembershipShowedKey)) >= this.maxMembershipOpenTimes;
  }

  setIsShowedMembership(): Promise<number> {
    return this.increaseTimes(AppConfigurationRepository.isMembershipShowedKey);
  }

  async getIsCheckedPermissions(): Promise<boolean> {
    return Boolean(await this.storage.get(AppConfigurationRepository.isPermissionsCheckedKey));
  }

  async setIsCheckedPermissions(): Promise<boolean> {
    await this.storage.set(AppConfigurationRepository.isPermissionsCheckedKey, true);
    // Like clearIsCheckedPermissions, it answers with the state now in force, so the caller need
    // not read it back.
    return true;
  }

  async clearIsCheckedPermissions(): Promise<boolean> {
    // The key is removed, which getIsCheckedPermissions reads as not checked.
    await this.storage.remove(AppConfigurationRepository.isPermissionsCheckedKey);
    return false;
  }

  async increaseAppOpenCount(): Promise<boolean> {
    // Meant for one call per start. The first call stores 1 and answers true, the second stores 2
    // and answers false.
    await this.storage.set(AppConfigurationRepository.app_open_count, (await this.getAppOpenCount()) + 1);
    return this.getIsFirstTimeLoad();
  }

  async getIsFirstTimeLoad(): Promise<boolean> {
    // Both 0 and 1 count as the first start, so the answer is the same before and after
    // increaseAppOpenCount has run on it.
    return (await this.getAppOpenCount()) < 2;
  }

  getPlayedMedia(): Promise<PlayedMedia | null> {
    return this.storage.get(AppConfigurationRepository.playedMediaKey);
  }

  async setPlayedMedia(media: PlayedMedia): Promise<void> {
    // There is one key, so a new entry replaces the one before.
    await this.storage.set(AppConfigurationRepository.playedMediaKey, media);
  }

  async clearPlayedMedia(): Promise<void> {
    await this.storage.remove(AppConfigurationRepository.playedMediaKey);
  }

  private get settings(): Record<string, any> {
    return this.configuration.value.application?.settings ?? {};
  }

  private get generalTexts(): Record<string, string> {
    return this.configuration.value.customer?.texts?.general ?? {};
  }

  private getTexts(component: string): Record<string, any> {
    // The empty object lets callers take texts out of a component that is not configured.
    return this.configuration.value.application?.components?.[component] ?? {};
  }

  private publishSettings(settings: Record<string, any>): void {
    this.isRequiredLogin.next(Boolean(settings.require_login));
    this.defaultDatetimeFormatting.next(settings.datetime_formatting ?? null);
    // Pairs a setting with the observable it feeds; a further count needs a pair here and a field
    // with its default.
    const counts: Array<[unknown, Observable<number>]> = [
      [settings.preload_images_timeout, this.preloadTimeout],
      [settings.preload_sections_count, this.preloadSectionsCount],
      [settings.preload_items_per_section_count, this.preloadItemsPerSectionCount],
      [settings.preload_background_items_count, this.preloadBackgoundItemsCount],
    ];
    // The type is tested, not the truth of the value, so that 0 gets through. Undefined, null and
    // strings such as '20' leave the former number in place.
    for (const [value, count] of counts) if (typeof value === 'number') count.next(value);
  }

  /** The pages stand on the web: without a connection there would be nothing to see. */
  private async getPage(address: 'privacy_policy_url' | 'terms_and_conditions_url', refusal: string): Promise<string> {
    // Comes before the network is asked, so a missing address is reported the same way online and
    // offline.
    if (!this.configuration.value[address]) throw new Error(refusal);
    const { connected } = await network.get();
    if (!connected) throw new Error('Network error!');
    // The configuration may have changed while the network was asked.
    return this.configuration.value[address] ?? '';
  }

  private async getAppOpenCount(): Promise<number> {
    // A missing count becomes 0, and so does one that is no number, because Number gives NaN and
    // || turns that into 0.
    return Number(await this.storage.get(AppConfigurationRepository.app_open_count)) || 0;
  }

  private async getTimes(key: string): Promise<number> {
    const stored = await this.storage.get<unknown>(key);
    // Anything but a record with a usable times reads as 0: a bare 7 gives 0, { times: '2' } gives
    // 2, and {} gives 0 by way of NaN.
    return (isRecord(stored) && Number(stored.times)) || 0;
  }

  private async increaseTimes(key: string): Promise<number> {
    const times = (await this.getTimes(key)) + 1;
    // Awaited before the total is returned, so a failed write rejects instead of reporting a count
    // that was not kept.
    await this.storage.set(key, { times });
    return times;
  }
}
