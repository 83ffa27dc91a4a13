/** Up to how many points across a screen is of which sizes, the best fit first. */
const SCREEN_SIZES: ReadonlyArray<readonly [width: number, sizes: string]> = [
  [568, 'extra-small,small'],
  [667, 'small,extra-small'],
  [736, 'medium,small'],
  [812, 'large,medium'],
  [Infinity, 'extra-large,large'],
];

/** What the server calls the application, whatever platform it runs on. */
export const DEVICE_TYPE = 'android-app,app';

export const getScreenSize = (width: number): string => SCREEN_SIZES.find(([most]) => width <= most)![1];

/** The kind of device as the server chooses contents by it. */
export const describeDevice = (screenWidth: number): string =>
  `screen-size=${getScreenSize(screenWidth)};type=${DEVICE_TYPE}`;
