import type { StyleRecord } from '../Contracts/configuration';
import type { Size } from '../Theme/screen';
import { createMediaQuery } from './createMediaQuery';
import type { AnimationOperations, ComponentOptions, CoreUseCases } from './types';

/** A view's own style with the server's changes laid over it. */
export function computeStyle(
  { style = {}, moduleName = '', componentName = '' }: ComponentOptions,
  { getAppConfigurationUseCase, getThemeUseCase }: CoreUseCases,
  { useAnimatedValue, useSimpeAnimatedValue, getAnimationValue, getAnimation }: AnimationOperations,
  window: Size,
  props: object,
): StyleRecord {
  const compute = (): StyleRecord => {
    if (typeof style !== 'function') return style;
    const operations = { useAnimatedValue, useSimpeAnimatedValue, getAnimationValue, getAnimation };
    const theme = { ...operations, ...getAppConfigurationUseCase.configuration.value.application?.theme };
    return style(theme, createMediaQuery(window.width), window, props);
  };
  return getThemeUseCase.execute(compute(), moduleName, componentName);
}
