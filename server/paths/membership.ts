import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { STUDIO_URL } from '../address';
import { readsGerman } from '../api/language';
import { type Paths, signedIn } from '../api/paths';
import { Refusal } from '../api/refusal';
import { formatPrice } from '../booking/money';
import { creditsOf, sumOf } from '../customers/credits';
import { membershipOf } from '../customers/membership';
import { reasons } from '../seed/membership';

/** Leaving the club, and what customers have from coming again and from their friends. It is bought as a booking. */
export const membershipPaths: Paths = {
  'GET cancel_membership_reasons': () => ({ data: reasons }),
  'POST cancel_membership': signedIn(({ studio, user, data }) => {
    const reason = reasons.find((_, place) => isSameId(place, data.cancel_membership_reason_id as number));
    if (!reason) throw new Refusal(400, 'Please tell us why you are leaving.');
    const membership = membershipOf(studio, user);
    if (!membership) throw new Refusal(409, 'You have no membership.');
    membership.cancellation_requested = true;
    if (reason.name !== 'break') return { success: [{ message: 'Your membership is cancelled. Come back any time.' }] };
    const message = 'Your membership is cancelled. If you only need a break, it can rest instead: read how.';
    return { warning: [{ message, payload: { redirect_url: `${STUDIO_URL}/pages/pause` } }] };
  }),

  'GET credit_activity': signedIn((call) => {
    const format = (time: number) =>
      new Date(time * 1000).toLocaleDateString(readsGerman(call) ? 'de-DE' : 'en-GB', { dateStyle: 'medium' });
    const data = creditsOf(call.studio, call.user).map(({ id, title, description, type, amount, created_at }) => ({
      id,
      title,
      description,
      type,
      amount_formatted: `${amount > 0 ? '+' : ''}${formatPrice(amount)}`,
      created_at_formatted: format(created_at),
    }));
    return { data };
  }),
  'GET referral_stats': signedIn(({ studio, user }) => {
    const forFriends = creditsOf(studio, user).filter(({ friend }) => friend);
    return {
      data: [
        { title: 'Friends who have signed up', amount_formatted: `${forFriends.length}` },
        {
          title: 'Your credit for them',
          amount_formatted: formatPrice(sumOf(forFriends)),
          description: 'It comes as soon as they have signed up.',
        },
      ],
    };
  }),
};
