import { useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { useRouteParams } from '#/Core/Frame/Navigation/useRouteParams';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { getScreenOffset } from '#/Core/Frame/Theme/screen';
import { Shadow } from '#/Core/Frame/Theme/Shadow';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { Ground } from '#/Core/Presentation/Components/Kit/Ground';
import { AnimatedPressable } from '#/Core/Presentation/Components/Motion/AnimatedPressable';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { createSectionView, whereArrowsAre } from '#/Core/Presentation/Components/Scrolling/createSectionView';
import type { SectionHandle } from '#/Core/Presentation/Components/Scrolling/useSteps';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { CardScreenView } from '#/Core/Presentation/Navigation/Screens/CardScreenView';
import type { Slide } from '#/Membership/Data/types';
import { MembershipConfig } from '#/Membership/MembershipConfig';
import { ArrowKeys } from '#/Platform/Focus/ArrowKeys';
import { MembershipConfiguration } from '../MembershipConfiguration';
import { MembershipRoutes } from '../MembershipRoutes';
import { membershipView } from '../membershipView';
import { DotView } from './DotView';
import { SlideView } from './SlideView';

/** The width of an arrow beside the slides, with the gap between it and the edge of the card. */
const ARROW_ROOM = 60;

const getStyle = (_theme: StyleTheme, media: MediaQuery) => {
  const { top, bottom } = getScreenOffset().value;
  return {
    modal: {} as ViewStyle,
    container: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      ...media.md({ backgroundColor: 'rgba(0, 0, 0, 0.4)' }),
    } as ViewStyle,
    /** The page on phones, and a card in wide windows. */
    content: {
      width: '100%',
      flexGrow: 1,
      flexShrink: 1,
      paddingTop: top,
      paddingBottom: bottom,
      backgroundColor: getColorScheme().value.colors.background,
      ...media.md({
        flexGrow: 0,
        maxWidth: 512,
        paddingTop: 0,
        paddingBottom: 0,
        borderRadius: RADIUS,
        overflow: 'hidden',
        ...Shadow.level(2),
      }),
    } as ViewStyle,
    /** Low windows have to scroll: the way out stays above it. */
    scroll: { flexGrow: 1 } as ViewStyle,
    slides: { ...whereArrowsAre(media)({ marginHorizontal: ARROW_ROOM }) } as ViewStyle,
    row: {
      flexGrow: 1,
      flexDirection: 'row',
      alignItems: 'flex-end',
      flexWrap: 'wrap',
      justifyContent: 'center',
      paddingTop: 53,
      paddingBottom: 13,
    } as ViewStyle,
    /** On phones the dots are the only way on: each has the room that a finger needs, and the ring of the focus. */
    dot: { padding: 17 } as ViewStyle,
  };
};

interface Props extends BoundProps<typeof getStyle> {
  navigation: ScreenNavigation;
}

const SlidesView = createSectionView(SlideView);

const listOptions = { scrollEnabled: false };

const { slideshowScreen } = MembershipConfiguration.ComponentNames;

/** An explanation, slide by slide. */
export const SlideshowScreenView = membershipView(
  slideshowScreen,
  getStyle,
)(({ navigation, style }: Props) => {
  const [slides] = useRouteParams<Slide[]>(MembershipRoutes.Slideshow, []);
  const [activeIndex, setActiveIndex] = useState(0);
  const [section, setSection] = useState<SectionHandle>();
  /** Of the list, which each slide fills. */
  const [width, setWidth] = useState(0);
  return (
    <CardScreenView style={style} onClose={() => navigation.goBack()}>
      <Ground style={style.content}>
        <BaseScreenComponent
          navigation={navigation}
          moduleName={MembershipConfig.moduleName}
          componentName={slideshowScreen}
          presentation="transparentModal"
          reverseHeader
          isDismissButton
        >
          <AnimatedScrollView contentContainerStyle={style.scroll}>
            <View style={style.slides} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
              <SlidesView
                values={slides}
                itemStyle={{ width, margin: 0, alignItems: 'center' }}
                listOptions={listOptions}
                isRound
                onRef={setSection}
                onChange={setActiveIndex}
              />
            </View>
            <ArrowKeys role="tablist" style={style.row}>
              {slides.map(({ id, title }, index) => (
                <AnimatedPressable
                  key={id}
                  role="tab"
                  aria-label={title || String(index + 1)}
                  aria-selected={index === activeIndex}
                  style={style.dot}
                  onPress={() => section?.scrollToIndex(index)}
                >
                  <DotView active={index === activeIndex} />
                </AnimatedPressable>
              ))}
            </ArrowKeys>
          </AnimatedScrollView>
        </BaseScreenComponent>
      </Ground>
    </CardScreenView>
  );
});
