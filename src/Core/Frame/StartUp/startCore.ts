import { API_URL, APPLICATION_TOKEN } from '../../../Platform/environment';
import { Application } from '../Application/Application';
import { fromCore } from '../Application/fromCore';
import type { InitParams, Typeface } from '../Contracts/application';
import type { ConfigurationTree } from '../Contracts/configuration';
import { IInitApplicationUseCaseType } from '../Contracts/startUp';
import { CoreConfig } from '../State/CoreConfig';
import { StateMap } from '../State/StateMap';

/** What this build knows by itself. The business's answer is laid over it. */
export const builtInConfiguration: ConfigurationTree = {
  brand_name: 'Lumet',
  application: {
    settings: { api_url: API_URL, application_token: APPLICATION_TOKEN, api_version: 'v2.3', namespace: 'client' },
    theme: { fonts: { primary: 'Montserrat' } },
  },
};

const getBrandFont = (): Typeface => ({
  name: 'montserrat',
  light: require('../../../../assets/fonts/Montserrat/Montserrat-Light.otf'),
  regular: require('../../../../assets/fonts/Montserrat/Montserrat-Regular.otf'),
  medium: require('../../../../assets/fonts/Montserrat/Montserrat-Medium.otf'),
  semibold: require('../../../../assets/fonts/Montserrat/Montserrat-SemiBold.otf'),
  bold: require('../../../../assets/fonts/Montserrat/Montserrat-Bold.otf'),
});

/** Starts the core with the brand's looks, against the server that this build was made for. */
export function startCore(params?: InitParams): Promise<boolean> {
  // Views need not start it: it would then lack the brand's fonts.
  const payload = { disable_auto_init: true };
  Application.update(CoreConfig.moduleName, { state: { [StateMap.configuration]: builtInConfiguration }, payload });
  return fromCore(IInitApplicationUseCaseType).execute({ fonts: [getBrandFont()], ...params });
}
