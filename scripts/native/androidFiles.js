const { withAndroidManifest } = require('expo/config-plugins');

const provider = { $: { 'android:name': 'com.reactnativestripesdk.StripeFileProvider', 'tools:node': 'remove' } };

/**
 * Stripe and the web view hand out files under the same name, and Android takes one of them alone. Without its own the web
 * view has no camera for a page's upload field; Stripe needs its own for an export that the application does not have.
 */
module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    const application = project.modResults.manifest.application[0];
    application.provider = [...(application.provider ?? []), provider];
    return project;
  });
