/**
 * What the application expects of the machine it runs on stands in the `types.ts` of each folder beside this file. Every
 * module there has a phone half (`name.ts`) and, where the browser needs its own, a browser half (`name.web.ts`).
 */

export interface Subscription {
  remove(): void;
}
