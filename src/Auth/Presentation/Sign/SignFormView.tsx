import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { View, type TextStyle, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { TertiaryButtonView } from '#/Core/Presentation/Components/Buttons/TertiaryButtonView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { ParagraphView, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { ErrorPopUpView } from '#/Core/Presentation/Navigation/PopUps/ErrorPopUpView';
import { ClaimAccountInfoButtonComponent } from '../ClaimAccount/ClaimAccountInfoButtonComponent';
import { TextButtonView } from '../Kit/TextButtonView';
import { SocialProvidersComponent } from '../Providers/SocialProvidersComponent';
import type { ISignFormViewModel, SignFormProps } from './types';

/** The style of the sign-in and the sign-up, which are bound under names of their own. */
export const getFormStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  title: { textAlign: 'center' } as TextStyle,
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 8,
    marginTop: 20,
  } as ViewStyle,
  logo: { width: '100%', height: 60, marginTop: 20, ...media.sm({ height: 75 }) } as ViewStyle,
});

interface Props extends SignFormProps, Pick<BoundProps<typeof getFormStyle>, 'style' | 'localization' | 'assets'> {
  viewModel: ISignFormViewModel;
  context: 'sign_in' | 'sign_up';
  emailForm: ReactNode;
  forceExpandEmail?: boolean;
  /** The way to the other form, for businesses without e-mail sign-in. */
  otherForm?: { caption: string; text: string; onPress: () => void } | false;
}

/** What the sign-in and the sign-up have in common: the providers, and what stands below them. */
export function SignFormView(props: Props) {
  const { viewModel, light, style, localization, otherForm } = props;
  const { hasEmailAuth, hasSocialProviders, canClaimAccount, loading, error } = viewModel.viewData;
  const startLoading = useEffectEvent(() => props.onStartLoading?.());
  const endLoading = useEffectEvent(() => props.onEndLoading?.());
  useEffect(() => {
    if (!loading) return undefined;
    startLoading();
    return () => endLoading();
  }, [loading]);

  const logo = props.assets.images?.horizontal_logo_url;
  return (
    <>
      {localization.title ? (
        <ParagraphView light={light} textStyle={style.title}>
          {localization.title}
        </ParagraphView>
      ) : null}
      {hasSocialProviders && (
        <SocialProvidersComponent
          context={props.context}
          light={light}
          forceExpandEmail={props.forceExpandEmail}
          emailForm={props.emailForm}
          onSubmit={(credentials) => void viewModel.submitSocial(credentials)}
          onError={viewModel.onError}
        />
      )}
      {!hasEmailAuth && otherForm && (
        <View style={style.row}>
          <SmallView light={light}>{otherForm.caption}</SmallView>
          <TextButtonView light={light} text={otherForm.text} onPress={otherForm.onPress} />
        </View>
      )}
      {logo && <AnimatedImageView image={logo} removeSkeleton resizeMode="contain" containerStyle={style.logo} />}
      {canClaimAccount && (
        <>
          <View style={style.row}>
            <SmallView light={light}>
              {localization.claim_description ||
                localization.have_you_booked_via_phone_chat ||
                'Have you booked via phone/chat?'}
            </SmallView>
            <ClaimAccountInfoButtonComponent light={light} />
          </View>
          <TertiaryButtonView
            size="sm"
            light={light}
            text={localization.claim_your_account || 'Claim your account'}
            onPress={() => void viewModel.claimAccount()}
          />
        </>
      )}
      <ErrorPopUpView visible={!!error} description={error} onDismiss={viewModel.dismissError} />
    </>
  );
}
