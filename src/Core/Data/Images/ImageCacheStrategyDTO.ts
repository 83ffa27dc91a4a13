/** When a view's picture is downloaded, in the words of the configuration. */
export const ImageCacheStrategyDTO = {
  /** As soon as the view asks for it. */
  perloadAll: 'preload_all',
  /** Once the view has come on screen. */
  lazyLoad: 'lazy_load',
} as const;

export const isImageCacheStrategy = (value: unknown): boolean =>
  Object.values<unknown>(ImageCacheStrategyDTO).includes(value);
