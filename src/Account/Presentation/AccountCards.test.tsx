import { render, screen } from '@testing-library/react-native';
import { AccountConfig } from '#/Account/AccountConfig';
import { setTestProvider } from '#/Core/Frame/Application/testProvider';
import { setTestLayout } from '#/Core/Frame/Theme/testLayout';
import { gallery } from './AccountCards.gallery';

setTestProvider(AccountConfig);

test('a studio can restyle every part of the contacts', () => {
  const findIdle = setTestLayout(
    'account',
    'contacts_details',
    'container card cardBody section lastSection noPadding sectionTitle blockedField textMargin boldText list ' +
      'sectionRow inputContainer inputPadding inputs halfInput sectionActions',
  );
  const drawn = ['contacts', 'no contacts yet'].map((state) => {
    render(<>{gallery.states[state]!()}</>);
    return screen.toJSON();
  });
  expect(findIdle(drawn)).toEqual([]);
});
