import type { PropsWithChildren, ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { Announcement } from '#/Core/Presentation/Components/Kit/Announcement';
import { useCrossFade } from '../Sign/useCrossFade';

interface OutcomeProps {
  isDone: boolean;
  /** Of each of the two fades, in milliseconds. */
  duration: number;
  /** Across the green circle. */
  badgeSize: number;
  /** What stands below the circle. */
  outcome: ReactNode;
  /** The same for customers who don't see it. */
  announcement: string;
}

export const getBadgeSize = (media: MediaQuery): number => (media.sm({}) ? 72 : 120);

/** A form that gives way to its outcome, once what it is for is done. */
export function OutcomeView(props: PropsWithChildren<OutcomeProps>) {
  const { isDone, duration, badgeSize: size, outcome, announcement, children } = props;
  const [isTurned, opacity] = useCrossFade(isDone, duration);
  return (
    <Animated.View style={{ opacity }}>
      {isTurned ? (
        <View style={styles.outcome}>
          <View style={[styles.badge, { width: size, height: size, borderRadius: size / 2 }]}>
            <IconComponent name="kq-check" size={size / 2} color="#fff" />
          </View>
          {outcome}
        </View>
      ) : (
        children
      )}
      <Announcement text={isTurned ? announcement : ''} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  outcome: { alignItems: 'center' },
  badge: { alignItems: 'center', justifyContent: 'center', marginBottom: 30, backgroundColor: '#25AF88' },
});
