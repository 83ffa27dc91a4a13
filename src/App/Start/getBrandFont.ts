import type { Typeface } from '#/Core/Frame/Contracts/application';

export const getBrandFont = (): Typeface => ({
  name: 'montserrat',
  stylesheet: 'https://fonts.googleapis.com/css2?family=Montserrat:wght@300;400;500;600;700&display=swap',
  light: require('../../../assets/fonts/Montserrat/Montserrat-Light.otf'),
  regular: require('../../../assets/fonts/Montserrat/Montserrat-Regular.otf'),
  medium: require('../../../assets/fonts/Montserrat/Montserrat-Medium.otf'),
  semibold: require('../../../assets/fonts/Montserrat/Montserrat-SemiBold.otf'),
  bold: require('../../../assets/fonts/Montserrat/Montserrat-Bold.otf'),
});
