import type { ConfigurationTree, IConfigurationRepository } from '../Contracts/configuration';
import type { IDebugRepository } from '../Contracts/debug';
import type { IImagesRepository } from '../Contracts/images';
import type { ILocalizationRepository } from '../Contracts/localization';
import type { IPayloadRepository } from '../Contracts/payload';
import type { APIError } from '../Contracts/server';
import type { IProfileRepository } from '../Contracts/session';
import { deepMerge } from '../Helpers/deepMerge';
import type { Handle } from '../Observables/ownership';
import { CoreConstants } from '../State/CoreConstants';
import { noLongerThan } from '../Timing/noLongerThan';

/** A remembered configuration holds only for the server that has sent it. */
const SERVER_SETTINGS = ['api_url', 'application_token', 'api_version', 'namespace'];

/** In seconds: a picture or font that never comes would hold the first start up for ever. */
export const FILES_LIMIT = 15;

/** Decides which configuration the application starts with, and whether that waits for the server. */
export class ConfigurationStart {
  private defaults: Handle | undefined;

  constructor(
    private readonly configuration: IConfigurationRepository,
    private readonly localization: ILocalizationRepository,
    private readonly images: IImagesRepository,
    private readonly profiles: IProfileRepository,
    private readonly payloads: IPayloadRepository,
    private readonly debug: IDebugRepository,
  ) {}

  /** Completes when there is something to show. Never fails: what is in force then stays. */
  async load(onConfigured: () => void = () => {}): Promise<void> {
    if (this.configuration.isLoadedConfiguration.value) return onConfigured();
    this.defaults?.unsubscribe();
    if (this.payloads.getDisableFetchConfiguration()) {
      this.followDefaults();
      return onConfigured();
    }
    const remembered = this.configuration.getCachedConfiguration();
    if (remembered && this.isOfThisServer(remembered)) {
      this.configuration.setConfiguration(remembered);
      void this.ask();
      onConfigured();
    } else {
      await this.ask(onConfigured);
    }
  }

  /** The host is the one who configures the application. */
  private followDefaults(): void {
    this.defaults = this.configuration.getDefaultConfiguration().observe(this, (defaults) => {
      this.configuration.setConfiguration(this.configuration.convert(deepMerge(defaults), true));
      this.chooseLanguage();
      this.downloadImages().catch((error: unknown) => {
        this.debug.send({ type: 'download_images_error', data: { error } });
      });
    });
  }

  private isOfThisServer(remembered: ConfigurationTree): boolean {
    const wanted = this.configuration.getDefaultConfiguration().value?.application?.settings;
    const settings = remembered.application?.settings;
    return SERVER_SETTINGS.every((name) => wanted?.[name] === settings?.[name]);
  }

  private async ask(onConfigured?: () => void): Promise<void> {
    try {
      await this.loadConfiguration();
      this.chooseLanguage();
      onConfigured?.();
      await this.downloadImages();
    } catch {
      // What is in force stays.
    }
  }

  private async loadConfiguration(): Promise<void> {
    const profile = this.profiles.getProfile();
    const asked = profile.value;
    try {
      await this.configuration.loadConfiguration();
    } catch (error) {
      if ((error as APIError).code !== CoreConstants.errors.invalid_profile || !asked) throw error;
      // The business has given up this region. The customer may have chosen another one meanwhile.
      if (profile.value === asked) this.profiles.resetProfile();
      // Without another load the application would go on with nothing but its defaults, or with the looks of the old
      // region.
      await this.configuration.loadConfiguration();
    }
  }

  private async downloadImages(): Promise<void> {
    await noLongerThan(FILES_LIMIT, this.images.downloadImages(this.configuration.getImages(), { preload: true }));
  }

  /** The business's first choice, for a customer who has made none. */
  private chooseLanguage(): void {
    if (this.localization.getLanguage().value) return;
    const chosen = this.localization.getLanguages().value.find(({ selected }) => selected);
    if (chosen) this.localization.setLanguage(chosen.code);
  }
}
