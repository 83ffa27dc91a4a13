import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { LiveText } from '#/Platform/Focus/LiveText';
import { useAnnouncement } from './useAnnouncement';

/** Reads out each new text, which is not seen. It stands there while it is empty too: browsers read out changes only. */
export function Announcement({ text }: { text: string }) {
  useAnnouncement(text);
  return <LiveText text={text} />;
}

/** What a search has found, for customers who do not see the list change below the field. */
export const describeResults = (count: number, texts: LocalizationTexts): string =>
  count ? `${texts.results || 'Results'}: ${count}` : texts.no_results_found || 'No results found!';
