/*
 * Turns the configuration tree into the texts, settings and welcome question of the booking, with
 * defaults where the tree has none. The benefits section is pushed: the constructor observes the
 * tree and passes each result on through `benefits`. The rest is pulled from the current tree at
 * each call, so a caller that keeps a result doesn't see later changes. For settings, the
 * service's own layout is laid over those of the module.
 */
import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { isRecord } from '#/Core/Frame/Helpers/isRecord';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { BookConfig } from '../BookConfig';
import type { BookingTransaction, BookingTransactionSettings, ChoiceItem } from '../types';
import { createWelcomeChoice } from './Choices/bookingChoices';
import type { BenefitsSection, CheckoutTexts } from './types';

/** What the business has settled for its bookings, and for those of single services. */
export class BookingSettings {
  private readonly benefits = new Observable<BenefitsSection | null>(null);

  constructor(private readonly configuration: IConfigurationRepository) {
    configuration.configuration.observe(this, (tree) => this.benefits.next(readBenefits(tree)));
  }

  getBenefitsSection(): Observable<BenefitsSection | null> {
    return this.benefits;
  }

  getSuccessAlertLocalization(): { title: string; ok: string } {
    // The alert's own texts replace the general ones before the defaults apply. An empty title in
    // `success_alert` therefore hides a general title and leads on to `localization`, then to
    // "Success".
    const texts = { ...this.generalTexts, ...this.tree[BookConfig.moduleName]?.components?.success_alert };
    return { title: texts.title || texts.localization || 'Success', ok: texts.ok || 'Ok' };
  }

  getCheckoutLocalization(): CheckoutTexts {
    const texts = this.tree[BookConfig.moduleName]?.components?.checkout_alert ?? {};
    // Each text falls back by itself, and an empty one counts as missing.
    return {
      price_changed: texts.price_changed || 'The price has changed. Please look at the new total before you pay.',
      membership_changed:
        texts.membership_changed ||
        'Your membership has changed meanwhile, so nothing has been charged. Please look at it first.',
      unknown:
        texts.unknown ||
        'Your booking may have been made already. You will read it here as soon as the studio has told us.',
      made: texts.made || 'Your booking is made.',
      not_made: texts.not_made || 'Your booking has not been made. Do you want to finish it now?',
      later: texts.later || 'Not now',
      open: texts.open || 'Finish booking',
    };
  }

  /** What the service of the booking settles otherwise. */
  getServiceLayoutConfig(transaction?: BookingTransaction): BookingTransactionSettings {
    const settings = transaction?.service?.customize?.service_layout_config;
    // The layout comes either as JSON text or as a record. Text that can't be parsed ends as an
    // empty object, so the module's settings stay in force.
    const record = typeof settings === 'string' ? parse(settings) : settings;
    return isRecord(record) ? record : {};
  }

  protected getSettings(transaction?: BookingTransaction): BookingTransactionSettings {
    // A null means that the service settles nothing here. Without this filter it would overwrite
    // the general value: `{ a: null, b: 0 }` over `{ a: 1, b: 2 }` gives `{ a: 1, b: 0 }`.
    const own = Object.entries(this.getServiceLayoutConfig(transaction)).filter(([, value]) => value !== null);
    return { ...this.tree[BookConfig.moduleName]?.settings, ...Object.fromEntries(own) };
  }

  protected getWelcomeChoice(): ChoiceItem {
    const { onWelcomeTitle: title, onWelcomeDescription } = this.generalTexts;
    // The default title has a description of its own, which goes on with its sentence.
    const description = (title && onWelcomeDescription) || 'in less than 30 seconds';
    return createWelcomeChoice(title || 'Excellent Services, Fast and Easy to Book', description);
  }

  protected get tree(): ConfigurationTree {
    return this.configuration.configuration.value;
  }

  private get generalTexts(): Record<string, string> {
    return this.tree.customer?.texts?.general ?? {};
  }
}

/**
 * Null tells readers that no section is configured; the two `automated_by` entries are added only
 * to a section that exists.
 */
function readBenefits({ [BookConfig.moduleName]: book, application }: ConfigurationTree): BenefitsSection | null {
  const section = book?.components?.init_screen?.benefits_section;
  if (!section) return null;
  return {
    ...section,
    automated_by: application?.texts?.automated_by || 'Automated by',
    automated_by_logo: application?.assets?.images?.automated_by_logo_url,
  };
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
