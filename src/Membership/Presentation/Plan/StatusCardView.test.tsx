import { render, screen } from '@testing-library/react-native';
import type { MembershipStatus } from '#/Membership/Data/types';
import { cardStyle, StatusCardView } from './StatusCardView';
import type { IMembershipScreenViewModel } from './types';

test.each<[MembershipStatus, string, string]>([
  ['purchase', "You're just one step away from joining the Club!", 'Subscribe'],
  ['subscribed', 'You are a member', 'Cancel membership'],
])(
  'a customer of status "%s" reads what the button does, also where the studio has no texts',
  (type, title, button) => {
    const viewModel = {
      viewData: { details: { state: { type }, benefits: [] } },
    } as unknown as IMembershipScreenViewModel;
    render(<StatusCardView viewModel={viewModel} isWide={false} style={cardStyle} />);
    expect([screen.queryByText(title), screen.queryByRole('button', { name: button })]).not.toContain(null);
  },
);
