/*
 * Draws the message, the buttons and the position of the recording in one of two arrangements,
 * chosen by the height of the screen. A low screen gets one wrapping row: the centre buttons, the
 * time, the slider, the end time and the remaining buttons. A higher one gets a row of three
 * groups with the slider under it and both times below that. `getStyle` makes the choice and
 * passes it on as `isSmall`, which also tells `extractInteractions` how to group the buttons. The
 * `changePlaybackPosition` interaction is not a button here: its presence brings in the slider.
 */
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { Size } from '#/Core/Frame/Theme/screen';
import { SliderView } from '#/Core/Presentation/Components/Slider/SliderView';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { MediaInteractionActionsDTO } from '#/MediaLibrary/Domain/types';
import { secondsToMinutes } from '#/MediaLibrary/durations';
import type { MediaInteraction } from '#/MediaLibrary/types';
import { MediaLibraryConfiguration } from '../MediaLibraryConfiguration';
import { mediaView } from '../mediaView';
import { extractInteractions, ifScreenHeightIsSmall } from './footerLayout';
import { MediaPlayerInteractionView } from './MediaPlayerInteractionView';

interface FooterProps {
  /**
   * Missing or empty, it takes up no room.
   */
  message?: string;
  /** A live stream has no position that could be chosen. */
  disabled?: boolean;
  /**
   * The action serves as the React key, so it may occur only once within a group.
   */
  interactions: readonly MediaInteraction[];
  /** Gets the position that was chosen, in seconds. */
  onChange: (position: number) => void;
  /** Both in seconds. */
  duration: number;
  /**
   * It may be greater than the duration, for instance while the length is still 0. The slider and
   * the end time below each allow for that.
   */
  value: number;
  containerStyle?: StyleProp<ViewStyle>;
}

const row: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 10 };
/** As wide as most times are: the slider beside it stays where it is while they change. */
const time: TextStyle = { fontSize: 14, lineHeight: 18, minWidth: 40, fontVariant: ['tabular-nums'] };

/**
 * The outer groups both have `flex: 1`, which keeps the centre in the middle even if one of them
 * is empty. On a low screen there is no start group to balance, so the end takes just its own
 * width.
 */
const getStyle = (_theme: StyleTheme, media: MediaQuery, { height }: Size) => {
  // Returned with the styles, so that the layout and the elements follow the same decision.
  const isSmall = ifScreenHeightIsSmall(height);
  // Shared by the buttons and the slider, which keeps their edges in line. Spreading null adds
  // nothing, so a low screen gets no limit on the width.
  const column: ViewStyle | null = isSmall ? null : media.md({ width: '100%', maxWidth: 380, alignSelf: 'center' });
  // The slider's basis of 200 decides when it wraps. In a window of 360 the padding leaves 320; if
  // the buttons take 150 and the gap 10, only 160 remain, so the slider moves to the next line and
  // grows to fill it.
  return {
    isSmall,
    container: { paddingHorizontal: 20, paddingVertical: isSmall ? 10 : 20 } as ViewStyle,
    // In a narrow window the slider goes below the controls.
    content: (isSmall ? { ...row, flexWrap: 'wrap', justifyContent: 'center' } : {}) as ViewStyle,
    message: { marginBottom: 10, fontSize: 12, lineHeight: 14, textAlign: 'center' } as TextStyle,
    interactions: { ...row, justifyContent: 'center', ...column } as ViewStyle,
    start: { ...row, flex: 1 } as ViewStyle,
    center: row,
    end: { ...row, flex: isSmall ? undefined : 1, justifyContent: 'flex-end' } as ViewStyle,
    position: (isSmall
      ? { ...row, flexGrow: 1, flexShrink: 1, flexBasis: 200 }
      : { marginTop: 10, ...column }) as ViewStyle,
    slider: (isSmall ? { flex: 1 } : {}) as ViewStyle,
    times: { flexDirection: 'row', justifyContent: 'space-between' } as ViewStyle,
    currentTime: time,
    endTime: { ...time, textAlign: 'right' } as TextStyle,
  };
};

/** The player's controls, and how far the recording is. */
export const MediaPlayerFooterView = mediaView(
  MediaLibraryConfiguration.ComponentNames.mediaPlayerFooter,
  getStyle,
)((props: FooterProps & BoundProps<typeof getStyle>) => {
  const { message, disabled, interactions, onChange, duration, value, style, localization } = props;
  // On a low screen `start` is not drawn below, so what should be seen there has to arrive in
  // `center` or `end`.
  const { start, center, end } = extractInteractions(interactions, style.isSmall);
  const draw = (group: MediaInteraction[]) =>
    group.map((interaction) => <MediaPlayerInteractionView key={interaction.action} interaction={interaction} />);
  // Without this interaction neither the slider nor the times are drawn. A live stream that has it
  // gets a slider that is disabled.
  const hasPosition = interactions.some(({ action }) => action === MediaInteractionActionsDTO.changePlaybackPosition);
  // Both times are built once and placed by the layout: beside the slider on a low screen, below
  // it otherwise.
  const currentTime = (
    <ThemedText light textStyle={style.currentTime}>
      {secondsToMinutes(value)}
    </ThemedText>
  );
  // The end is never shown as earlier than the current time. At 65 seconds with a duration of 90
  // it reads 1:30, and with an unknown duration of 0 it reads 1:05, like the current time.
  const endTime = (
    <ThemedText light textStyle={style.endTime}>
      {secondsToMinutes(Math.max(value, duration))}
    </ThemedText>
  );
  // The slider's value is held within its range: 92 seconds of 90 are drawn as 90. On a low screen
  // the end group is left out when it is empty, because even an empty view would add a gap to the
  // row.
  return (
    <View style={[style.container, props.containerStyle]}>
      {message ? (
        <ThemedText light role="alert" textStyle={style.message}>
          {message}
        </ThemedText>
      ) : null}
      <View style={style.content}>
        <View style={style.interactions}>
          {style.isSmall ? null : <View style={style.start}>{draw(start)}</View>}
          <View style={style.center}>{draw(center)}</View>
          {style.isSmall ? null : <View style={style.end}>{draw(end)}</View>}
        </View>
        {hasPosition && (
          <View style={style.position}>
            {style.isSmall && currentTime}
            <SliderView
              aria-label={localization.position || 'Position'}
              value={Math.min(value, duration)}
              endValue={duration}
              disabled={disabled}
              progressColor="#fff"
              trackColor="rgba(255, 255, 255, 0.3)"
              thumbColor="#fff"
              containerStyle={style.slider}
              onChange={(position) => {
                // Asked here as well, so that `onChange` stays quiet for a live stream whatever
                // the slider reports.
                if (!disabled) onChange(position);
              }}
            />
            {style.isSmall ? (
              endTime
            ) : (
              <View style={style.times}>
                {currentTime}
                {endTime}
              </View>
            )}
          </View>
        )}
        {style.isSmall && end.length > 0 && <View style={style.end}>{draw(end)}</View>}
      </View>
    </View>
  );
});
