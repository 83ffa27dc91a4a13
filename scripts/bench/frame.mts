// The container and the observable values against well-known libraries: none of them may be worth adding.
import 'reflect-metadata';
import * as inversify from 'inversify';
import * as mobx from 'mobx';
import { BehaviorSubject } from 'rxjs';
import * as tsyringe from 'tsyringe';
// Node runs this file as it is compiled, and does not know "#/".
import { injectable } from '../../src/Core/Frame/Container/injectable.ts';
import { Provider } from '../../src/Core/Frame/Container/Provider.ts';
import { ProvidersMap } from '../../src/Core/Frame/Container/ProvidersMap.ts';
import type { Token } from '../../src/Core/Frame/Container/types.ts';
import { Observable } from '../../src/Core/Frame/Observables/Observable.ts';
import { compare, type Figure } from './compare.mts';

const inTurn = (runs: Array<() => unknown>) => () => {
  for (const run of runs) run();
};

/** Ten view models, each with two use cases on one repository: with a single one the engine would compile just that. */
function resolveViewModels() {
  const provider = new Provider(new ProvidersMap(), { description: 'Bench' });
  const container = new inversify.Container();

  // Decorators are called as functions, so that one class can serve all three containers.
  const declare = (Class: new (...args: any[]) => object, dependencies: Token[], type?: 'singleton'): Token => {
    const token = { description: Class.name };
    (injectable({ type, dependencies } as object) as (Class: object) => void)(Class);
    provider.bind(token).with(() => Class);

    dependencies.forEach((dependency, index) => {
      inversify.inject(dependency as never)(Class, undefined, index);
      tsyringe.inject(dependency as never)(Class, undefined, index);
    });
    inversify.injectable()(Class);
    tsyringe.injectable()(Class);
    const binding = container.bind(token as never).to(Class);
    if (type) binding.inSingletonScope();
    tsyringe.container.register(
      token as never,
      { useClass: Class },
      { lifecycle: type ? tsyringe.Lifecycle.Singleton : tsyringe.Lifecycle.Transient },
    );
    return token;
  };

  const repository = declare(class Repository {}, [], 'singleton');
  const viewModels = Array.from({ length: 10 }, () => {
    class Load {
      constructor(readonly repository: object) {}
    }
    class Save {
      constructor(readonly repository: object) {}
    }
    class ViewModel {
      constructor(
        readonly load: Load,
        readonly save: Save,
      ) {}
    }
    return declare(ViewModel, [declare(Load, [repository]), declare(Save, [repository])]);
  });
  return compare(inTurn(viewModels.map((token) => () => provider.resolveSync(token))), {
    inversify: inTurn(viewModels.map((token) => () => container.get(token as never))),
    tsyringe: inTurn(viewModels.map((token) => () => tsyringe.container.resolve(token as never))),
  });
}

let heard = 0;
const hear = (value: number): void => {
  heard = value;
};

/** One value of each library with a thousand observers. */
function makeValues() {
  const own = new Observable(0);
  const subject = new BehaviorSubject(0);
  const box = mobx.observable.box(0);
  const begin = {
    own: () => own.observe({}, hear),
    rxjs: () => subject.subscribe(hear),
    // Calls back at once and with each new value, as the others do.
    mobx: () => mobx.reaction(() => box.get(), hear, { fireImmediately: true }),
  };
  for (let i = 0; i < 1000; i++) for (const one of Object.values(begin)) one();
  return { own, subject, box, begin };
}

function notifyObservers() {
  const { own, subject, box } = makeValues();
  return compare(() => own.next(heard + 1), {
    rxjs: () => subject.next(heard + 1),
    mobx: () => mobx.runInAction(() => box.set(heard + 1)),
  });
}

/** A page of a thousand views comes and goes while a thousand others stay. */
function observeAndEnd() {
  const { begin } = makeValues();
  const page = <T,>(start: () => T, end: (handle: T) => void) => {
    const handles: T[] = Array(1000);
    return () => {
      for (let i = 0; i < 1000; i++) handles[i] = start();
      for (let i = 0; i < 1000; i++) end(handles[i]!);
    };
  };
  return compare(
    page(begin.own, (handle) => handle.unsubscribe()),
    {
      rxjs: page(begin.rxjs, (handle) => handle.unsubscribe()),
      mobx: page(begin.mobx, (dispose) => dispose()),
    },
  );
}

const hasCompiler = process.argv[2] === 'JIT';

const figures = (what: string, ratios: Record<string, number>, bounds: Record<string, [number, number]>): Figure[] =>
  Object.entries(ratios).map(([name, value]) => ({
    what: `${what}: ${name}`,
    value,
    atLeast: bounds[name]![hasCompiler ? 0 : 1],
  }));

console.log(
  JSON.stringify([
    ...figures('resolve a view model', resolveViewModels(), { inversify: [1.3, 1.5], tsyringe: [4, 8] }),
    ...figures('notify 1000 observers', notifyObservers(), { rxjs: [2.3, 2.5], mobx: [25, 58] }),
    ...figures('observe and end 1000 times', observeAndEnd(), { rxjs: [22, 8], mobx: [9, 10] }),
  ]),
);
