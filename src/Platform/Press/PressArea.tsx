/** Anything that can be pressed and is no plain button. */
export { Pressable as PressArea } from 'react-native';
