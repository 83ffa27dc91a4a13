import type { ReactElement } from 'react';
import type { RefreshControlProps } from 'react-native';
import type { ImageReference, StyleRecord } from '#/Core/Frame/Contracts/configuration';
import type { DatetimeFormatting, Id, MenuOption, TemplateSection } from '../Data/types';
import type { Pressed } from '../Domain/Templates/types';

/** What a page gives its sections. Each takes what it needs. */
export interface TemplateSectionProps<V = TemplateSection> {
  value?: V;
  onPress?: (pressed: Pressed) => void;
  /** Settles when the search has ended. */
  onSearch?: (phrase: string) => Promise<unknown> | void;
  /** All that a search field stands with: what it has found. */
  found?: readonly TemplateSection[];
  refreshControl?: ReactElement<RefreshControlProps>;
  /** Places the section. */
  containerStyle?: StyleRecord;
  defaultDatetimeFormatting?: DatetimeFormatting | null;
}

/** An entry of the tab bar or the side menu. */
export interface MenuEntry extends Omit<MenuOption, 'id' | 'resource_name' | 'icon_url'> {
  /** Of the studio's page; the application's own entries have none. */
  id?: Id;
  icon_url?: ImageReference;
  hidden?: boolean;
  onPress(): void;
}

/** A screen with parts that open other screens. They tell it what to cover itself for, and what went wrong. */
export interface OpeningHost {
  onLoadingStart?: () => void;
  /** Also as soon as another screen is open, whatever still happens there. */
  onLoadingEnd?: () => void;
  onError?: (error: Error) => void;
}
