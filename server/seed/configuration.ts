import type { ConfigurationTree, ModuleSection } from '#/Core/Frame/Contracts/configuration';
import { PHONE, STUDIO_URL } from '../address';
import { bannerOf } from './banner';
import { benefitsOf } from './benefits';
import { file } from './files';
import { membership } from './membership';
import { passwordRule } from './validations';

const passwordErrors = {
  old_password_input_error: 'Please enter your old password.',
  new_password_input_error: passwordRule,
  confirm_new_password_input_error: passwordRule,
};

/** At each place that asks for it. */
const consent = {
  i_have_read_and_agree_with: 'I have read and agree with the',
  privacy_policy: 'privacy policy',
  and: 'and the',
  terms_and_conditions: 'terms',
  field_is_required: 'We cannot go on without your consent.',
};

/** Of a booking that a host opens by itself, before its summary: there it is only saved. */
const saving = { title: 'Your booking', submit: 'Save' };

/** At the end of a booking. */
const rating = {
  rate_your_booking_experience: 'How was the booking?',
  what_should_we_do_to_improve_your_experience: 'What could we do better?',
  thank_you_for_sharing_your_feedback: 'Thank you, that helps us.',
  submit: 'Send',
};

const mailed = 'We have sent you an email';
/** Of the forms in which a provider takes a payment. */
const not_loaded = 'The payment service cannot be loaded at the moment.';

/**
 * What the application becomes for the customers of this studio. It is laid over the defaults that the application
 * brings along, so it holds only what differs from them. Addresses and tokens of the server itself never stand here.
 */
export const configuration = (): ConfigurationTree => ({
  brand_name: 'Lumet',
  website_url: STUDIO_URL,
  phone: PHONE,
  meta_properties: { favicon_url: file('logo-colored.png'), share: { title: 'Lumet' } },
  privacy_policy_url: `${STUDIO_URL}/pages/privacy`,
  terms_and_conditions_url: `${STUDIO_URL}/pages/terms`,
  cancel_policy_url: `${STUDIO_URL}/pages/cancel`,
  membership_service_id: 900,
  onboarding_service_id: 103,
  profile_layout_config: bannerOf('New here?', 'Begin with a first consultation.'),
  // The offers' own texts and pictures stand here and in no module.
  texts: {
    deals_tab_text: 'Deals',
    treats_tab_text: 'Treats',
    deals_title: 'This month',
    deals_description: 'Good hours at a good price, as long as there is room.',
    treats_title: 'For you',
    treats_description: 'Little extras for those who come again.',
    treats_load_text: 'Show more',
  },
  assets: {
    images: {
      deals_tab_icon: 'kq-calendar',
      treats_tab_icon: 'kq-treats',
      default_card_img_url: file('lotus-wide.jpg'),
    },
  },
  customer: {
    settings: { country_code: 'GB' },
    texts: {
      // These reach every component, so a word like "title" would stand everywhere.
      general: {
        onWelcomeTitle: 'A quiet hour is waiting',
        onWelcomeDescription: 'Classes, treatments and sessions for home, from our studio by the canal.',
        license_agreement: 'Terms',
        terms_and_conditions: 'Terms',
        privacy_policy: 'Privacy',
        build_information: 'Build information',
        all_rights_reserved: 'All rights reserved',
        payment_is_unsuccessful: 'The payment did not go through.',
        more_details: 'More details',
        select_your_region: 'Choose your region',
        no_results_found: 'Nothing found',
        ok: 'OK',
      },
    },
  },
  application: application(),
  account: {
    components: {
      account_details: { password_panel: { edit_form: passwordErrors } },
      change_password: passwordErrors,
      account_settings_screen: { title: 'Account' },
      contacts_details: {
        contact_details: 'Contact details',
        e_mail_address: 'Email',
        default_address_for_contact: 'We write to this address.',
        address_form_line_two: 'Flat or house number',
        post_code: 'Postcode',
        default_number_for_contact: 'We call this number.',
        phones: { add_form: { phone_input_placeholder: { gb: '7400 123456' } } },
      },
      account_management: {
        request_account_deletion: 'Delete account',
        description: 'We are deleting your account. You will get an email as soon as it is done.',
      },
      communication_preferences: {
        description: 'Offers and news from the studio, only in the ways you choose.',
        allow_mk_email_input_label: 'Email',
        allow_mk_letter_input_label: 'Letter',
        allow_mk_sms_input_label: 'Text message',
        allow_mk_messenger_input_label: 'Messenger',
      },
      deletion: {
        close_account: 'Delete account',
        request_account_deletion: 'Delete account',
        select_reason: {
          content: {
            title: 'We are sad to see you go.',
            items: ['Your bookings, favourites and credits go with your account.', 'So does your membership.'],
          },
          reason_field_label: 'Why are you leaving?',
          password_field_label: 'Your password, so that we know it is you',
          reasons: [
            { label: 'I have no time for it', selected: false, requires_comment: false },
            { label: 'I have moved away', selected: false, requires_comment: false },
            { label: 'I was not happy', selected: false, requires_comment: true },
            { label: 'Something else', selected: false, requires_comment: true },
          ],
        },
      },
    },
  },
  auth: {
    components: {
      welcome_screen: { title: 'Welcome to Lumet', sign_up: 'Sign up', sign_in: 'Sign in' },
      sign_in_form: {
        email_error: 'Please enter your email address.',
        log_in: 'Sign in',
        dont_have_an_account_yet: 'No account yet?',
        have_you_booked_via_phone_chat: 'Have you booked by phone or chat?',
      },
      sign_up_form: {
        first_name_error: 'Please enter your first name.',
        last_name_error: 'Please enter your last name.',
        email: 'Email',
        email_error: 'Please enter your email address.',
        password_error: passwordRule,
        repeat_password_error: 'The two passwords differ.',
        phone_error: 'Please enter your phone number.',
        ...consent,
        preferences: 'I would like offers and news by (optional):',
        sms: 'Text message',
        submit_btn: 'Sign up',
        claim_description: 'Have you booked by phone or chat?',
      },
      claim_account_info: { dismiss: 'Not now' },
      claim_account: {
        title: 'Claim your account',
        description:
          'Which email address did you give us by phone or chat? We will send it a link that leads to your bookings.',
        success_title: mailed,
        success_description: 'Click the link in the email to see your bookings.',
      },
      reset_password: {
        title: 'Forgot your password?',
        success_title: mailed,
      },
      request_auto_login_token_screen: {
        title: 'Sign in without a password',
        description: 'We will send you an email with a link that signs you in.',
        submit_button_label: 'Send link',
        success_title: mailed,
        success_description: 'Click the link in the email to sign in.',
      },
    },
    // Calm where the logo and the white texts stand.
    assets: {
      images: {
        logo_url: file('logo.png'),
        horizontal_logo_url: file('logo-horizontal.png'),
        // Of "Lumet ID", drawn in the colour of its text.
        oauth_url: file('icons/classes.png'),
        background_url: file('evening-tall.jpg'),
      },
    },
    theme: {
      layouts: {
        // On a dark picture, in the colour of the platform's splash screen until that is there.
        splash_screen: { container: { backgroundColor: '#3c0e5b' } },
        sign_screen: { container: { backgroundColor: '#3c0e5b' }, theme: { scheme: 'dark' } },
        welcome_screen: { theme: { scheme: 'dark' } },
        text_button: { text: { color: '#703597' } },
        // The buttons of all providers are white, which could not be told from a white ground.
        oauth_button: { container: { borderWidth: 1, borderColor: '#d9cfe0' } },
      },
    },
  },
  book: {
    settings: {
      disable_header: false,
      disable_close: false,
      disable_sidebar: false,
      disable_thank_you: false,
      disable_thank_you_refference: false,
      disable_thank_you_rate: false,
      skip_summary_step: false,
    },
    texts: {
      standart_price: 'Standard price',
      membership_price: 'For members',
      max_number_of_files: 'Ten files are the most that we can take.',
      service_details: 'Service details',
      address_line_two: 'Flat or house number',
    },
    components: {
      init_screen: {
        ...saving,
        benefits_section: benefitsOf(
          'An hour for yourself',
          'Booked in a minute, and easily moved.',
          ['When it suits you', 'Monday to Saturday, from nine to six.'],
          ['With whom you like', 'You choose who looks after you.'],
          ['No harm done', `Until 24 hours before it begins, moving it costs nothing. Call us on ${PHONE}.`],
        ),
      },
      booking_process: {
        address: 'Your home address',
        skip_title: 'Leaving already?',
        skip_description: 'What you have changed will not be saved.',
        cancel: 'Stay',
        confirm: 'Leave',
        ...consent,
        ...rating,
        cancel_policy: 'Moving and cancelling',
        voucher_code_is_applied: 'Promo code applied',
        apply_voucher_code: 'Add promo code',
      },
      finish_screen: { title: 'Booked', ...rating },
      booking_choice_items: {
        transaction_is_missing: 'This booking is gone.',
        confirm: 'OK',
        select_placeholder: 'Choose ...',
      },
      booking_transaction_card: {
        tip_your_professional: 'Add a tip',
        voucher_code_successful_applied: 'Promo code applied',
      },
      service_search: { search_placeholder_text: 'What would do you good?' },
      cross_sell_choice_item: { service_price: 'Price' },
      pick_unit_radio: { pick_unit: 'Choose' },
      upload_file_button: {
        max_uploaded_files: 'Up to 10 files of at most 10 MB: .jpg, .png, .jpeg, .mov, .mp4, .doc, .pdf or .xls.',
      },
      membership_screen: { title: 'Lumet Club' },
      before_availability_screen: saving,
      on_availability_screen: saving,
      after_availability_screen: saving,
      before_summary_screen: saving,
      on_summary_screen: { ...consent, submit: 'Complete booking' },
      book_appointment: {
        title: 'Appointment',
        duration_message: 'Appointments can take from %1$ to %2$.',
        recurring_option_label: 'Repeats',
        repeat: 'Regularly',
        does_not_repeat: 'Never',
        date_label: 'Date',
      },
      customer_details: { email_error: 'Please enter an email address.' },
    },
    assets: {
      images: {
        horizontal_logo_url: file('logo-horizontal.png'),
        horizontal_logo_colored_url: file('logo-horizontal-colored.png'),
        membership_url: file('membership-square.jpg'),
      },
    },
    // With a shadow it would look like a button.
    theme: { layouts: { banner: { container: { shadowOpacity: 0, elevation: 0 } } } },
  },
  // For the staff's appointments. The country is the one that phone numbers begin with.
  pro: { settings: { currency_code: 'GBP', dialing_code: 'gb' } },
  membership: membership(),
  payment: {
    components: {
      payment_methods: {
        pay_with_another_card: 'Pay with another card',
        card: 'Your card is charged as soon as the booking is confirmed.',
      },
      payment_details: { title: 'Payment details', error: 'These details are wrong or incomplete.' },
      access_pay_suite_form: {
        account_holder_name_error: 'Please enter the name that the account is in.',
        account_number_error: 'An account number has eight digits.',
        sort_code_error: 'A sort code has six digits.',
        address_error: 'Please enter your address.',
        post_code: 'Postcode',
        post_code_error: 'Please enter your postcode.',
        payment_form_is_invalid: 'Please fill in all fields. An account number has eight digits, a sort code has six.',
        secure_payment: 'Secure payment',
        secure_payment_note: 'Your details are encrypted on their way.',
        not_loaded,
      },
      go_cardless_form: { not_loaded, continue_later: 'You can go on with the payment whenever you like.' },
      stripe_form: { not_loaded },
    },
  },
  // In the colours of links and buttons no tip would stand out as the chosen one.
  tip: {
    components: {
      tip_screen: {
        try_again_button_title: 'Try again',
        add_tip_button_title: 'Add tip',
        send_tip_button_title: 'Send tip',
        continue_button_title: 'Continue',
      },
    },
    theme: { layouts: { option: { resting: { backgroundColor: '#fff', color: '#2b2233' } } } },
  },
  media_library: {
    components: {
      media_player: {
        media_error: 'This recording cannot be played at the moment. Please try again later.',
        default_error: 'That did not work. Please check your connection, and open the recording again.',
      },
      download_item: { description: 'Download the recording, and you need no connection for it.' },
      remove_downloaded_item: {
        title: 'Delete the download?',
        description: 'You will no longer be able to listen to it without a connection.',
        ok: 'Delete',
        cancel: 'Keep',
      },
      cancel_download_item: {
        title: 'Stop the download?',
        description: 'What has arrived so far will be lost.',
        ok: 'Stop',
        cancel: 'Go on',
      },
      // The recording's name comes after the beginning.
      not_enough_storage_pop_up: {
        title: 'Not enough space',
        description_start: 'Please clear some space on your phone, so that',
        description_end: 'fits and you can listen to it offline.',
      },
      unknown_error_pop_up: { description: 'We could not download' },
      unknown_media_pop_up: { description: 'We could not download recording' },
    },
    // In seconds.
    settings: {
      media_actions_visibility_duration: 5,
      legacy_player: false,
      preload_timeout: 15,
      downloads_collection_id: 501,
    },
    assets: {
      // Addresses only: all of them are loaded before a recording plays.
      images: {
        // Without pictures of their own these buttons look like the steps of 15 seconds.
        prev_url: file('icons/previous.png'),
        next_url: file('icons/next.png'),
        // In outlines, like the controls beside it.
        download_url: file('icons/downloads.png'),
        delete_url: file('icons/delete.png'),
        horizontal_logo_url: file('logo-horizontal.png'),
        horizontal_logo_colored_url: file('logo-horizontal-colored.png'),
      },
    },
  },
});

const asWritten = { textTransform: 'none' };
/** Of tabs and empty fields. The application's own greys are too bright for this ground, and for weak eyes. */
const quiet = { color: '#60758c' };

const application = (): ModuleSection => ({
  settings: {
    require_login: false,
    claim_account: true,
    debug: false,
    instructions: [],
    languages: [
      { code: 'en', title: 'English', icon_url: file('flags/gb.png'), selected: true },
      { code: 'de', title: 'Deutsch', icon_url: file('flags/de.png'), selected: false },
    ],
    locale: 'en_GB',
    country_code: 'GB',
    datetime_formatting: { format: 'ddd D MMM, HH:mm' },
    refresh_time: 900,
    image_cache_strategy: 'lazy_load',
    preload_images_timeout: 15,
    preload_sections_count: 3,
    preload_items_per_section_count: 2,
    preload_background_items_count: 3,
    max_intro_open_times: 1,
    max_membership_open_times: 1,
    automated_by_site_url: STUDIO_URL,
    enable_google_test_env: true,
  },
  texts: {
    automated_by: 'Made with care by',
    automated_brand: 'Lumet',
    error_default_message: 'Something went wrong. Please try again later.',
  },
  components: {
    import: { description: 'Where shall the photos come from?' },
    push_notification: {
      the_notification_has_been_expired: 'This message is out of date.',
      deep_link_is_missing_in_push_notification: 'This message leads nowhere.',
    },
    more: { login: 'Sign in', logout: 'Sign out' },
    class_event: {
      successful_enroll_title: 'See you there!',
      successful_enroll_description: 'Your place is reserved.',
      successful_unenroll_title: 'Maybe next time',
      successful_unenroll_description: 'Your place is free again.',
    },
    share: { copied: 'Copied', not_copied: 'That could not be copied.' },
    choralis_template: { caption: 'The next one begins in' },
    notifications_permission: {
      title: 'A gentle nudge, now and then',
      description: 'We write when your class begins soon or a place becomes free. Never more than that.',
      accept: 'Yes, please',
      deny: 'No, thanks',
      settings_title: 'Notifications are off',
      settings_description: 'You can allow them in the settings of your phone.',
    },
  },
  assets: {
    images: {
      logo_url: file('logo-colored.png'),
      home_logo_url: file('logo-horizontal-colored.png'),
      home_logo_dark_url: file('logo-horizontal.png'),
      horizontal_logo_url: file('logo-horizontal.png'),
      horizontal_logo_colored_url: file('logo-horizontal-colored.png'),
      // The only one for bright and for dark grounds.
      automated_by_logo_url: file('logo-horizontal-violet.png'),
      // Behind white texts. A "screen_background_url" would stand behind the dark ones of every screen.
      background_url: file('evening-tall.jpg'),
      // The stars of the night would shine among its letters.
      notifications_permission_background_url: file('evening-tall.jpg'),
      notifications_permission_url: file('lotus-square.jpg'),
      intro_url: file('sunrise-tall.jpg'),
      membership_image_url: file('membership-wide.jpg'),
      account_default_url: file('icons/account_default.png'),
      more_url: file('icons/more.png'),
      search_url: file('icons/search.png'),
      playlist_icon_url: file('icons/playlist_icon.png'),
      rating_icon_url: file('icons/rating_icon.png'),
      selected_rating_icon_url: file('icons/selected_rating_icon.png'),
      participants_count_url: file('icons/participants_count.png'),
      starts_at_url: file('icons/starts_at.png'),
      duration_url: file('icons/duration.png'),
      country_image: file('flags/gb.png'),
      back_icon: 'kq-arrow-left',
      close_icon: 'kq-close-cancel',
      check_icon: 'kq-check',
    },
    videos: { get_started: { url: file('intro.mp4'), duration: 12 } },
  },
  theme: {
    color_scheme: 'default',
    transparent_header: false,
    // The plum of the logo and of the evening pictures; the application's own loading rings and dimmed screens have it too.
    colors: {
      primary_color: '#3c0e5b',
      secondary_color: '#b4532a',
      text_color: '#2b2233',
      link_color: '#703597',
      background_color: '#fbf9f5',
      empty_background_color: '#ece4ef',
    },
    layouts: {
      // Over a whole screen the terracotta of the second colour would be an alarm.
      push_notification: { container: { backgroundColor: 'rgba(60, 14, 91, 0.85)' } },
      // Its buttons stand on a picture of the night. Until that is there the second colour would flash up.
      notifications_permission: { overlay: { backgroundColor: '#3c0e5b' }, theme: { scheme: 'dark' } },
      loading: {
        loaderTop: { borderTopColor: '#3c0e5b' },
        loaderMiddle: { borderTopColor: '#703597' },
        loaderBottom: { borderTopColor: '#8442b0' },
      },
      // Buttons begin each word with a capital otherwise, which is wrong in German.
      base_button: { smText: asWritten, mdText: asWritten, lgText: asWritten },
      tab: { tabTitle: quiet },
      // The application's own red is too bright for small letters.
      input: { textInput: quiet, label: quiet, errorText: { color: '#c00020' } },
      select: { placeholder: quiet, label: quiet },
      date_picker: { placeholder: quiet, label: quiet },
      date_picker_button: { inactiveText: quiet },
      underline_button: { text: { color: '#52657a', textDecorationColor: '#52657a' } },
      // On its own tint the terracotta could hardly be read.
      search_item: { hoverText: { backgroundColor: '#2b2233' } },
      shortcuts: { container: { marginBottom: 25 } },
      text_section: { container: { paddingBottom: 30 }, title: { textAlign: 'left' } },
      // These have scenes for pictures.
      shortcut: { image: { borderRadius: 10, overflow: 'hidden' } },
    },
  },
});
