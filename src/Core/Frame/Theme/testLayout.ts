import { isValidElement } from 'react';
import { fromCore } from '../Application/fromCore';
import { IConfigurationRepositoryType } from '../Contracts/configuration';

const getMark = (entry: string): string => `${entry} of the studio`;

/**
 * For tests: a studio's theme that changes these entries of a view's layout. Answers a function that takes what is drawn,
 * as `screen.toJSON()` has it, and names the entries that do nothing.
 */
export function setTestLayout(moduleKey: string, componentName: string, names: string): (drawn: unknown) => string[] {
  const entries = names.split(' ');
  const layout = Object.fromEntries(entries.map((entry) => [entry, { [getMark(entry)]: 1 }]));
  const theme = { layouts: { [componentName]: layout } };
  fromCore(IConfigurationRepositoryType).setConfiguration({ [moduleKey]: { theme } });
  return (drawn) => {
    // Elements among the properties, such as the sign of a reload, refer to all there is.
    const text = JSON.stringify(drawn, (_, value) => (isValidElement(value) ? undefined : value));
    return entries.filter((entry) => !text.includes(`"${getMark(entry)}"`));
  };
}
