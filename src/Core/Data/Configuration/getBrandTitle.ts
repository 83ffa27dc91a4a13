import type { ConfigurationTree } from '#/Core/Frame/Contracts/configuration';

/** What the business calls itself in titles; empty until a configuration names it. */
export const getBrandTitle = ({ meta_properties, brand_name }: ConfigurationTree): string =>
  meta_properties?.share?.title || brand_name || '';
