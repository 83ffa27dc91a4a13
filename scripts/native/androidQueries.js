const { withAndroidManifest } = require('expo/config-plugins');

const intent = (scheme) => ({
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': scheme } }],
});

/** Android shows an application only those others that it asks for: without this no mail, telephone or store link could be opened. */
module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    const { manifest } = project.modResults;
    const [queries = {}, ...others] = manifest.queries ?? [];
    queries.intent = [...(queries.intent ?? []), ...['mailto', 'tel', 'sms', 'market'].map(intent)];
    manifest.queries = [queries, ...others];
    return project;
  });
