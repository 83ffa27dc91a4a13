import { injectable } from '#/Core/Frame/Container/injectable';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { findChosen } from '../Data/tipChoices';
import { ITipConfigurationRepositoryType, type ITipConfigurationRepository } from '../Data/types';
import type { TipChoiceItem, TipOpening } from '../types';
import type { OpenTip } from './OpenTip';
import type { IGetTipStateUseCase, TipState } from './types';

@injectable({ dependencies: [ITipConfigurationRepositoryType] })
export class GetTipStateUseCase implements IGetTipStateUseCase {
  private readonly state = new Observable<TipState>();

  constructor(private readonly configuration: ITipConfigurationRepository) {}

  execute({ tip, opening }: OpenTip): Observable<TipState | undefined> {
    tip.observe(this, (value) => this.state.next(value && this.getTipState(value, opening)));
    return this.state;
  }

  private getTipState(tip: TipChoiceItem, { mode, choice, integrated }: TipOpening): TipState {
    const { customize, description } = tip;
    const isFailed = customize?.status === 'error';
    const interactions = isFailed ? [this.createButton('tryAgain', 'try_again_button_title', 'TRY AGAIN')] : [];
    if (!customize?.tipped) {
      // The compact page is part of a host's own, which sends the tip.
      if (mode !== 'compact') interactions.push(this.createSendButton(tip, !!choice));
      return { tip, interactions };
    }
    if (integrated) interactions.push(this.createButton('continue', 'continue_button_title', 'CONTINUE'));
    const status = customize.status || 'success';
    return {
      tip: { ...tip, description: description || customize.status_message, customize: { ...customize, status } },
      interactions,
    };
  }

  private createSendButton({ choice_items }: TipChoiceItem, isOfBooking: boolean): Interaction {
    const button = isOfBooking
      ? this.createButton('send', 'add_tip_button_title', 'ADD TIP')
      : this.createButton('send', 'send_tip_button_title', 'SEND TIP');
    return { ...button, disabled: !findChosen(choice_items) };
  }

  private createButton(action: string, key: string, text: string): Interaction {
    return { type: 'primary', action, text: this.configuration.getTipScreenText().value[key] || text };
  }
}
