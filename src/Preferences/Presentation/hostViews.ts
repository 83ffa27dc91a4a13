import { createElement, type ComponentProps } from 'react';
import { RootScreenComponent } from './RootScreenComponent';

/** For the account settings. What it draws is loaded with its first drawing. */
export const PreferencesCard = (props: ComponentProps<typeof RootScreenComponent>) =>
  createElement(RootScreenComponent, props);
