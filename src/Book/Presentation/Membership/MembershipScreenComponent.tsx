import { useEffect } from 'react';
import { type TextStyle, View, type ViewStyle } from 'react-native';
import type { Id } from '#/Book/types';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { getScreenOffset } from '#/Core/Frame/Theme/screen';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { TertiaryButtonView } from '#/Core/Presentation/Components/Buttons/TertiaryButtonView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { FooterFrame } from '#/Core/Presentation/Components/Scrolling/FooterFrame';
import { HTMLView } from '#/Core/Presentation/Components/Texts/Html/HTMLView';
import { H3View, H6View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import { HeaderButtonView } from '#/Core/Presentation/Navigation/ScreenFrame/HeaderButtonView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import { IMembershipScreenViewModelType, type IMembershipScreenViewModel } from './types';

const row: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 12 };

const getStyle = (_theme: StyleTheme, media: MediaQuery) => {
  const { top, bottom } = getScreenOffset().value;
  const { scheme, colors } = getColorScheme().value;
  return {
    wrapper: {
      flex: 1,
      alignItems: 'center',
      paddingTop: top,
      paddingBottom: bottom,
      backgroundColor: colors.background,
    } as ViewStyle,
    container: { flex: 1, width: '100%', maxWidth: 570, paddingHorizontal: 20 } as ViewStyle,
    header: { ...row, minHeight: 64 } as ViewStyle,
    image: { width: 48, height: 48 } as ViewStyle,
    title: { flexGrow: 1, flexShrink: 1, flexBasis: 0, marginBottom: 0 } as TextStyle,
    close: { color: scheme === 'dark' ? '#fff' : colors.text },
    body: {} as ViewStyle,
    content: { flexGrow: 1, paddingVertical: 12 } as ViewStyle,
    benefit: { ...row, marginBottom: 16 } as ViewStyle,
    benefit_image: { width: 30, height: 30 } as ViewStyle,
    /** Of the icons: they are flat, and seen on dark grounds as well. */
    benefit_icon: { color: colors.text },
    benefit_title: { flexShrink: 1, marginBottom: 0 } as TextStyle,
    footer: { gap: 10, paddingVertical: 12, ...media.sm({ flexDirection: 'row' }) } as ViewStyle,
    submit: {} as ViewStyle,
    btn: { ...media.sm({ flexGrow: 1, flexShrink: 1, flexBasis: 0 }) } as ViewStyle,
  };
};

interface Props extends BoundProps<typeof getStyle> {
  navigation: ScreenNavigation;
  route: { params?: { id?: Id } };
  viewModel: IMembershipScreenViewModel;
}

/** Offers the membership to customers who have pressed a member's price. */
export const MembershipScreenComponent = bookView(
  BookConfiguration.ComponentNames.membershipScreen,
  getStyle,
  { viewModel: IMembershipScreenViewModelType },
  { isPage: true },
)(({ navigation, route, viewModel, style, assets, localization }: Props) => {
  const id = route.params?.id;
  const { getDetails } = viewModel;
  useEffect(() => {
    if (id !== undefined) getDetails(id);
  }, [id, getDetails]);

  const { loading, error, value } = viewModel.viewData;
  const offer = value?.availability_popup ?? {};
  const { benefits = [], footnote_message } = offer.content_popup ?? {};
  const title = localization.title || 'Subscription club';
  const image = assets.images?.membership_url;
  const decline = () => viewModel.dismiss(id!);
  return (
    <BaseScreenComponent
      hideHeader
      navigation={navigation}
      heading={title}
      loading={loading}
      errorPopUp={error}
      onErrorDismiss={viewModel.onDismissError}
    >
      <View style={style.wrapper}>
        <View style={style.container}>
          <View style={style.header}>
            {image && (
              <AnimatedImageView image={image} resizeMode="contain" removeSkeleton containerStyle={style.image} />
            )}
            <H3View role="none" textStyle={style.title}>
              {title}
            </H3View>
            <HeaderButtonView isDismissButton forceShow tintColor={style.close.color} onPress={decline} />
          </View>
          <FooterFrame
            footer={
              <View style={style.footer}>
                <PrimaryButtonView
                  text={offer.confirm_button || 'Start saving NOW'}
                  wrapperStyle={[style.btn, style.submit]}
                  onPress={() => viewModel.submit(id!)}
                />
                <TertiaryButtonView
                  text={offer.cancel_button || "No, I'll pay full price"}
                  wrapperStyle={style.btn}
                  onPress={decline}
                />
              </View>
            }
          >
            {/* Nothing in it can be pressed, and not every browser lets the Tab key come to what scrolls. */}
            <AnimatedScrollView tabIndex={0} containerStyle={style.body} contentContainerStyle={style.content}>
              {offer.title_popup ? <HTMLView value={offer.title_popup} /> : null}
              {offer.subtitle_popup ? <HTMLView value={offer.subtitle_popup} /> : null}
              {benefits.map(({ icon_url, description }) => (
                <View key={description || icon_url} style={style.benefit}>
                  {icon_url ? (
                    <AnimatedImageView
                      image={icon_url}
                      color={style.benefit_icon.color}
                      resizeMode="contain"
                      containerStyle={style.benefit_image}
                    />
                  ) : null}
                  {description ? <ParagraphView textStyle={style.benefit_title}>{description}</ParagraphView> : null}
                </View>
              ))}
              {footnote_message ? <H6View role="none">{footnote_message}</H6View> : null}
            </AnimatedScrollView>
          </FooterFrame>
        </View>
      </View>
    </BaseScreenComponent>
  );
});
