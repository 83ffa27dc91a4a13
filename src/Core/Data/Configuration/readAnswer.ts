import type { ConfigurationTree } from '../../Frame/Contracts/configuration';
import { isRecord, type PlainRecord } from '../../Frame/Helpers/isRecord';

/** The records that everybody reads without looking whether they are any. */
interface Shape {
  [key: string]: Shape;
}

const SECTION: Shape = {
  settings: {},
  texts: {},
  components: {},
  assets: { images: {}, videos: {} },
  theme: { fonts: {}, colors: {}, layouts: {} },
};

const CUSTOMER: Shape = { settings: {}, texts: { general: {} } };

/** Leaves out what should be a record and is none, such as the empty list that some servers write for an empty record. */
function fit(record: PlainRecord, shape: Shape): PlainRecord {
  const fitted = { ...record };
  for (const [key, inner] of Object.entries(shape)) {
    const value = fitted[key];
    if (isRecord(value)) fitted[key] = fit(value, inner);
    else delete fitted[key];
  }
  return fitted;
}

/**
 * The server's tree, fit to be laid over the default one. A module's section that is null, or no record at all, keeps
 * its current content.
 */
export function readAnswer(answer: unknown, current: ConfigurationTree, modules: readonly string[]): ConfigurationTree {
  if (!isRecord(answer)) throw new Error('The server sent no configuration!');
  const tree = fit(answer, { customer: CUSTOMER });
  for (const name of modules) {
    if (!(name in tree)) continue;
    const section = tree[name];
    tree[name] = isRecord(section) ? fit(section, SECTION) : current[name];
  }
  return tree;
}
