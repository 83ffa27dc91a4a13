/*
 * Builds the configuration that the application has before any other arrives: settings, pictures,
 * colours and layouts for the application itself, and smaller parts for four other modules.
 * Addresses are put together when the module is loaded, from API_URL and a file name, while the
 * background and the logo come with the bundle. The result is handed over as state, under the key
 * that StateMap names.
 */
import type { ModuleOptions } from '#/Core/Frame/Application/types';
import type { ConfigurationTree, ModuleSection } from '#/Core/Frame/Contracts/configuration';
import { StateMap } from '#/Core/Frame/State/StateMap';
import { API_URL } from '#/Platform/Device/environment';

/**
 * Names bring their own extension here, while icon adds the folder and .png: icon('share') ends in
 * /files/icons/share.png.
 */
const picture = (name: string): string => `${API_URL}/files/${name}`;
const icon = (name: string): string => picture(`icons/${name}.png`);

// These ship with the application, for a customer whose first start gets no configuration.
const background = require('../../../assets/silver_background.png') as number;
/**
 * The bundler replaces require with a number that stands for the picture, so images hold both
 * numbers and addresses. The path has to be a literal, because the bundler reads it before the
 * code runs.
 */
const logo = require('../../../assets/icon.png') as number;

/**
 * One value for both theme colours, the section button and the loader, so that they change
 * together. loaderBefore and loaderAfter have shades of their own.
 */
const PLUM = '#3c0e5b';

/**
 * One logo serves all five logo entries, so useLogoHeader, which chooses by light or dark, shows
 * the same picture in both. The section button is a circle: its radius of 20 is more than half of
 * its 35.
 */
const application: ModuleSection = {
  settings: { namespace: 'client', api_version: 'v2.3', require_login: false, debug: false },
  assets: {
    images: {
      playlist_icon_url: icon('playlist_icon'),
      account_default_url: icon('account_default'),
      intro_url: picture('sunrise-tall.jpg'),
      logo_url: logo,
      background_url: background,
      horizontal_logo_url: logo,
      horizontal_logo_colored_url: logo,
      home_logo_url: logo,
      home_logo_dark_url: logo,
      membership_image_url: picture('membership-wide.jpg'),
      notifications_permission_background_url: picture('night-tall.jpg'),
      notifications_permission_url: picture('lotus-square.jpg'),
      rating_icon_url: icon('rating_icon'),
      selected_rating_icon_url: icon('selected_rating_icon'),
    },
    videos: {},
  },
  theme: {
    colors: { primary_color: PLUM, secondary_color: PLUM },
    fonts: { primary: 'Montserrat' },
    layouts: {
      intro: { author: 'Lumet' },
      section: {
        button: { backgroundColor: PLUM, borderRadius: 20, height: 35, width: 35, overflow: 'hidden' },
        buttonIcon: { height: 16, color: '#fff' },
      },
      choralis_template: { theme: { color: 'light' } },
      notifications_permission: { theme: { color: 'light' } },
      modal_screen: { container: { backgroundColor: 'rgba(35, 6, 54, 0.8)' } },
      loading: {
        loader: { borderTopColor: PLUM },
        loaderBefore: { borderTopColor: '#703597' },
        loaderAfter: { borderTopColor: '#8442b0' },
      },
    },
  },
};

/**
 * Some pictures serve twice: prev and next use those of backward and forward, and login uses that
 * of logout. Under settings, the entries that end in _url hold addresses, and those that end in
 * _icon hold plain names, which don't go through icon.
 */
const configuration: ConfigurationTree = {
  application,
  auth: {
    components: { welcome_screen: { title: 'Start your life changing journey with us!' } },
    theme: {
      layouts: { welcome_screen: { theme: { scheme: 'dark' } }, sign_screen: { theme: { scheme: 'dark' } } },
    },
  },
  membership: {
    components: { success_screen: { title: 'Welcome to the club', button: 'OK' } },
    assets: { images: { no_credit_activities_url: picture('empty-credits.png') } },
  },
  media_library: {
    assets: {
      images: {
        share_url: icon('share'),
        collapse_fullscreen_url: icon('collapse_fullscreen'),
        expand_fullscreen_url: icon('expand_fullscreen'),
        delete_url: icon('delete'),
        heart_full_url: icon('heart_full'),
        heart_url: icon('heart'),
        forward_url: icon('forward'),
        backward_url: icon('backward'),
        prev_url: icon('backward'),
        next_url: icon('forward'),
        play_indicator_url: icon('play_indicator'),
      },
    },
  },
  settings: {
    assets: {
      images: {
        privacy_policy_url: icon('privacy_policy'),
        license_agreement_url: icon('license_agreement'),
        build_information_url: icon('build_information'),
        privacy_url: icon('privacy'),
        account_url: icon('account'),
        membership_url: icon('membership'),
        bookings_url: icon('bookings'),
        purchases_url: icon('purchases'),
        credits_url: icon('credits'),
        invite_url: icon('invite'),
        settings_url: icon('settings'),
        logout_url: icon('logout'),
        login_url: icon('logout'),
        account_icon: 'kq-account-contact-details',
        membership_icon: 'kq-cash',
        credits_icon: 'kq-credits',
        invite_icon: 'kq-invite-and-earn',
        settings_icon: 'kq-account-settings',
        logout_icon: 'kq-arrow-left',
      },
    },
  },
};

/** What the application starts with by itself. What the host and then the business say is laid over it. */
export const config = {
  // The application starts the core, with its fonts. Views would start it without.
  payload: { disable_auto_init: true },
  state: { [StateMap.configuration]: configuration },
} satisfies ModuleOptions;
