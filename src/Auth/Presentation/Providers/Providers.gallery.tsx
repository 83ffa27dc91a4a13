/*
 * Shows the list of sign-in providers in the states worth looking at. Most states go through
 * Providers, which hands SocialProvidersComponent a ready view model made from type names. Studio
 * passes no view model and prints the credentials it receives as JSON.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { SocialProvider } from '#/Auth/Data/types';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import { DarkGround, type Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { AnimatedTextView } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { SocialProvidersComponent } from './SocialProvidersComponent';

/**
 * The type doubles as the id, and the id as React's key, so a type must not occur twice in one
 * list. Names stay empty except for OAuth2, which lets the other buttons fall back to their own,
 * such as "Google".
 */
const list = (...types: string[]) =>
  types.map((type) => ({ id: type, type, name: type === 'OAuth2' ? 'Lumet ID' : '', sort: 1 }) as SocialProvider);

/**
 * Without isOpen the form starts closed, because the entries made by list have no data that could
 * expand it. No onSubmit is given, so a finished sign-in goes nowhere.
 */
const Providers = ({ types, light, isOpen }: { types: string[]; light?: boolean; isOpen?: boolean }) => {
  const [email, setEmail] = useState('');
  return (
    <SocialProvidersComponent
      viewModel={{ viewData: { socialProviders: list(...types) } }}
      context="sign_in"
      light={light}
      forceExpandEmail={isOpen}
      emailForm={
        <View style={{ gap: 16 }}>
          <InputView label="E-mail" value={email} onChangeText={setEmail} />
          <PrimaryButtonView text="Log in" light={light} />
        </View>
      }
    />
  );
};

/** The studio's own, to be tried in the browser. */
const Studio = () => {
  const [answer, setAnswer] = useState('');
  return (
    <>
      <SocialProvidersComponent context="sign_up" onSubmit={(credentials) => setAnswer(JSON.stringify(credentials))} />
      <AnimatedTextView>{answer}</AnimatedTextView>
    </>
  );
};

/**
 * The order here is the order on screen. With Email last, an opened form gets a separator above it
 * and none below.
 */
const all = ['Google', 'Apple', 'Facebook', 'OAuth2', 'Email'];

/**
 * The place of Email decides the separators: second of three, as in 'the form between others', it
 * has one on each side, and alone it has none.
 */
export const gallery: Gallery = {
  title: 'Sign-in: providers',
  states: {
    all: () => <Providers types={all} />,
    'on dark ground': () => (
      <DarkGround>
        <Providers types={all} light />
      </DarkGround>
    ),
    'the form between others': () => <Providers types={['OAuth2', 'Email', 'Google']} isOpen />,
    'the same on dark ground': () => (
      <DarkGround>
        <Providers types={['OAuth2', 'Email', 'Google']} light isOpen />
      </DarkGround>
    ),
    "the studio's": () => <Studio />,
    'the form alone': () => <Providers types={['Email']} isOpen />,
  },
};
