import type { ConfigurationTree } from '#/Core/Frame/Contracts/configuration';

/**
 * The texts for customers who read German. The application has an English text for everything it shows, and a German
 * one only from here. Components without texts of their own stand here too: only those that are named get the general
 * ones.
 */
export const german = (): ConfigurationTree => ({
  customer: {
    texts: {
      general: {
        onWelcomeTitle: 'Eine stille Stunde wartet',
        onWelcomeDescription: 'Kurse, Behandlungen und Übungen für zu Hause, aus unserem Studio am Kanal.',
        language: 'Sprache',
        regions: 'Regionen',
        success: 'Geschafft',
        login: 'Anmelden',
        logout: 'Abmelden',
        build_information: 'Über diese App',
        license_agreement: 'Nutzungsbedingungen',
        terms_and_conditions: 'Nutzungsbedingungen',
        privacy_policy: 'Datenschutz',
        all_rights_reserved: 'Alle Rechte vorbehalten',
        comment: 'Kommentar',
        please_specify: 'Bitte genauer beschreiben',
        payment_is_unsuccessful: 'Die Zahlung hat nicht geklappt',
        more: 'Mehr',
        less: 'Weniger',
        see_all: 'Alle ansehen',
        more_details: 'Mehr erfahren',
        get_started: 'Los geht’s',
        submit: 'Senden',
        share: 'Teilen',
        rate: 'Bewerten',
        clear: 'Leeren',
        close: 'Schließen',
        back: 'Zurück',
        update: 'Aktualisieren',
        select_country: 'Land wählen',
        select_your_region: 'Wo bist du zu Hause?',
        no_items: 'Hier ist noch nichts',
        no_results_found: 'Nichts gefunden',
        results: 'Treffer',
      },
    },
  },
  application: {
    settings: {
      // The language of dates, and the country that payments are made in.
      locale: 'de_GB',
      // Without names: in a pattern these are English.
      datetime_formatting: { format: 'D.M., HH:mm [Uhr]' },
    },
    texts: { automated_by: 'Mit Sorgfalt gemacht von', error_default_message: 'Etwas ist schiefgegangen' },
    components: {
      pop_up: { ok: 'Verstanden' },
      error_pop_up: { title: 'Oh je!', ok: 'Verstanden' },
      import: { camera: 'Kamera', gallery: 'Galerie', description: 'Woher sollen die Fotos kommen?' },
      push_notification: {
        the_notification_has_been_expired: 'Diese Nachricht ist nicht mehr aktuell.',
        deep_link_is_missing_in_push_notification: 'Diese Nachricht führt nirgendwohin.',
      },
      notifications_permission: {
        title: 'Ab und zu ein leiser Hinweis',
        description: 'Wir schreiben, wenn dein Kurs bald beginnt oder ein Platz frei wird. Mehr nicht.',
        accept: 'Ja, gern',
        deny: 'Nein, danke',
      },
      app_update: { update: 'Aktualisieren' },
      languages: { title: 'Sprache' },
      build_information: { title: 'Über diese App' },
      license_agreement: { page_failed: 'Die Seite lässt sich gerade nicht laden. Versuch es bitte später.' },
      privacy_policy: { page_failed: 'Die Seite lässt sich gerade nicht laden. Versuch es bitte später.' },
      header_button: {},
      regions: {},
      profiles_list: {},
      more: {},
      menu_stack: {},
      account_fab: { settings: 'Einstellungen' },
      rights_footer: {},
      search: {},
      template_screen: { search: 'Suche' },
      stepper: {},
      shortcuts: {},
      list: {},
      choralis_template: { caption: 'Die nächste beginnt in' },
      section: {},
      class_event: {
        successful_enroll_title: 'Schön, dass du kommst!',
        successful_enroll_description: 'Dein Platz ist reserviert.',
        successful_unenroll_title: 'Abgemeldet',
        successful_unenroll_description: 'Dein Platz ist wieder frei.',
        accept: 'Ja',
        deny: 'Nein',
        people: 'dabei',
        hour: 'Stunde',
        hours: 'Stunden',
        min: 'min',
        mins: 'min',
        h: 'h',
      },
      class_event_details: {},
      rate: {},
      input: {},
      select: {},
      country_list: {},
      share: {},
      share_screen: {},
      offline_alert: {
        title: 'Offline',
        description: 'Du bist gerade nicht verbunden. Was du heruntergeladen hast, ist trotzdem da.',
      },
    },
  },
  account: {
    components: {
      account_settings_screen: { title: 'Konto' },
      deletion: {
        close_account: 'Konto löschen',
        password: 'Passwort',
        request_account_deletion: 'Löschung beantragen',
      },
    },
  },
  auth: {
    components: {
      social_providers: { sign_in_with: 'Anmelden mit', sign_up_with: 'Konto anlegen mit', or: 'oder' },
      claim_account_info_button: {
        more_information: 'Was heißt das?',
        description: 'Wer schon einmal per Telefon oder E-Mail gebucht hat, hat bereits ein Konto bei uns.',
      },
      claim_account_info: {
        title: 'Dein Konto wartet schon',
        description:
          'Wer schon einmal per Telefon oder E-Mail gebucht hat, hat bereits ein Konto bei uns, nur noch kein Passwort.',
        claim_account: 'Konto übernehmen',
        dismiss: 'Nicht jetzt',
      },
      claim_account: {
        title: 'Konto übernehmen',
        description:
          'Mit welcher E-Mail-Adresse hast du am Telefon oder im Chat gebucht? Wir schicken dir einen Link, der zu deinen Buchungen führt.',
        email: 'E-Mail',
        submit_button_label: 'Link anfordern',
        success_title: 'Wir haben dir geschrieben',
        success_description: 'Der Link in unserer E-Mail führt dich in dein Konto.',
      },
      reset_password: {
        title: 'Passwort vergessen?',
        description: 'Wir schicken dir einen Link, mit dem du ein neues Passwort wählst.',
        email: 'E-Mail',
        submit_button_label: 'Link anfordern',
        success_title: 'Wir haben dir geschrieben',
        success_description: 'Der Link in unserer E-Mail führt dich zu einem neuen Passwort.',
      },
      request_auto_login_token_screen: {
        title: 'Ohne Passwort anmelden',
        description: 'Wir schicken dir einen Link, der dich anmeldet.',
        email: 'E-Mail',
        submit_button_label: 'Link anfordern',
        success_title: 'Wir haben dir geschrieben',
        success_description: 'Der Link in unserer E-Mail meldet dich an.',
      },
      recovery_password_screen: {
        title: 'Neues Passwort',
        new_password: 'Neues Passwort',
        confirm_password: 'Noch einmal',
        reset_password: 'Passwort ändern',
        sign_in: 'Anmelden',
        success_title: 'dein Passwort ist geändert!',
        incomplete_link:
          'Dieser Link ist nicht vollständig. Öffne ihn noch einmal aus der E-Mail, oder fordere bei der Anmeldung einen neuen an.',
      },
      sign_screen: { sign_in: 'Anmelden', sign_up: 'Konto anlegen' },
      sign_in_form: {
        email: 'E-Mail',
        email_error: 'Das ist keine E-Mail-Adresse.',
        password: 'Passwort',
        log_in: 'Anmelden',
        forgot_password: 'Passwort vergessen?',
        dont_have_an_account_yet: 'Noch kein Konto?',
        sign_up: 'Konto anlegen',
        have_you_booked_via_phone_chat: 'Schon per Telefon oder Chat gebucht?',
        claim_your_account: 'Konto übernehmen',
      },
      sign_up_form: {
        first_name: 'Vorname',
        first_name_error: 'Wie heißt du mit Vornamen?',
        last_name: 'Nachname',
        last_name_error: 'Wie heißt du mit Nachnamen?',
        email: 'E-Mail',
        email_error: 'Das ist keine E-Mail-Adresse.',
        password: 'Passwort',
        password_error: 'Ein Passwort hat mindestens acht Zeichen.',
        repeat_password: 'Passwort wiederholen',
        repeat_password_error: 'Die Passwörter sind verschieden.',
        phone: 'Telefon',
        phone_error: 'Das ist keine Telefonnummer.',
        add_referral_code: 'Ich habe einen Empfehlungscode',
        referral_code: 'Empfehlungscode',
        i_have_read_and_agree_with: 'Ich habe gelesen und stimme zu:',
        privacy_policy: 'Datenschutz',
        and: 'und',
        terms_and_conditions: 'Nutzungsbedingungen',
        privacy_policy_error: 'Ohne dein Einverständnis geht es nicht.',
        preferences: 'Angebote, Gutscheine und Neuigkeiten möchte ich bekommen per (freiwillig):',
        sms: 'SMS',
        submit_btn: 'Konto anlegen',
        already_have_an_account: 'Schon ein Konto?',
        sign_in: 'Anmelden',
        claim_description: 'Schon einmal per Telefon oder Chat gebucht?',
        claim_your_account: 'Konto übernehmen',
      },
      welcome_screen: {
        title: 'Willkommen bei Lumet',
        sign_up: 'Konto anlegen',
        already_have_an_account: 'Schon ein Konto?',
        sign_in: 'Anmelden',
      },
    },
  },
});

/**
 * The components that have German texts, without any. The application keeps the last texts of a component that is
 * missing, so English has to name them all: else some would stay German.
 */
export const untranslated = (): ConfigurationTree => {
  const sections = Object.entries(german()).filter(([, section]) => section.components);
  return Object.fromEntries(
    sections.map(([name, { components }]) => [
      name,
      { components: Object.fromEntries(Object.keys(components).map((component) => [component, {}])) },
    ]),
  );
};
