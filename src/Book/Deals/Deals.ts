import { createElement } from 'react';
import { lateScreens } from './lateScreens';
import type { DealsProps } from './types';

/** A studio's offers in two lists. Where they come from and what they lead to is up to the host. */
export const Deals = ({ payload, onSuccess, onLoadMore }: DealsProps) =>
  createElement(lateScreens('DealsScreen'), { ...payload, onSelected: onSuccess, onLoadMore });
