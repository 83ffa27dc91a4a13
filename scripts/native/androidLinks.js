const { CodeGenerator, withMainActivity } = require('expo/config-plugins');

const pieces = [
  {
    tag: 'links-once',
    anchor: /super\.onCreate\(/,
    offset: 0,
    newSrc: `    // Android hands the link that once opened this window over again when it restores the window, and when the customer
    // comes back through the list of recent applications.
    val isFromHistory = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) {
      setIntent(android.content.Intent(android.content.Intent.ACTION_MAIN))
    }`,
  },
  {
    tag: 'links-newest',
    anchor: /^class MainActivity/,
    offset: 1,
    newSrc: `  override fun onNewIntent(intent: android.content.Intent) {
    super.onNewIntent(intent)
    // An application that still loads hears of no link. It asks for one as soon as it can.
    setIntent(intent)
  }
`,
  },
];

/** On Android each link opens its page, once. */
module.exports = (config) =>
  withMainActivity(config, (project) => {
    for (const piece of pieces) {
      const src = project.modResults.contents;
      project.modResults.contents = CodeGenerator.mergeContents({ ...piece, src, comment: '//' }).contents;
    }
    return project;
  });
