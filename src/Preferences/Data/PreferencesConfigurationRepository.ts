import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { PreferencesConfig } from '../PreferencesConfig';
import type { ChannelLabels, IPreferencesConfigurationRepository } from './types';

const defaults: ChannelLabels = {
  allow_mk_call_input_label: 'Phone',
  allow_mk_email_input_label: 'E-mail',
  allow_mk_letter_input_label: 'Mail',
  allow_mk_push_notification_input_label: 'Push notification',
  allow_mk_sms_input_label: 'Text',
};

@injectable({ type: 'singleton', dependencies: [IConfigurationRepositoryType] })
export class PreferencesConfigurationRepository implements IPreferencesConfigurationRepository {
  private readonly preferencesScreenText = new Observable<ChannelLabels>({});

  constructor({ configuration }: IConfigurationRepository) {
    configuration.observe(this, ({ [PreferencesConfig.moduleName]: account }) => {
      this.preferencesScreenText.next({ ...defaults, ...account?.components?.communication_preferences });
    });
  }

  getPreferencesScreenText(): Observable<ChannelLabels> {
    return this.preferencesScreenText;
  }
}
