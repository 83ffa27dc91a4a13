import type { ConfigurationTree, ModuleSection } from '#/Core/Frame/Contracts/configuration';
import { STUDIO_URL } from '../address';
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

/**
 * What the application becomes for the customers of this studio. It is laid over the defaults that the application
 * brings along, so it holds only what differs from them. Addresses and tokens of the server itself never stand here.
 */
export const configuration = (): ConfigurationTree => ({
  brand_name: 'Lumet',
  website_url: STUDIO_URL,
  phone: '+44 20 7946 0100',
  meta_properties: { favicon_url: file('logo-colored.png'), share: { title: 'Lumet' } },
  privacy_policy_url: `${STUDIO_URL}/pages/privacy`,
  terms_and_conditions_url: `${STUDIO_URL}/pages/terms`,
  cancel_policy_url: `${STUDIO_URL}/pages/cancel`,
  membership_service_id: 900,
  onboarding_service_id: 103,
  profile_layout_config: bannerOf('New here?', 'Ask us anything, for half an hour.'),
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
        more_details: 'More details',
        ok: 'OK',
      },
    },
  },
  application: application(),
  account: {
    components: {
      account_details: { password_panel: { edit_form: passwordErrors } },
      change_password: passwordErrors,
      contacts_details: { phones: { add_form: { phone_input_placeholder: { gb: '7400 123456' } } } },
      communication_preferences: {
        description: 'Offers and news from the studio, only in the ways you choose.',
        allow_mk_letter_input_label: 'Letter',
        allow_mk_sms_input_label: 'Text message',
        allow_mk_messenger_input_label: 'Messenger',
      },
      deletion: {
        select_reason: {
          content: {
            title: 'We are sad to see you go.',
            items: ['Your bookings, favourites and credits go with your account.', 'A membership ends with its month.'],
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
      sign_in_form: { log_in: 'Sign in' },
      sign_up_form: { password_error: passwordRule, submit_btn: 'Sign up' },
      claim_account: { success_description: 'Please check your email and click the link to see your bookings.' },
      request_auto_login_token_screen: {
        title: 'Sign in without a password',
        description: 'We will send you an email with a link that signs you in.',
        submit_button_label: 'Send link',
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
    },
    components: {
      init_screen: {
        benefits_section: benefitsOf(
          'An hour for yourself',
          'Booked in a minute, and easily moved.',
          ['When it suits you', 'Monday to Saturday, from nine to six.'],
          ['With whom you like', 'You choose who looks after you.'],
          ['No harm done', 'Until 24 hours before it begins, moving it costs nothing.'],
        ),
      },
      book_appointment: { duration_message: 'Appointments can take from %1$ to %2$.' },
    },
    assets: {
      images: {
        horizontal_logo_url: file('logo-horizontal.png'),
        horizontal_logo_colored_url: file('logo-horizontal-colored.png'),
        membership_url: file('membership-square.jpg'),
      },
    },
  },
  // For the staff's appointments. The country is the one that phone numbers begin with.
  pro: { settings: { currency_code: 'GBP', dialing_code: 'gb' } },
  membership: membership(),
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
  texts: { automated_by: 'Made with care by', automated_brand: 'Lumet' },
  components: {
    more: { login: 'Sign in', logout: 'Sign out' },
    choralis_template: { caption: 'The next one begins in' },
    notifications_permission: {
      title: 'A gentle nudge, now and then',
      description: 'We write when your class begins soon or a place becomes free. Never more than that.',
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
