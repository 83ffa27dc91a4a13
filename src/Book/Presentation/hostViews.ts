import { createElement, useMemo } from 'react';
import { useObservable } from '#/Core/Frame/Observables/useObservable';
import type { ModuleProps } from '#/Core/Presentation/Navigation/Navigator/ModuleView';
import { BookExternalScreens, BookScreens } from './BookScreens';
import { lateScreens } from './lateScreens';

/** The booking alone, for hosts that don't have its screens among their own. */
export const BookComponent = ({ navigation }: Pick<ModuleProps, 'navigation'>) => {
  const external = useObservable(BookExternalScreens);
  const screens = useMemo(() => [...BookScreens, ...external], [external]);
  return createElement(lateScreens('RootScreenComponent'), { navigation, screens });
};
