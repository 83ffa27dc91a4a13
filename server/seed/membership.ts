/*
 * Supplies the texts, pictures and two colours of the membership, credit and invitation screens,
 * and the answers for those who leave. The result of membership is one nested object, with the
 * texts grouped by screen and the theme and the images beside them. Amounts such as £29.00, £5 and
 * five percent are fixed text and do not follow a price that changes elsewhere. The order of
 * reasons carries meaning, because an answer is known by its place: one put in at the front would
 * shift the meaning of all that follow. Only the last of them asks for a comment.
 */
import type { ModuleSection } from '#/Core/Frame/Contracts/configuration';
import { file, icon, photo } from './files';

/**
 * Shared by the lists of benefits for members, for those who are none and for those about to
 * leave, so that wording and icon change in one place. The modal takes the title alone, because
 * its items are plain strings. The same object, not a copy, stands in all three lists and in the
 * result of every further call of membership, so a caller that changes it in place changes it
 * everywhere.
 */
const prices = { title: 'The price for members on everything', icon_url: icon('deals') };
/**
 * Goes the same way as prices: whole into the three lists, and its title alone into the modal. The
 * offer in offers.ts tells of this benefit with the same words and the same icon, but as a text of
 * its own, so a new wording has to be entered there too. The hour itself belongs to the sound bath
 * in services.ts, which has members_hour among its terms, and the members_only tag describes it
 * once more.
 */
const lastHour = { title: 'The last sound bath of the day for yourselves', icon_url: icon('starts_at') };
/**
 * Stands in the three lists, but not in the modal. The three months are plain text here, in the
 * second answer under explains and on the pause page in pages.ts, so these have to change
 * together. In the list for those who are no members this is the third of five entries. Four fit
 * without "View more" and the fifth brings it out, so taking any one away would leave that case
 * without an example.
 */
const rest = { title: 'A rest of up to three months', icon_url: icon('duration') };

/** What the Lumet Club tells of itself. Its plan and its prices are those of the service that sells it. */
export const membership = (): ModuleSection => ({
  components: {
    membership_modal_screen: {
      subscribe: 'Join the club',
      title: 'Come to the Lumet Club',
      description: 'More hours for yourself, for less.',
      details: [
        {
          title: 'What you get',
          items: [prices.title, lastHour.title, 'Ginger tea, and always a second cup'],
        },
        {
          title: 'What we leave out',
          items: ['Contracts: nothing renews by itself', 'Mirrors'],
        },
      ],
    },
    membership_screen: {
      not_member_title: 'Come to the Lumet Club',
      not_member_description: 'For all who would like to come more often than they do.',
      member_title: 'Your Lumet Club',
      member_description: 'This is what members have:',
      // Shown only where the service has no plan to choose from.
      info: { plan_price: '£29.00', plan_subscription_type: ' for one month', purchase_total: 'Total' },
      states: {
        purchase: {
          title: 'One step, and you are in',
          button: 'Join the club',
          description: 'It ends by itself, unless you renew it.',
        },
        renew: {
          title: 'Your membership has run out',
          button: 'Renew',
          description: 'It goes on as soon as you have paid.',
        },
        subscribed: {
          title: 'You are a member',
          button: 'Cancel membership',
          description: 'You keep everything until the end of the time that you have paid for.',
        },
        cancel: {
          title: 'You are leaving the club',
          button: 'Cancelled',
          description: 'You can join again as soon as this time is over.',
          cancellation_message:
            'Your membership is cancelled, and stays until the end of the time that you have paid for.',
          disable_button: true,
        },
      },
      benefits: {
        // One more than fits without "View more".
        not_member: [
          prices,
          lastHour,
          rest,
          { title: 'Ginger tea, and always a second cup', icon_url: icon('heart') },
          { title: 'No contract: nothing renews by itself', icon_url: icon('logout') },
        ],
        member: [prices, lastHour, rest],
      },
      explains: [
        {
          id: 1,
          title: 'When does it begin?',
          description: 'As soon as you have paid. Your next booking has the price for members already.',
        },
        {
          id: 2,
          title: 'What if I have no time for a while?',
          description: 'Then it rests, for up to three months. Call us, and it is done in a minute.',
        },
        {
          id: 3,
          title: 'What does it cost to leave?',
          description: 'Nothing. You keep everything until the end of the time that you have paid for.',
        },
        {
          id: 4,
          title: 'May I bring somebody?',
          description: 'Always. Send them your link first: when they sign up with it, you both get £5.',
        },
      ],
    },
    cancel_membership_screen: {
      description: 'This is what goes with it:',
      benefits: [prices, lastHour, rest],
      caption: 'Why are you leaving?',
      confirm_cancellation: 'Leave the club?',
      i_will_keep_saving: 'Stay',
      pop_up_description: 'You keep everything until the end of the time that you have paid for.',
    },
    credits_screen: {
      explains: [
        {
          title: 'How do I get credit?',
          icon_url: icon('credits'),
          slides: [
            {
              image: photo('stones-square'),
              title: 'Book something',
              description: 'Five percent of what you pay come back as credit, each time.',
            },
            {
              image: photo('lotus-square'),
              title: 'Invite friends',
              description: 'When they sign up with your link, you both get £5.',
            },
            {
              image: photo('sunrise-square'),
              title: 'Have a birthday',
              description: 'We look into the calendar, too.',
            },
          ],
        },
        {
          title: 'What can I do with it?',
          icon_url: icon('heart'),
          slides: [
            {
              image: photo('candles-square'),
              title: 'Spend it at the desk',
              description: 'On a treatment, on tea or on the candle that you have just smelled.',
            },
            {
              image: photo('dunes-square'),
              title: 'Or leave it',
              description: 'It waits for you, as long as you like.',
            },
          ],
        },
      ],
    },
    invite_and_earn_screen: {
      invite_and_earn: 'Invite friends',
      main_title: 'Share a quiet hour',
      you_successful_copy_referral_code: 'The link is copied.',
      description:
        'Is there somebody who could do with a quiet hour? When they sign up with your link, you both get £5.',
      share_subject: 'A quiet hour for you',
      explains: [
        {
          title: 'Send your link',
          description: 'To somebody who says “I am fine” a little too often.',
          image_url: file('invite-send.png'),
        },
        {
          title: 'They sign up',
          description: 'Your code is filled in already.',
          image_url: file('invite-sign-up.png'),
        },
        { title: 'You both get £5', description: 'At once, as credit.', image_url: file('invite-gift.png') },
      ],
    },
  },
  theme: {
    // Dark enough to be read on their ground.
    layouts: { credits_screen: { badge: { color: '#4a5d72' }, badgeNegative: { color: '#a31f17' } } },
  },
  assets: {
    images: {
      membership_image_url: photo('membership-wide'),
      no_credit_activities_url: file('empty-credits.png'),
      horizontal_logo_url: file('logo-horizontal.png'),
      horizontal_logo_colored_url: file('logo-horizontal-colored.png'),
    },
  },
});

/** What members may answer when they leave. The application names an answer by its place in this list. */
export const reasons = [
  { name: 'no_time', label: 'I have no time for it', selected: false, requires_comment: false },
  { name: 'break', label: 'I need a break', selected: false, requires_comment: false },
  { name: 'price', label: 'It costs too much', selected: false, requires_comment: false },
  { name: 'moved', label: 'I have moved away', selected: false, requires_comment: false },
  { name: 'other', label: 'Something else', selected: false, requires_comment: true },
];
