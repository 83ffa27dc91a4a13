import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';

interface MailRequestTexts {
  title: string;
  description: string;
  button: string;
  /** Once the mail is sent. */
  success: string;
}

const CLAIM_DESCRIPTION =
  "Please enter the email address you've provided when you've booked your service over the phone or chat. \n\n" +
  "We'll send you an email containing a verification link that enables you to access your bookings.";

export const getClaimAccountTexts = (texts: LocalizationTexts): MailRequestTexts => ({
  title: texts.title || texts.claim_my_account || 'Claim my account',
  description:
    texts.description ||
    texts.please_enter_the_email_address_youve_provided_when_youve_booked_your_service_over_the_phone_or_chat ||
    CLAIM_DESCRIPTION,
  button: texts.submit_button_label || texts.claim_account || 'Claim account',
  success: texts.success_description || 'Please check your email and click the link to reset your password.',
});

export const getResetPasswordTexts = (texts: LocalizationTexts): MailRequestTexts => ({
  title: texts.title || texts.forgot_your_password_reset || 'Forgot your password? Reset it here.',
  description:
    texts.description ||
    texts.enter_your_email_address_below_and_we_will_send_you_an_email_to_set_your_new_password ||
    'Enter your email address below and we will send you an email to set your new password.',
  button: texts.submit_button_label || texts.send_reset_link || 'Send reset link',
  success: texts.success_description || 'Please check your email and click the link to reset your password.',
});

export const getRequestAutoLoginTokenTexts = (texts: LocalizationTexts): MailRequestTexts => ({
  title: texts.title || texts.request_auto_login_token || 'Request auto login token',
  description: texts.description || texts.please_enter_the_email_address || 'Please enter the email address.',
  button: texts.submit_button_label || texts.request_token || 'Request token',
  success: texts.success_description || 'Please check your email and click the link access your account.',
});
