import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getCountry } from './countries';

const flags = require('#/Core/Assets/Images/flags.png');

interface CountryProps {
  /** The country's two letters. One that no country has shows a globe. */
  code?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A country's flag. All flags are one picture, which is moved below a window. */
export const CountryView = ({ code, containerStyle }: CountryProps) => (
  <View aria-hidden style={[styles.window, containerStyle]}>
    {code ? (
      <Image
        source={flags}
        resizeMode="contain"
        // Android would shrink a picture as wide as this one, and the flags would be blurred.
        resizeMethod="none"
        style={[styles.flags, { marginLeft: -Math.abs(getCountry(code)?.image_position ?? 0) }]}
      />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  window: { width: 20, height: 15, overflow: 'hidden' },
  flags: { width: 5762, height: 15 },
});
