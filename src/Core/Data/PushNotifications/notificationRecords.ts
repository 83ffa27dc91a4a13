import { PushNotificationAction, type PushNotification } from '#/Core/Frame/Contracts/pushNotifications';
import { isRecord, type PlainRecord } from '#/Core/Frame/Helpers/isRecord';
import type { PushNotificationRecord } from './types';

/** Whether it is shown on the card: a link is followed at once, and of an expired one the user is only told. */
export const isForCard = ({ action, valid_to }: PushNotification): boolean =>
  action !== PushNotificationAction.navigate_to_deep_link && !(valid_to && new Date().getUnix() > valid_to);

export function fromServer({ id, status, action, created_at, payload }: PushNotificationRecord): PushNotification {
  const { title, description, image_url, cta_button } = payload?.popup ?? {};
  return {
    id,
    status,
    action: action ?? PushNotificationAction.navigate_to_notification,
    title,
    description,
    image_url,
    cta_title: cta_button?.title,
    deep_link: cta_button?.deep_link,
    valid_to: payload?.valid_to,
    created_at,
  };
}

/** `id` is the device's own, for notifications whose data names none. */
export function fromDevice(id: string, data: PlainRecord): PushNotification {
  const validTo = toNumber(data.valid_to);
  return {
    id: toText(data.id) ?? id,
    status: toNumber(data.status),
    action: toNumber(data.action) ?? PushNotificationAction.navigate_to_notification,
    title: toText(data.popupTitle),
    description: toText(data.popupDescription),
    image_url: toText(data.popupImageUrl),
    cta_title: toText(data.popupButtonTitle),
    deep_link: isRecord(data.cta_button) ? toText(data.cta_button.deep_link) : undefined,
    // Milliseconds, unlike on the server.
    valid_to: validTo && Math.trunc(validTo / 1000),
    created_at: toNumber(data.created_at),
  };
}

/** Push services carry texts alone, so whatever has more structure travels as JSON in `custom`. */
export function withCustom(data: PlainRecord): PlainRecord {
  if (typeof data.custom !== 'string') return data;
  try {
    const custom: unknown = JSON.parse(data.custom);
    return isRecord(custom) ? { ...data, ...custom } : data;
  } catch {
    return data;
  }
}

function toText(value: unknown): string | undefined {
  return typeof value === 'string' || typeof value === 'number' ? String(value) || undefined : undefined;
}

function toNumber(value: unknown): number | undefined {
  const text = toText(value);
  const number = Number(text);
  return text === undefined || Number.isNaN(number) ? undefined : number;
}
