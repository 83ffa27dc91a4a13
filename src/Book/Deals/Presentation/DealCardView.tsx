/*
 * Draws one offer as a white card of fixed height, with a column that slides and a bar that stays
 * at the bottom. A press on the title runs one animated value between 0 and 1, and that value
 * moves the column, the description and the chevron together. The expanded state follows when the
 * movement has ended, and with it what assistive technology and the focus can reach. A press on
 * the bar goes straight to the host's callback and leaves the card as it is.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View, type ViewProps, type ViewInstance } from 'react-native';
import { ease, linear, run } from '#/Core/Frame/motion';
import { getPageColors, WHITE } from '#/Core/Frame/Theme/colors';
import { Shadow } from '#/Core/Frame/Theme/Shadow';
import { LINE, RADIUS } from '#/Core/Frame/Theme/shapes';
import { LIGHT, ThemeContext, useColorScheme } from '#/Core/Frame/Theme/ThemeContext';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { useMotionTo } from '#/Core/Presentation/Components/Motion/useAnimation';
import { NiceScrollView } from '#/Core/Presentation/Components/Scrolling/NiceScrollView';
import { AnimatedTextView } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { HtmlTextView } from '#/Core/Presentation/Components/Texts/Html/HtmlTextView';
import { setInert } from '#/Platform/Focus/setInert';
import { hoverProps } from '#/Platform/Press/hoverProps';
import { PressArea } from '#/Platform/Press/PressArea';
import type { DealItem } from '../types';

interface Props {
  config: DealItem;
  /** For an offer without a picture. */
  fallbackImage?: string;
  /**
   * Called by the bar at the bottom; a press on the title opens or closes the description instead.
   */
  onPress: () => void;
}

/** In points. The picture gives its room to the description. */
const IMAGE = 140;

/** What the host's analytics find in the browser's page. */
const mark = (id: string, dataSet: Record<string, string | undefined>) => ({ id, dataSet }) as ViewProps;

/** An offer: its picture and its title, which opens the description, above the way to it. */
export function DealCardView({ config, fallbackImage, onPress }: Props) {
  const { id, title, description, note, link, link_title } = config;
  // An empty address counts as none, so it gives way to the fallback too. With neither, the
  // picture's box keeps its height and stays blank. The size is added to whichever address is
  // taken, so the fallback must come from a server that understands it as well.
  const image = config.image_url || fallbackImage;
  // The scheme is read here, outside of the light theme that the card sets for its children, so
  // the colours are still those around the card. The background is replaced by white because the
  // accent is drawn on the white bar.
  const { accent } = getPageColors({ colors: { ...useColorScheme().colors, background: WHITE } });
  const [isExpanded, setIsExpanded] = useState(false);
  // Made once and kept across renders; a new value on a render would throw the card back to its
  // closed place.
  const [progress] = useState(() => new Animated.Value(0));
  // A ref and not state: a second press must see it at once, before any render.
  const isMoving = useRef(false);
  const toggle = async () => {
    // A press during the movement is dropped, not queued. Otherwise two runs would pull at the
    // same value, both starting from the same isExpanded.
    if (isMoving.current) return;
    isMoving.current = true;
    // The native driver can animate transforms but not layout such as height, which is why the
    // card opens by shifting its content.
    await run(progress, isExpanded ? 0 : 1, { duration: 400, easing: linear, useNativeDriver: true });
    isMoving.current = false;
    // Set after the movement, so the description becomes reachable once it is fully open, and
    // stays reachable until it is fully closed.
    setIsExpanded(!isExpanded);
  };
  // Maps the shared progress to a distance. The column goes from 0 to -140 while the description
  // rises from 100 to 0, so halfway they stand at -70 and 50.
  const between = (from: number, to: number) => progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  // The chevron is a square with a top and a left border. Turned by 45 degrees its corner points
  // up, and by 225 degrees it points down.
  const turn = progress.interpolate({ inputRange: [0, 1], outputRange: ['45deg', '225deg'] });

  const text = useRef<ViewInstance>(null);
  // Runs after the first render too, so a card starts with its description inert. The view is
  // drawn in both states, so the ref is filled by then.
  useEffect(() => setInert(text.current!, !isExpanded), [isExpanded]);

  const [isHovered, setIsHovered] = useState(false);
  // Enlarges the picture alone, from 140 to 147 points high; its box cuts off what goes beyond.
  const scale = useMotionTo(isHovered ? 1.05 : 1, { initialValue: 1, easing: ease, nativeDriver: true });
  return (
    // The card is white in the dark look too.
    <ThemeContext.Provider value={LIGHT}>
      <View
        {...mark(`deal-card-${id}`, { clickableCardName: title })}
        {...hoverProps(
          () => setIsHovered(true),
          () => setIsHovered(false),
        )}
        style={styles.card}
      >
        <View style={styles.content}>
          <Animated.View style={{ transform: [{ translateY: between(0, -IMAGE) }] }}>
            <View style={styles.image}>
              {image ? (
                <Animated.View style={{ transform: [{ scale }] }}>
                  <AnimatedImageView image={`${image}/640/280`} resizeMode="cover" containerStyle={styles.image} />
                </Animated.View>
              ) : null}
            </View>
            <View style={styles.body}>
              <PressArea
                role="button"
                aria-expanded={isExpanded}
                // As far as the bar below, while nothing else shows there.
                hitSlop={{ bottom: isExpanded ? 0 : 45 }}
                style={styles.header}
                onPress={() => void toggle()}
              >
                <View style={styles.title}>
                  <HtmlTextView html={title} style={styles.titleText} />
                </View>
                <Animated.View style={[styles.chevron, { transform: [{ rotate: turn }] }]} />
              </PressArea>
              <View ref={text} aria-hidden={!isExpanded} style={[styles.text, !isExpanded && styles.closed]}>
                <Animated.View style={[styles.text, styles.inside, { transform: [{ translateY: between(100, 0) }] }]}>
                  <NiceScrollView>
                    <HtmlTextView html={description} style={styles.description} />
                    <HtmlTextView html={note} style={styles.description} />
                  </NiceScrollView>
                </Animated.View>
              </View>
            </View>
          </Animated.View>
          <PressArea role="button" style={styles.action} onPress={onPress}>
            <View {...mark(`deal-card-button-${id}`, { clickableLinkDestination: link })}>
              <AnimatedTextView fontWeight="bold" textStyle={[styles.actionText, { color: accent }]}>
                {link_title}
              </AnimatedTextView>
            </View>
          </PressArea>
        </View>
      </View>
    </ThemeContext.Provider>
  );
}

const styles = StyleSheet.create({
  // The shadow lies outside of what is cut.
  card: { height: 290, borderRadius: RADIUS, backgroundColor: '#fff', ...Shadow.level(2) },
  content: { height: '100%', borderRadius: RADIUS, overflow: 'hidden' },
  image: { height: IMAGE, overflow: 'hidden' },
  body: { height: 240, paddingBottom: 15 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 50, padding: 15 },
  title: { flexGrow: 1, flexShrink: 1 },
  titleText: { fontSize: 18, lineHeight: 20, fontWeight: 'bold' },
  chevron: { width: 10, height: 10, borderTopWidth: 2, borderLeftWidth: 2, borderColor: '#293b51' },
  text: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  inside: { paddingHorizontal: 15 },
  closed: { pointerEvents: 'none' },
  description: { fontSize: 15, lineHeight: 20 },
  action: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    minHeight: 55,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderTopColor: LINE,
    backgroundColor: '#fff',
  },
  actionText: { fontSize: 16, lineHeight: 24, textAlign: 'center' },
});
