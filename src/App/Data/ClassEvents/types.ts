import type { Token } from '#/Core/Frame/Container/types';
import type { ImageReference } from '#/Core/Frame/Contracts/configuration';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { ClassEventRecord, DatetimeFormatting, Id, Placeholders } from '../types';

/** One class of the business, with what the present customer can do about it. The server alone decides that. */
export interface ClassEvent extends ClassEventRecord {
  /** With markup. */
  description?: string;
  participants_count?: number;
  background_image_url?: string;
  /** The same picture in several proportions. */
  image_urls?: Record<string, string>;
  /** For all of its texts. */
  placeholders?: Placeholders;
  datetime_formatting?: DatetimeFormatting;
  cta_button?: {
    title?: string;
    subtitle?: string;
    /** "enroll", "unenroll" and "join" are known; any other one follows its link. */
    action?: { type?: string; deep_link?: string };
    /** What the customer is asked first. */
    alert?: { title?: string; description?: string };
  };
  /** Of `starts_at`. The device adds it. */
  starts_at_date?: Date;
}

/** What the application says about classes. The business may say it otherwise. */
export interface ClassEventTexts {
  successful_enroll_title: string;
  successful_enroll_description: string;
  successful_unenroll_title: string;
  successful_unenroll_description: string;
  /** The answers to the question before it. */
  deny: string;
  accept: string;
  /** After their number. */
  people: string;
  /** Units of a length; "h" stands where minutes follow. */
  hour: string;
  hours: string;
  min: string;
  mins: string;
  h: string;
}

/** Holds one class at a time: the one that was asked for or changed last. */
export interface IClassEventsRepository {
  readonly classEvent: Observable<ClassEvent | undefined>;
  getClassEventLocalization(): Observable<ClassEventTexts>;
  /** The pictures of participants, beginning and length. Each may be missing. */
  getClassEventAssets(): Array<ImageReference | undefined>;
  /** The held class, if it is this one. */
  getClassEventSync(id: Id): ClassEvent | null;
  /** Asks the server unless the class is held already; with `force` in any case. */
  getClassEvent(id: Id, force?: boolean): Promise<Observable<ClassEvent | undefined>>;
  /** After both the class is held as it has become. */
  enroll(id: Id): Promise<Observable<ClassEvent | undefined>>;
  unenroll(id: Id): Promise<Observable<ClassEvent | undefined>>;
}

export const IClassEventsRepositoryType: Token<IClassEventsRepository> = { description: 'IClassEventsRepository' };
