import type { ShareTexts } from './types';

export interface ShareTarget {
  label: string;
  /** Where the target takes over. What stands in braces is replaced by what is shared. */
  address: string;
}

/** Everything that a target may be told: the text, and what the business has set for it. */
type Shared = ShareTexts & { url: string } & Record<string, unknown>;

const targets = new Map<string, ShareTarget>([
  ['email', { label: 'Email', address: 'mailto:?subject={subject}&body={url}' }],
  ['facebook', { label: 'Facebook', address: 'https://www.facebook.com/sharer/sharer.php?u={url}' }],
  [
    'messenger',
    {
      label: 'Messenger',
      address: 'https://www.facebook.com/dialog/send?app_id={appId}&link={url}&redirect_uri={url}',
    },
  ],
  ['hatena', { label: 'Hatena', address: 'https://b.hatena.ne.jp/add?mode=confirm&url={url}&title={title}' }],
  ['instapaper', { label: 'Instapaper', address: 'https://www.instapaper.com/hello2?url={url}&title={title}' }],
  ['line', { label: 'Line', address: 'https://social-plugins.line.me/lineit/share?url={url}&text={title}' }],
  ['linkedin', { label: 'Linkedin', address: 'https://www.linkedin.com/sharing/share-offsite/?url={url}' }],
  ['livejournal', { label: 'Live', address: 'https://www.livejournal.com/update.bml?subject={title}&event={url}' }],
  ['mailru', { label: 'Mail', address: 'https://connect.mail.ru/share?url={url}&title={title}' }],
  ['ok', { label: 'Ok', address: 'https://connect.ok.ru/offer?url={url}&title={title}' }],
  [
    'pinterest',
    {
      label: 'Pinterest',
      address: 'https://www.pinterest.com/pin/create/button/?url={url}&media={media}&description={title}',
    },
  ],
  ['pocket', { label: 'Pocket', address: 'https://getpocket.com/save?url={url}&title={title}' }],
  ['reddit', { label: 'Reddit', address: 'https://www.reddit.com/submit?url={url}&title={title}' }],
  ['telegrams', { label: 'Telegrams', address: 'https://t.me/share/url?url={url}&text={title}' }],
  [
    'tumblr',
    { label: 'Tumblr', address: 'https://www.tumblr.com/widgets/share/tool?canonicalUrl={url}&title={title}' },
  ],
  ['twitter', { label: 'Twitter', address: 'https://twitter.com/intent/tweet?url={url}&text={title}' }],
  ['viber', { label: 'Viber', address: 'viber://forward?text={url}' }],
  ['vk', { label: 'Vk', address: 'https://vk.com/share.php?url={url}&title={title}' }],
  ['whatsapp', { label: 'Whatsapp', address: 'https://wa.me/?text={url}' }],
  ['workplace', { label: 'Workplace', address: 'https://work.workplace.com/sharer.php?u={url}' }],
]);

/** None for the system's sheet, for copying and for keys that a newer server may know. */
export const getShareTarget = (key: string): ShareTarget | undefined => targets.get(key);

export const getShareAddress = ({ address }: ShareTarget, shared: Shared): string =>
  address.replaceAll(/\{(\w+)\}/g, (_, name: string) =>
    encodeURIComponent(String((shared[name] ?? '') as string | number)),
  );
