import { render, screen } from '@testing-library/react-native';
import { setTestProvider } from '#/Core/Frame/Application/testProvider';
import { setColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { MembershipConfig } from '#/Membership/MembershipConfig';
import { MarkView } from './MarkView';

setTestProvider(MembershipConfig);

const file = 'https://studio.test/mark.png';

test.each([
  [{ icon_url: file }, {}, '#fff'],
  [{ image: file, icon_url: file }, {}, '#fff'],
  [{ image: file }, {}, undefined],
  [{ image: file }, { tintColor: 'red' }, 'red'],
])('on a dark ground %j with the style %j is coloured %s', (marks, style, color) => {
  setColorScheme({ scheme: 'dark' });
  render(<MarkView {...marks} style={style} />);
  expect(screen.UNSAFE_getByType(AnimatedImageView).props.color).toBe(color);
});
