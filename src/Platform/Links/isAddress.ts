/** What is shared may be a plain text, such as a referral code, which no sheet accepts as an address. */
export const isAddress = (text: string): boolean => /^https?:\/\/\S+$/i.test(text);
