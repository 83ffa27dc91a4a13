import { useState } from 'react';
import { createReasons } from '#/Core/Frame/Helpers/createReasons';
import { DenseButtonView } from '#/Core/Presentation/Components/Buttons/DenseButtonView';
import type { Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import type { CreditActivity, MembershipDetails, MembershipPlan } from '../Data/types';
import { CancelMembershipScreenComponent } from './Cancelling/CancelMembershipScreenComponent';
import { CreditsScreenComponent } from './Credits/CreditsScreenComponent';
import { InviteScreenComponent } from './Invite/InviteScreenComponent';
import type { InviteScreenViewData } from './Invite/types';
import { AccordionView } from './Kit/AccordionView';
import { MembershipModalScreenComponent } from './Offer/MembershipModalScreenComponent';
import { MembershipScreenComponent } from './Plan/MembershipScreenComponent';
import { DotView } from './Slideshow/DotView';
import { SlideView } from './Slideshow/SlideView';

const nothing = () => {};
const done = async () => {};

const plan: MembershipPlan = {
  id: 1,
  title: 'How long?',
  choice_items: [
    { id: 1, type: 'radio', title: 'Monthly', description: '£29 a month', value: 1 },
    { id: 2, type: 'radio', title: 'Yearly', description: '£290 a year: two months are free', value: 0 },
  ],
};

const benefits = [
  'Members’ prices for every class',
  'The last place in a full class',
  'Tea, as much as you like',
  'A friend comes along for nothing on the first Sunday of the month',
  'Ten minutes more for every massage',
].map((title, id) => ({ id, title, icon: 'kq-check' }));

const page = (details: MembershipDetails, disabledSubmit = false) => (
  <MembershipScreenComponent
    viewModel={{
      viewData: { details, disabledSubmit, loading: false, error: '' },
      updateChoiceItem: nothing,
      submit: done,
      onDismissError: nothing,
    }}
  />
);

const offer = (choice: MembershipPlan | null) => (
  <MembershipModalScreenComponent
    viewModel={{
      viewData: { choice, disabledSubmit: !choice, loading: false, error: '' },
      updateChoiceItem: nothing,
      subscribe: done,
      close: done,
      dismissError: nothing,
    }}
  />
);

const invite = (viewData?: Partial<InviteScreenViewData>) => (
  <InviteScreenComponent
    viewModel={{
      viewData: { hasSuccessCopyPopUp: false, referralCode: '', referralStats: [], ...viewData },
      onShare: nothing,
      hideCopyPopUp: nothing,
    }}
  />
);

const credits = (availableCreditsFormatted: string, creditActivities: CreditActivity[]) => (
  <CreditsScreenComponent
    viewModel={{
      viewData: {
        availableCredits: 0,
        availableCreditsFormatted,
        creditActivities,
        explains: [{ id: 0, title: 'How do I get credit, and what can I do with it?', slides: [] }],
        loading: false,
        error: '',
      },
      getCredits: done,
      joinToTheClub: done,
      onExplain: done,
      onDismissError: nothing,
    }}
  />
);

const movement = (id: number, amount_formatted: string, type?: string, description?: string): CreditActivity => ({
  id,
  title: 'Deep tissue massage with warm stones',
  description,
  amount_formatted,
  created_at_formatted: '26 Dec 2026',
  type,
});

const reasons = createReasons(
  [{ label: 'I need a break' }, { label: 'Something else', selected: true, requires_comment: true }],
  'Please specify',
);

/** Over the whole window. */
function Leaving() {
  const [isOpen, setIsOpen] = useState(false);
  if (!isOpen) return <DenseButtonView text="Leave" onPress={() => setIsOpen(true)} />;
  const getState = () => ({ routes: [{}, {}] }) as ReturnType<ScreenNavigation['getState']>;
  return (
    <CancelMembershipScreenComponent
      navigation={{ goBack: () => setIsOpen(false), setOptions: nothing, getState }}
      viewModel={{
        viewData: { choiceItems: reasons, loading: false, error: '' },
        updateChoiceItems: nothing,
        submit: nothing,
        confirm: done,
        onDismissError: nothing,
      }}
    />
  );
}

const questions = [
  { id: 1, title: 'Can I leave when I like?', contents: [{ id: 1, text: 'Yes: what you have paid for runs on.' }] },
  { id: 2, title: 'What if I am away for a while?', contents: [{ id: 1, text: 'Tell us, and we wait for you.' }] },
];

export const gallery: Gallery = {
  title: 'Membership',
  states: {
    'no member yet': () =>
      page({
        title: 'An hour a week for yourself',
        description: 'The club is for those who come back.',
        benefits,
        choice: plan,
        state: {
          type: 'purchase',
          title: 'Join the club',
          button: 'Join now',
          description: 'Leave whenever you like.',
        },
      }),
    'no plan to choose from': () =>
      page({
        title: 'Welcome back',
        benefits: benefits.slice(2, 4),
        details: [
          {
            id: 1,
            start: [{ text: 'Total', type: 'bold' }],
            end: [
              { text: '£29', type: 'bold' },
              { text: ' a month', type: 'semibold' },
            ],
          },
        ],
        state: { type: 'renew', title: 'Your time is over', button: 'Renew' },
      }),
    cancelled: () =>
      page({
        title: 'You are one of us',
        benefits: benefits.slice(3, 4),
        state: {
          type: 'cancel',
          title: 'Cancelled',
          button: 'Cancelled',
          disable_button: true,
          cancellation_message: 'Your membership ends with this month. Until then everything is as it was.',
        },
      }),
    questions: () => <AccordionView values={questions} />,
    offer: () => offer(plan),
    'offer without a plan': () => offer(null),
    invitation: () =>
      invite({
        referralCode: 'https://lumet.example/referral?code=ANNA25',
        referralStats: [
          { title: 'Friends who have joined', amount_formatted: '3', description: 'Ben, Carla and Dan' },
          { title: 'Earned with them', amount_formatted: '£30' },
        ],
      }),
    'nobody invited yet': () => invite(),
    credits: () =>
      credits('£12.50', [
        movement(1, '+£3.00', 'earned', '5 % of what you have paid'),
        movement(2, '-£5.50'),
        movement(3, '+£10.00', 'bonus'),
      ]),
    'no credits yet': () => credits('£0.00', []),
    slide: () => (
      <SlideView
        value={{ id: 0, title: 'Invite friends', description: 'When they sign up with your link, you both get £5.' }}
      />
    ),
    dots: () => [true, false].map((active) => <DotView key={String(active)} active={active} />),
    leaving: () => <Leaving />,
  },
};
