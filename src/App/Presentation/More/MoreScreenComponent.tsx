import { type TextStyle, View, type ViewStyle } from 'react-native';
import { AppConfig } from '#/App/AppConfig';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getIsLandscape, isLow } from '#/Core/Frame/Theme/screen';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { FooterFrame } from '#/Core/Presentation/Components/Scrolling/FooterFrame';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { BoldView, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import { ContainerView } from '#/Core/Presentation/Navigation/ScreenFrame/ContainerView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { useLogoHeader } from '#/Core/Presentation/Navigation/ScreenFrame/useLogoHeader';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';
import { AvatarView, getAvatarStyle } from './AvatarView';
import { RoutesListComponent } from './RoutesListComponent';
import { IMoreScreenViewModelType, type IMoreScreenViewModel } from './types';

const getStyle = (theme: StyleTheme, media: MediaQuery) => ({
  /** The list needs the room: there the footer scrolls with it. */
  isLow: isLow(),
  nativeHeader: { visible: getIsLandscape().value || !media.md({}) },
  logo: { width: '80%', height: 30 } as ViewStyle,
  content: { paddingVertical: 10 },
  container: { paddingTop: 0, paddingBottom: 0 },
  user: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 10 } as ViewStyle,
  avatar: getAvatarStyle(theme),
  name: { flexShrink: 1, fontSize: 18, fontWeight: '600' } as TextStyle,
  footer: { alignItems: 'center', padding: 10 } as ViewStyle,
  credit: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 8,
    minHeight: 44,
  } as ViewStyle,
  creditLogo: { width: 120, height: 40 },
});

type Props = BoundProps<typeof getStyle> & { navigation: ScreenNavigation; viewModel: IMoreScreenViewModel };

/** What has no place in the tab bar. */
export const MoreScreenComponent = appView(AppConfiguration.ComponentNames.more, getStyle, {
  viewModel: IMoreScreenViewModelType,
})(({ navigation, viewModel, style, assets, localization }: Props) => {
  const { automated_info: credit, version, build, name, image, hasUser, email, loading, error } = viewModel.viewData;
  const header = useLogoHeader(assets, { header: style.nativeHeader, logo: style.logo }, viewModel.onPressLogo);
  const footer = (
    <View style={style.footer}>
      <SimpleButtonView
        role="link"
        aria-label={`${credit.text} ${credit.brand}`}
        containerStyle={style.credit}
        onPress={viewModel.onPressLink}
      >
        <SmallView>{credit.text}</SmallView>
        {credit.logo ? (
          <AnimatedImageView
            image={credit.logo}
            resizeMode="contain"
            removeSkeleton
            containerStyle={style.creditLogo}
          />
        ) : (
          <BoldView>{credit.brand}</BoldView>
        )}
      </SimpleButtonView>
      <SmallView>{`v${version} (${build})`}</SmallView>
    </View>
  );
  return (
    <BaseScreenComponent
      navigation={navigation}
      moduleName={AppConfig.moduleName}
      componentName={AppConfiguration.ComponentNames.more}
      heading={localization.more || 'More'}
      hideBackButton
      options={header}
      loading={loading}
      errorPopUp={error}
      onErrorDismiss={viewModel.onErrorDismiss}
    >
      <FooterFrame footer={footer} scrolls={style.isLow}>
        <AnimatedScrollView contentContainerStyle={style.content}>
          <ContainerView removePaddingHorizontal containerStyle={style.container}>
            {hasUser && (
              <View style={style.user}>
                <AvatarView
                  name={name}
                  image={image}
                  defaultImage={assets.images?.account_default_url}
                  size={45}
                  style={style.avatar}
                />
                <ThemedText textStyle={style.name}>{name || email}</ThemedText>
              </View>
            )}
            <RoutesListComponent {...viewModel.host} />
          </ContainerView>
        </AnimatedScrollView>
      </FooterFrame>
    </BaseScreenComponent>
  );
});
