/*
 * Holds the studio's longer texts as plain data: a key leads to a title and its paragraphs. The
 * phone number is put in once, when the module loads. Some rules are told in several places, so a
 * change has to reach them all: the 24 hours stand under terms and cancel and again in
 * services.ts, and the three months of rest under pause and again in membership.ts.
 */
import { PHONE } from '../address';

/**
 * The shape of one text. Since pages is typed by any string, the compiler does not list the valid
 * keys, and a key that is not there gives undefined at run time.
 */
interface Page {
  title: string;
  /**
   * One entry for each paragraph, in reading order. The texts here are written without tags,
   * unlike the descriptions in media.ts.
   */
  paragraphs: string[];
}

/** Texts of the studio that the application shows as web pages, by the last part of their address. */
export const pages: Record<string, Page> = {
  terms: {
    title: 'Terms',
    paragraphs: [
      'These terms hold between you and Lumet Studio, The Glasshouse, 2 Canal Reach, London N1, whenever you book with us or use our application.',
      'A booking is made as soon as we confirm it. Please come ten minutes early; a treatment that starts late ends on time, for the sake of whoever comes next.',
      'You can move or cancel a booking free of charge until 24 hours before it begins. After that we charge half the price, and the whole price if we wait in vain.',
      'Our sessions do you good, but they are no medical treatment. Tell us about injuries, pregnancy and heart conditions, and ask your doctor when in doubt.',
      'What you hear and see in the application is for you alone. Please do not copy it or pass it on.',
    ],
  },
  privacy: {
    title: 'Privacy',
    paragraphs: [
      'We keep what we need to look after you: your name, how to reach you, your bookings, and what you tell us about your health for a treatment.',
      'Your therapist reads your health notes, nobody else. We delete them a year after your last visit.',
      'Card numbers never reach us. Our payment service keeps them and only tells us whether a payment went through.',
      'You can see, correct and delete your data at any time. Write to privacy@lumet.test or ask at the desk.',
    ],
  },
  cancel: {
    title: 'Changing your mind',
    paragraphs: [
      'Until 24 hours before it begins you can move or cancel a booking free of charge.',
      `Call us on ${PHONE}, and it is done in a minute.`,
      'A membership ends by itself with the time that you have paid for, unless you renew it.',
    ],
  },
  pause: {
    title: 'Take a break',
    paragraphs: [
      'Life has its seasons. We can rest your membership for up to three months, and your credit waits for you.',
      `Call us on ${PHONE}, and it is done in a minute.`,
    ],
  },
  welcome: {
    title: 'Five minutes to arrive',
    paragraphs: [
      'Sit so that your feet touch the floor. Let your hands rest where they are.',
      'Breathe in through the nose and count to four. Breathe out through the mouth, as if through a straw, and count to six.',
      'When thoughts come, let them pass like boats on the canal. You need not board any of them.',
      'After ten breaths look up, and find three things in the room that you had not noticed before.',
    ],
  },
};
