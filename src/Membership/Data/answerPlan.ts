import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import type { MembershipChoice } from '../types';
import type { MembershipPlan, MembershipService } from './types';

/** The questions of the service as the server hears them: the plan with the customer's choice, all others as they come. */
export const answerPlan = ({ choices = [] }: MembershipService, plan: MembershipPlan): MembershipChoice[] =>
  choices.map((choice) => {
    const { choice_items } = isSameId(choice.id, plan.id) ? plan : choice;
    return { id: choice.id, choice_items: choice_items?.map(({ id, value }) => ({ id, value })) };
  });
