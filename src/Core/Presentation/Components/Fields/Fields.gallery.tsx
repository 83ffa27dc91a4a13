import { useState, type ComponentProps } from 'react';
import { PrimaryButtonView } from '../Buttons/PrimaryButtonView';
import { IconComponent } from '../Images/IconComponent';
import { DarkGround, type Gallery } from '../Kit/gallery';
import { SmallView } from '../Texts/typographicViews';
import { InputView } from './InputView';

/** Keeps the value as a screen does. */
function Field({ value = '', ...props }: ComponentProps<typeof InputView>) {
  const [text, setText] = useState(value);
  return <InputView {...props} value={text} onChangeText={setText} />;
}

const isAddress = (text: string) => (/^\S+@\S+\.\S+$/.test(text) ? '' : 'Write it like name@example.com');
const groupDigits = (text: string) => text.replaceAll(/\D/g, '').replaceAll(/(\d{4})(?=\d)/g, '$1 ');

const empty = { name: '', email: '', password: '', note: '' };

function Form() {
  const [form, setForm] = useState(empty);
  const [passwordError, setPasswordError] = useState('');
  const put = (name: keyof typeof empty) => (text: string) => setForm((last) => ({ ...last, [name]: text }));
  return (
    <>
      <InputView label="Name" autoComplete="name" clear value={form.name} onChangeText={put('name')} />
      <InputView
        label="E-mail"
        keyboardType="email-address"
        autoComplete="email"
        textContentType="emailAddress"
        clear
        validateOnBlur
        verify={isAddress}
        value={form.email}
        onChangeText={put('email')}
      />
      <InputView
        label="Password"
        secureTextEntry
        autoComplete="current-password"
        textContentType="password"
        extError={passwordError}
        value={form.password}
        onChangeText={(text) => {
          setPasswordError('');
          put('password')(text);
        }}
      />
      <InputView
        label="What should we know?"
        multiline
        inputStyle={{ minHeight: 96, maxHeight: 96 }}
        value={form.note}
        onChangeText={put('note')}
      />
      <PrimaryButtonView
        text="Sign in"
        onPress={() => setPasswordError(form.password ? '' : 'Without your password we cannot let you in')}
      />
    </>
  );
}

const Pounds = () => <SmallView>£</SmallView>;
const Minutes = () => <SmallView>minutes</SmallView>;

export const gallery: Gallery = {
  title: 'Fields',
  states: {
    'a whole form': () => <Form />,
    'with text, and empty': () => (
      <>
        <Field label="First name" value="Maren" />
        <Field label="First name" />
        <Field label="First name" placeholder="As on your membership card" />
        <Field placeholder="Without a label" />
      </>
    ),
    'with an error': () => (
      <>
        <Field label="Postcode" value="XX" extError="We do not know this postcode" />
        <Field
          label="Postcode"
          extError="Without a postcode we cannot tell which of our studios is the nearest one to you"
        />
        <Field label="At least three letters" validateOnInput verify={(text) => (text.length < 3 ? 'Too short' : '')} />
      </>
    ),
    'with a clear button': () => <Field label="Town" value="Falmouth" clear />,
    'with prefix and suffix': () => (
      <>
        <Field label="Tip" value="5" keyboardType="decimal-pad" before={Pounds} />
        <Field label="Length" value="45" keyboardType="number-pad" clear after={Minutes} />
        <Field label="How much would you like to give?" before={Pounds} after={Minutes} />
      </>
    ),
    disabled: () => (
      <>
        <Field label="Member since" value="May 2019" disabled clear />
        <Field label="Member number" disabled />
        <Field label="Member number" placeholder="Comes with the card" disabled before={Pounds} />
      </>
    ),
    'with hints': () => (
      <>
        <Field label="Phone" hint="Only for the day of your visit" />
        <Field label="Voucher" innerHint="You find the number on the back of your voucher, below the silver field." />
        <Field label="Voucher" hint="Ten digits" value="12" extError="Eight digits are missing" />
      </>
    ),
    'text that is changed on its way': () => (
      <Field label="Card number" keyboardType="number-pad" transformValue={groupDigits} />
    ),
    'to be pressed': () => (
      <Field
        label="Day"
        value="Friday, 14 May"
        editable={false}
        after={() => <IconComponent name="kq-calendar" />}
        onFocus={() => undefined}
      />
    ),
    'a long label and a long text': () => (
      <>
        <Field label="The name of the person whom we may call if you feel unwell during a session" />
        <Field label="Address" value="The old lifeboat station behind the harbour wall, Customs House Quay, Falmouth" />
      </>
    ),
    'on dark ground': () => (
      <DarkGround>
        <Field label="E-mail" hint="We write once a month" before={Pounds} />
        <Field label="E-mail" value="maren@" extError="Write it like name@example.com" />
      </DarkGround>
    ),
  },
};
