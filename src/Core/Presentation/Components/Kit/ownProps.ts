import { coreUseCaseNames } from '#/Core/Frame/Binding/coreUseCases';
import type { BoundProps } from '#/Core/Frame/Binding/types';

type Added = keyof BoundProps | 'viewModel';

const added = [...coreUseCaseNames, 'assets', 'localization', 'style', 'viewModel'];

/** Makes what `ownProps` is, for a view that keeps further properties to itself. */
export function ownPropsWithout<const Name extends string>(...names: Name[]) {
  const left = new Set<string>([...added, ...names]);
  return <P extends object>(props: P): Omit<P, Added | Name> => {
    const own: Record<string, unknown> = {};
    for (const name in props) if (!left.has(name)) own[name] = props[name];
    return own as Omit<P, Added | Name>;
  };
}

/** The properties without what the binding has added, for views that hand all others on. */
export const ownProps = ownPropsWithout();
