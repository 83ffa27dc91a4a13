export { Image as VectorImage } from 'react-native';
