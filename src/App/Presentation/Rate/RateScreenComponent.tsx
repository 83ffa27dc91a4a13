/*
 * Draws the rating form as a modal screen: logo, title, one block for each question and a submit
 * button. The route's id starts the loading and goes along again when the answers are submitted.
 * What is drawn comes from the view model's `viewData`, and presses go back to its methods, which
 * replace the questionnaire instead of changing it in place. The component keeps no state of its
 * own.
 */
import { useEffect } from 'react';
import type { TextStyle, ViewStyle } from 'react-native';
import { AppConfig } from '#/App/AppConfig';
import type { Id } from '#/App/Data/types';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { H2View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { ModalScreenView } from '#/Core/Presentation/Navigation/ScreenFrame/ModalScreenView';
import { ShellView } from '#/Core/Presentation/Navigation/ScreenFrame/ShellView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';
import { RateSectionView } from './RateSectionView';
import { IRateScreenViewModelType, type IRateScreenViewModel } from './types';

const style = {
  content: { alignItems: 'center', justifyContent: 'center' } as ViewStyle,
  logo: { width: 100, height: 100, marginBottom: 20 } as ViewStyle,
  title: { marginBottom: 10, textAlign: 'center' } as TextStyle,
  subtitle: { textAlign: 'center' } as TextStyle,
  button: { width: '100%', maxWidth: 400, marginTop: 10 } as ViewStyle,
  /** "light" for businesses that have a dark ground here. */
  theme: {} as { color?: string },
};

interface Props extends BoundProps<typeof style> {
  navigation: ScreenNavigation;
  /**
   * The id says what is being rated. It is needed twice, for loading and for submitting, because
   * the view model does not remember it.
   */
  route: { params: { id: Id } };
  viewModel: IRateScreenViewModel;
}

const { rate } = AppConfiguration.ComponentNames;

/** Asks after a session what it did for the customer. */
export const RateScreenComponent = appView(rate, style, {
  viewModel: IRateScreenViewModelType,
})(({ navigation, route, viewModel, style, assets, localization }: Props) => {
  const { id } = route.params;
  const { dto, loading, error } = viewModel.viewData;
  // `void` drops the promise, since an effect may return nothing but a cleanup function. A
  // different id loads again, and the new questionnaire replaces the answers given so far.
  useEffect(() => void viewModel.getRateOptions(id), [viewModel, id]);

  // Becomes true or undefined, never false, so without the theme setting the views below are given
  // no value at all and keep their own default.
  const light = style.theme.color === 'light' || undefined;
  const { home_logo_url, home_logo_dark_url } = assets.images ?? {};
  // Light texts imply a dark ground, so `light` picks the dark logo even while the colour scheme
  // is light. Without that setting the scheme decides.
  const isDark = light || getColorScheme().value.scheme === 'dark';
  // Until the questionnaire arrives `dto` is undefined: the texts fall back and no questions are
  // drawn. The fallbacks use `||`, so an empty title from the server is passed over as well.
  return (
    <ModalScreenView
      navigation={navigation}
      moduleName={AppConfig.moduleName}
      componentName={rate}
      headerTransparent
      light={light}
      loading={loading}
      errorPopUp={error}
      onErrorDismiss={viewModel.onErrorDismiss}
      onDismiss={viewModel.close}
    >
      <ShellView size="sm-md" shellContentStyle={style.content}>
        <AnimatedImageView
          image={isDark ? home_logo_dark_url : home_logo_url}
          fallbackImage={home_logo_url}
          removeSkeleton
          resizeMode="contain"
          containerStyle={style.logo}
        />
        <H2View aria-level={1} light={light} textStyle={style.title}>
          {dto?.title || localization.title || localization.rate || 'Rate'}
        </H2View>
        <ParagraphView light={light} textStyle={style.subtitle}>
          {dto?.subtitle}
        </ParagraphView>
        {dto?.sections.map((section) => (
          <RateSectionView key={section.id} value={section} light={light} onRate={viewModel.sectionRated} />
        ))}
        <PrimaryButtonView
          light={light}
          text={dto?.buttonTitle || localization.submit || 'Submit'}
          wrapperStyle={style.button}
          onPress={() => void viewModel.submit(id)}
        />
      </ShellView>
    </ModalScreenView>
  );
});
