import { useState, type PropsWithChildren } from 'react';
import { Animated, ScrollView, View, type StyleProp, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { Size } from '#/Core/Frame/Theme/screen';
import { LINE, RADIUS } from '#/Core/Frame/Theme/shapes';
import { DenseButtonView } from '../Buttons/DenseButtonView';
import { Ground } from '../Kit/Ground';
import { kitView } from '../Kit/kitView';
import { FadeView } from '../Motion/FadeView';
import { useMotionTo } from '../Motion/useAnimation';
import { ThemedText } from '../Texts/AnimatedTextView';
import { raise, title, titleRow } from './cardStyles';

interface CollapseCardProps {
  title?: string;
  /** Open at first. */
  defaultState?: boolean;
  /** Of the open card; what is longer scrolls below the title. Without it the card opens to its whole content. */
  maxHeight?: number;
  /** How far the card rises above the page: 1 when absent, 0 is flat. */
  shadowLevel?: number;
  containerStyles?: StyleProp<ViewStyle>;
  /** Of the row that the title and the button stand in. */
  titleStyles?: StyleProp<ViewStyle>;
  bodyStyles?: StyleProp<ViewStyle>;
}

const WHITE = '#ffffff';

const getStyle = (_theme: StyleTheme, _media: MediaQuery, _window: Size, { shadowLevel }: CollapseCardProps) => ({
  container: {
    position: 'relative',
    flex: 1,
    borderRadius: RADIUS,
    backgroundColor: WHITE,
    ...raise(shadowLevel),
  } as const,
  header: { ...titleRow, alignItems: 'center', borderRadius: RADIUS, backgroundColor: WHITE } as const,
  headerExpanded: {
    borderBottomWidth: 1,
    borderBottomColor: LINE,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
  },
  title: { flex: 1, ...title },
  btn: {},
  viewBtn: { borderBottomWidth: 2, borderBottomColor: '#63788F' },
  body: { zIndex: -1 },
  content: { paddingHorizontal: 20 },
});

/** The closed card, unless large letters make its title row higher. */
const CLOSED = 55;

/** A card that opens and closes below its title. */
export const CollapseCardView = kitView(
  Configuration.ComponentNames.collapseCard,
  getStyle,
)((props: PropsWithChildren<CollapseCardProps> & BoundProps<typeof getStyle>) => {
  const { title: name, maxHeight, style } = props;
  const [isOpen, setIsOpen] = useState(Boolean(props.defaultState));
  const [rowHeight, setRowHeight] = useState(0);
  const [wholeHeight, setWholeHeight] = useState(0);
  const closed = Math.max(CLOSED, rowHeight);
  const limit = isOpen ? (maxHeight ?? Math.max(closed, wholeHeight)) : closed;
  const height = useMotionTo(limit);

  const action = isOpen ? 'Hide' : 'View';
  return (
    <Ground style={[style.container, props.containerStyles]}>
      <Animated.View style={{ maxHeight: height }}>
        <ScrollView
          nestedScrollEnabled
          persistentScrollbar
          stickyHeaderIndices={[0]}
          onContentSizeChange={(_, whole) => setWholeHeight(whole)}
        >
          <View
            style={[style.header, isOpen && style.headerExpanded, props.titleStyles]}
            onLayout={({ nativeEvent }) => setRowHeight(nativeEvent.layout.height)}
          >
            <ThemedText textStyle={style.title}>{name}</ThemedText>
            <DenseButtonView
              aria-expanded={isOpen}
              aria-label={name ? `${action} ${name}` : action}
              testID={action}
              wrapperStyle={target}
              onPress={() => setIsOpen(!isOpen)}
            >
              <View style={!isOpen && style.viewBtn}>
                <ThemedText fontWeight="bold" textStyle={style.btn}>
                  {action}
                </ThemedText>
              </View>
            </DenseButtonView>
          </View>
          <View style={[style.body, props.bodyStyles]}>
            <FadeView visible={isOpen}>
              <View style={[style.content, { paddingVertical: 20 }]}>{props.children}</View>
            </FadeView>
          </View>
        </ScrollView>
      </Animated.View>
    </Ground>
  );
});

/** The button is as high as a finger needs, without making the row higher. */
const target: ViewStyle = { minHeight: 44, minWidth: 44, marginVertical: -13, marginLeft: 12 };
