import { type ComponentProps, createElement, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ModuleProps } from '#/Core/Presentation/Navigation/Navigator/ModuleView';
import type { Id } from '../types';
import { BookExternalScreens, BookScreens } from './BookScreens';
import { lateScreens } from './lateScreens';
import type { ServiceSearchComponent as ServiceSearch } from './Search/ServiceSearchComponent';

/** The booking alone, for hosts that don't have its screens among their own. */
export const BookComponent = ({ navigation }: Pick<ModuleProps, 'navigation'>) => {
  const [screens] = useState(() => [...BookScreens, ...BookExternalScreens]);
  return createElement(lateScreens('RootScreenComponent'), { navigation, screens });
};

/** Finds a service to book, for hosts that begin bookings on a page of their own. */
export const ServiceSearchComponent = (props: ComponentProps<typeof ServiceSearch>) =>
  createElement(lateScreens('ServiceSearchComponent'), props);

/** How far the booking under way has come. */
export const BookingProcessProgressBarComponent = () =>
  createElement(lateScreens('BookingProcessProgressBarComponent'));

/** Why to book here. */
export const BenefitsSectionComponent = (props: { containerStyle?: StyleProp<ViewStyle> }) =>
  createElement(lateScreens('BenefitsSectionComponent'), props);

/** The end of one booking. */
export const FinishScreenComponent = (props: { route: { params: { id: Id } } }) =>
  createElement(lateScreens('FinishScreenComponent'), props);
