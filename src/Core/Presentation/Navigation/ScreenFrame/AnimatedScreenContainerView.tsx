import type { ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { Animated, type ViewProps } from 'react-native';
import { useAnimation } from '#/Core/Presentation/Components/Motion/useAnimation';

interface Props extends ViewProps {
  navigation: Pick<NativeStackNavigationProp<ParamListBase>, 'addListener'>;
}

/** Content that appears by fading in, and fades with its screen. */
export function AnimatedScreenContainerView({ navigation, style, ...props }: Props) {
  const [opacity, fade] = useAnimation({ duration: 300 });
  useEffect(() => {
    void fade(1);
    const follow = ({ data }: { data: { closing: boolean } }) => void fade(data.closing ? 0 : 1);
    const ends = [navigation.addListener('transitionStart', follow), navigation.addListener('transitionEnd', follow)];
    return () => ends.forEach((end) => end());
  }, [navigation, fade]);
  return <Animated.View {...props} style={[style, { opacity }]} />;
}
