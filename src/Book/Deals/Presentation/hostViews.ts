import { createElement } from 'react';
import type { DealsProps } from '../types';
import { lateScreens } from './lateScreens';

/** A studio's offers in two lists. Where they come from and what they lead to is up to the host. */
export const Deals = ({ payload, onSuccess, onLoadMore }: DealsProps) =>
  createElement(lateScreens('DealsScreen'), { ...payload, onSelected: onSuccess, onLoadMore });
