import type { RouteParams } from '#/Core/Frame/Contracts/navigation';

/** Tokens that open an account: the path goes to analytics. */
const SECRETS = ['token', 'merge_token'];

/** The route with its parameters as a URL query, in the order of their names. Records have no place in a query. */
export function routePath(route: string, params: RouteParams): string {
  const query = Object.keys(params)
    .filter((key) => !SECRETS.includes(key))
    .sort()
    .flatMap((key) => [params[key]].flat().map((value: unknown) => [key, value] as const))
    .filter(([, value]) => value !== undefined && value !== null && typeof value !== 'object')
    .map((entry) => entry.map((text) => encodeURIComponent(String(text))).join('='));
  return query.length ? `${route}?${query.join('&')}` : route;
}
