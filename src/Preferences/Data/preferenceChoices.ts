import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { ChannelLabels, PreferenceGroup } from './types';

/** The server's key of the channel that the device has a say in. */
export const PUSH = 'allow_mk_push_notification';

/** What else stands in the server's record. */
const NO_CHANNELS = ['id', 'preferences_submitted'];

const getTitle = (channel: ChoiceItem['id'], labels: ChannelLabels): string =>
  labels[`${channel}_input_label`] || String(channel);

/** One switch for each channel of the server's record, in its order. */
export function createChoices(
  data: Record<string, unknown> | PreferenceGroup[] | null | undefined,
  labels: ChannelLabels,
): PreferenceGroup[] {
  if (!data) return [];
  if (Array.isArray(data)) return data;
  const channels = Object.entries(data).filter(([key]) => !NO_CHANNELS.includes(key));
  const choice_items = channels.map(([id, isAllowed]) => ({
    id,
    value: isAllowed ? 1 : 0,
    description: '',
    type: 'check',
    title: getTitle(id, labels),
    choice_items: [],
    customize: { dir: 'reverse' },
  }));
  return [{ id: 'preferences', title: '', description: '', choice_items }];
}

const mapItems = (choices: PreferenceGroup[], map: (item: ChoiceItem) => ChoiceItem): PreferenceGroup[] =>
  choices.map((group) => ({ ...group, choice_items: group.choice_items.map(map) }));

export const setChoice = (choices: PreferenceGroup[], id: ChoiceItem['id'], value: unknown): PreferenceGroup[] =>
  mapItems(choices, (item) => (item.id === id ? { ...item, value } : item));

export const setLabels = (choices: PreferenceGroup[], labels: ChannelLabels): PreferenceGroup[] =>
  mapItems(choices, (item) => ({ ...item, title: getTitle(item.id, labels) }));

/** The channels as the server takes them. */
export const getChannels = (choices: PreferenceGroup[]): Record<string, boolean> =>
  Object.fromEntries(choices.flatMap((group) => group.choice_items.map(({ id, value }) => [id, Boolean(value)])));
