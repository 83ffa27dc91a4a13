import { injectable } from '#/Core/Frame/Container/injectable';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { ILocalizationRepositoryType, type ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import { IAPIHTTPDataSourceType, type IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { IProfileRepositoryType, type IProfileRepository } from '#/Core/Frame/Contracts/session';
import { createReasons, type Reason } from '#/Core/Frame/Helpers/createReasons';
import { LastAnswer } from '#/Core/Frame/Helpers/LastAnswer';
import { serverPath } from '#/Core/Frame/Helpers/serverPath';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { MembershipConfig } from '../MembershipConfig';
import type { MembershipBookingRequest, MembershipUser } from '../types';
import { answerPlan } from './answerPlan';
import { describeMembership } from './describeMembership';
import type {
  CancelMembershipResult,
  IMembershipRepository,
  MembershipDetails,
  MembershipPlan,
  MembershipService,
  MembershipStatus,
} from './types';

/** The business sells its membership as one of its services, whose first question is the plan. */
@injectable({
  type: 'singleton',
  dependencies: [
    IAPIHTTPDataSourceType,
    IConfigurationRepositoryType,
    ILocalizationRepositoryType,
    IProfileRepositoryType,
  ],
})
export class MembershipRepository implements IMembershipRepository {
  readonly membershipChoice = new Observable<MembershipPlan | null>(null);
  readonly memberDetails = new Observable<MembershipDetails>({ benefits: [] });
  readonly cancelMembershipChoiceItems = new Observable<ChoiceItem[]>([]);
  private readonly service = new LastAnswer<MembershipService>();
  private readonly reasons = new LastAnswer<ChoiceItem[]>();

  constructor(
    private readonly api: IAPIHTTPDataSource,
    private readonly configuration: IConfigurationRepository,
    private readonly localization: ILocalizationRepository,
    private readonly profiles: Pick<IProfileRepository, 'getProfile'>,
  ) {
    // An open page must not sell the plan of the former region.
    profiles.getProfile().observe(this, () => {
      this.membershipChoice.next(null);
      this.memberDetails.next({ benefits: [] });
    });
  }

  getMembershipServiceID(): MembershipService['id'] | undefined {
    return this.configuration.configuration.value.membership_service_id;
  }

  async getService(): Promise<MembershipService> {
    const id = this.getMembershipServiceID();
    if (!id) throw new Error('Membership service is not available!');
    const question = [id, ...this.audience];
    const service = await this.service.ask(question, async () => {
      const { data } = await this.api.get<MembershipService>({
        path: serverPath`services/${id}`,
        params: { expand: ['all.all.all.all'] },
        outlivesSession: true,
      });
      if (!data) throw new Error('Membership service is not available!');
      return data;
    });
    // The customer may have gone on to another region meanwhile, which sells another plan.
    const isPresent = String(question) === String([this.getMembershipServiceID(), ...this.audience]);
    return isPresent ? service : this.getService();
  }

  async getMembershipChoice(force?: boolean): Promise<Observable<MembershipPlan | null>> {
    if (force) this.service.forget();
    const plan = (await this.getService()).choices?.[0] ?? null;
    // Who chooses an option of the same plan keeps it.
    return plan === this.membershipChoice.value ? this.membershipChoice : this.membershipChoice.next(plan);
  }

  async getMembershipParams(
    plan?: MembershipPlan | null,
    user?: MembershipUser | null,
  ): Promise<MembershipBookingRequest> {
    const service = await this.getService();
    return {
      email: user?.username,
      first_name: user?.first_name,
      last_name: user?.last_name,
      phones: user?.phones,
      source: { phone: service.phone || this.configuration.configuration.value.phone },
      state: { position: 'on_summary' },
      service: { id: service.id, choices: plan ? answerPlan(service, plan) : undefined },
    };
  }

  async getMembershipDetails(
    plan: Observable<MembershipPlan | null>,
    status: MembershipStatus,
  ): Promise<Observable<MembershipDetails>> {
    const texts = this.configuration.configuration.value.membership?.components?.membership_screen;
    return this.memberDetails.next(describeMembership(texts, status, plan.value));
  }

  async getMembershipCancelChoiceItems(): Promise<Observable<ChoiceItem[]>> {
    const reasons = await this.reasons.ask(this.audience, async () => {
      const { data } = await this.api.get<Array<Reason | null>>({
        path: 'cancel_membership_reasons',
        outlivesSession: true,
        keepsNulls: 'in lists',
      });
      if (!Array.isArray(data)) throw new Error('Unable to load cancel membership reasons!');
      const texts = this.localization.getComponentLocalization(MembershipConfig.moduleName, 'cancel_membership_screen');
      return createReasons(data, texts.value.please_specify || 'Please specify');
    });
    if (reasons.length === 0) this.reasons.forget();
    return reasons === this.cancelMembershipChoiceItems.value
      ? this.cancelMembershipChoiceItems
      : this.cancelMembershipChoiceItems.next(reasons);
  }

  async cancelMembership(reasons: readonly ChoiceItem[]): Promise<CancelMembershipResult> {
    const chosen = reasons.find(({ value }) => value);
    if (!chosen) throw new Error('Please select choice item!');
    const { warning, success } = await this.api.post({
      path: 'cancel_membership',
      data: { cancel_membership_reason_id: chosen.id, comment: chosen.choice_items?.[0]?.value || '' },
    });
    const [notice] = warning ?? [];
    if (notice) return { message: notice.message, link: notice.payload?.redirect_url };
    return { message: success?.[0]?.message || 'Membership was successfully cancelled' };
  }

  getMembershipAssets(): string[] {
    const { membership, application } = this.configuration.configuration.value;
    const images = [membership, application].map((section) => section?.assets?.images?.membership_image_url);
    return images.filter(Boolean).slice(0, 1);
  }

  /** Language and region: the server answers in the one, and for the other. */
  private get audience(): string[] {
    return [this.localization.getLanguage().value, this.profiles.getProfile().value];
  }
}
