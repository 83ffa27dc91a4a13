import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { AccountModuleComponentFactory } from './AccountModuleComponentFactory';
import { hasPaymentDetails, PaymentDetailsComponent, PreferencesComponent } from './Presentation/Settings/slots';

const card = (name: string) => () => <Text>{name}</Text>;
const nothing = () => {};

test('a host that gives one card anew keeps the other', () => {
  AccountModuleComponentFactory.create();
  expect(hasPaymentDetails()).toBe(false);
  AccountModuleComponentFactory.create({
    payload: { PaymentComponent: card('Cards'), PreferencesComponent: card('Preferences') },
  });
  AccountModuleComponentFactory.create({ payload: { PreferencesComponent: card('New preferences') } });
  expect(hasPaymentDetails()).toBe(true);
  render(
    <>
      <PaymentDetailsComponent onStartLoading={nothing} onEndLoading={nothing} />
      <PreferencesComponent onUpdate={nothing} />
    </>,
  );
  screen.getByText('Cards');
  screen.getByText('New preferences');
});
