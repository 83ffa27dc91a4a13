import { bindViews } from '#/Core/Frame/Binding/bindViews';
import type { Configuration } from '#/Core/Frame/Binding/Configuration';
import { CoreConfig } from '#/Core/Frame/State/CoreConfig';

/** Binds a view of the kit: `kitView('card', style)(Card)`. */
export const kitView = bindViews<typeof Configuration.ComponentNames>(CoreConfig);
