import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';

/** What claiming an account is for. The screen and the button have texts of their own, with the same names. */
export const getExplanation = (texts: LocalizationTexts): string =>
  texts.description ||
  texts.if_youve_booked_a_service_via_phone_or_email_previously_you_already_have_an_account_with_us_you_probably_dont_have_a_password_yet_though_select_claim_your_account_to_get_one ||
  "If you've booked a service via phone or email previously, you already have an account with us.";
