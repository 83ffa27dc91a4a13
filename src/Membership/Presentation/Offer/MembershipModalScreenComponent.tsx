import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { getScreenOffset, type Size } from '#/Core/Frame/Theme/screen';
import { LINE } from '#/Core/Frame/Theme/shapes';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { TertiaryButtonView } from '#/Core/Presentation/Components/Buttons/TertiaryButtonView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { FooterFrame } from '#/Core/Presentation/Components/Scrolling/FooterFrame';
import { H3View, H5View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { ContainerView } from '#/Core/Presentation/Navigation/ScreenFrame/ContainerView';
import { ModalScreenView } from '#/Core/Presentation/Navigation/ScreenFrame/ModalScreenView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { MembershipConfig } from '#/Membership/MembershipConfig';
import { isWide, PlanOptionsView } from '../Kit/PlanOptionsView';
import { MembershipConfiguration } from '../MembershipConfiguration';
import { membershipView } from '../membershipView';
import { IMembershipModalScreenViewModelType, type IMembershipModalScreenViewModel } from './types';

/** Beyond this lines are hard to read. */
const column: ViewStyle = { width: '100%', maxWidth: 600, alignSelf: 'center', paddingHorizontal: 20 };

const getStyle = (_theme: StyleTheme, media: MediaQuery, { height }: Size) => ({
  isWide: isWide(media),
  logo: { width: '100%', height: 60 } as ViewStyle,
  hero: {
    flexGrow: 0,
    alignItems: 'center',
    justifyContent: 'flex-end',
    // In low windows the offer's name has to be in sight, too.
    minHeight: height < 600 ? 100 : 220,
    // White texts stand on it, also when there is no picture.
    backgroundColor: '#293b51',
  } as ViewStyle,
  heroTitle: { color: '#fff', textAlign: 'center' } as TextStyle,
  heroDescription: { marginBottom: 0, color: '#fff', textAlign: 'center' } as TextStyle,
  body: { ...column, gap: 20, paddingVertical: 25 } as ViewStyle,
  item: { marginBottom: 4 } as TextStyle,
  /** What the offer ends with stays in sight. */
  footer: { borderTopWidth: 1, borderTopColor: LINE, paddingBottom: 20 + getScreenOffset().value.bottom } as ViewStyle,
  options: column,
  buttons: { ...column, flexDirection: 'row', gap: 10, paddingTop: 10 } as ViewStyle,
  /** As wide as their texts, and the rest shared out: large letters need it. */
  button: { flexGrow: 1, flexShrink: 1 } as ViewStyle,
});

interface Props extends BoundProps<typeof getStyle> {
  navigation?: ScreenNavigation;
  viewModel: IMembershipModalScreenViewModel;
}

/** Below white texts, whatever the picture shows there. */
const shade = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.5)'] as const;

interface Section {
  title?: string;
  items?: string[];
}

const { membershipModalScreen } = MembershipConfiguration.ComponentNames;

/** Offers the membership to customers who are no members yet. */
export const MembershipModalScreenComponent = membershipView(
  membershipModalScreen,
  getStyle,
  { viewModel: IMembershipModalScreenViewModelType },
  { isPage: true },
)(({ navigation, viewModel, style, assets: { images = {} }, localization }: Props) => {
  const { choice, disabledSubmit, loading, error } = viewModel.viewData;
  const { close } = viewModel;
  const isDark = getColorScheme().value.scheme === 'dark';
  const logo = isDark ? images.horizontal_logo_url : images.horizontal_logo_colored_url;
  const title = localization.title || localization.become_a_member || 'Become a member';
  const sections: Section[] = localization.details ?? [];
  return (
    <ModalScreenView
      navigation={navigation}
      moduleName={MembershipConfig.moduleName}
      componentName={membershipModalScreen}
      forceCanBack
      heading={title}
      loading={loading}
      errorPopUp={error}
      onErrorDismiss={viewModel.dismissError}
      onDismiss={close}
    >
      <FooterFrame
        footer={
          <View style={style.footer}>
            <View style={style.options}>
              <PlanOptionsView plan={choice} isWide={style.isWide} onItemChange={viewModel.updateChoiceItem} />
            </View>
            <View style={style.buttons}>
              <TertiaryButtonView text={localization.later || 'Later'} wrapperStyle={style.button} onPress={close} />
              <PrimaryButtonView
                text={localization.subscribe || 'Subscribe'}
                disabled={disabledSubmit}
                wrapperStyle={style.button}
                onPress={viewModel.subscribe}
              />
            </View>
          </View>
        }
      >
        {/* Nothing in it can be pressed, and not every browser lets the Tab key come to what scrolls. */}
        <AnimatedScrollView tabIndex={0}>
          {logo && <AnimatedImageView image={logo} resizeMode="contain" removeSkeleton containerStyle={style.logo} />}
          <ContainerView image={images.membership_image_url} removeSkeleton containerStyle={style.hero}>
            <LinearGradient colors={shade} style={StyleSheet.absoluteFill} />
            <H3View role="none" textStyle={style.heroTitle}>
              {title}
            </H3View>
            <ParagraphView textStyle={style.heroDescription}>
              {localization.description || localization.join_to_us || 'Join to us'}
            </ParagraphView>
          </ContainerView>
          {sections.length > 0 && (
            <View style={style.body}>
              {sections.map((section) => (
                <View key={section.title}>
                  <H5View aria-level={2}>{section.title}</H5View>
                  {section.items?.map((item) => (
                    <ParagraphView key={item} textStyle={style.item}>{`- ${item}`}</ParagraphView>
                  ))}
                </View>
              ))}
            </View>
          )}
        </AnimatedScrollView>
      </FooterFrame>
    </ModalScreenView>
  );
});
