import { injectable } from '#/Core/Frame/Container/injectable';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { findChosen } from '../Data/tipChoices';
import {
  ITipConfigurationRepositoryType,
  ITipPayloadRepositoryType,
  ITipRepositoryType,
  type ITipConfigurationRepository,
  type ITipPayloadRepository,
  type ITipRepository,
} from '../Data/types';
import type { TipChoiceItem } from '../types';
import type { IGetTipStateUseCase, TipState } from './types';

@injectable({ dependencies: [ITipRepositoryType, ITipConfigurationRepositoryType, ITipPayloadRepositoryType] })
export class GetTipStateUseCase implements IGetTipStateUseCase {
  private readonly state = new Observable<TipState>();

  constructor(
    private readonly repository: ITipRepository,
    private readonly configuration: ITipConfigurationRepository,
    private readonly payload: ITipPayloadRepository,
  ) {}

  execute(): Observable<TipState | undefined> {
    this.repository.tip.observe(this, (tip) => this.state.next(tip && this.getTipState(tip)));
    return this.state;
  }

  private getTipState(tip: TipChoiceItem): TipState {
    const { customize, description } = tip;
    const isFailed = customize?.status === 'error';
    const interactions = isFailed ? [this.createButton('tryAgain', 'try_again_button_title', 'TRY AGAIN')] : [];
    if (!customize?.tipped) {
      // The compact page is part of a host's own, which sends the tip.
      if (this.payload.getMode().value !== 'compact') interactions.push(this.createSendButton(tip));
      return { tip, interactions };
    }
    if (this.payload.getIntegrated().value) {
      interactions.push(this.createButton('continue', 'continue_button_title', 'CONTINUE'));
    }
    const status = customize.status || 'success';
    return {
      tip: { ...tip, description: description || customize.status_message, customize: { ...customize, status } },
      interactions,
    };
  }

  private createSendButton({ choice_items }: TipChoiceItem): Interaction {
    const button = this.payload.getTip().value
      ? this.createButton('send', 'add_tip_button_title', 'ADD TIP')
      : this.createButton('send', 'send_tip_button_title', 'SEND TIP');
    return { ...button, disabled: !findChosen(choice_items) };
  }

  private createButton(action: string, key: string, text: string): Interaction {
    return { type: 'primary', action, text: this.configuration.getTipScreenText().value[key] || text };
  }
}
