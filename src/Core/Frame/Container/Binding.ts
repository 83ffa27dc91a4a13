import { destroyMultitons, madeWith } from './destroyMultitons';
import { getInjectionRecord } from './injectable';
import type { Provider } from './Provider';
import type { ProvidersMap } from './ProvidersMap';
import type { BindingRegistration, ProxyReference, Token } from './types';

export interface Binding {
  /** Whether each resolution makes a new instance. */
  isMultiton(): boolean;
  resolve(): unknown;
  describe(): BindingRegistration;
}

type Constructor = new (...args: unknown[]) => object;

export class ClassBinding implements Binding {
  private readonly multiton: boolean;
  private readonly tokens: readonly Token[];
  private instance: object | undefined;
  /** Looked up once, and again when the provider has got further bindings. */
  private dependencies: Array<Binding | undefined> = [];
  private generation = -1;
  private ownsMultitons = false;
  private making = false;

  constructor(
    private readonly provider: Provider,
    private readonly token: Token,
    private readonly Class: Constructor,
  ) {
    const record = getInjectionRecord(Class);
    this.multiton = record?.type !== 'singleton';
    this.tokens = record?.dependencies ?? [];
  }

  isMultiton(): boolean {
    return this.multiton;
  }

  describe(): BindingRegistration {
    return { dependencyKey: this.token, provider: this.provider.token };
  }

  resolve(): object {
    return this.multiton ? this.make() : (this.instance ??= this.make());
  }

  /** Lets the next resolution make a new instance. */
  forget(instance: object): void {
    if (this.instance === instance) this.instance = undefined;
  }

  private make(): object {
    if (this.tokens.length === 0) return new this.Class();
    if (this.generation !== this.provider.generation) this.lookUp();
    const values = this.resolveDependencies();
    try {
      const instance = construct(this.Class, values);
      if (this.ownsMultitons) (instance as { [madeWith]?: unknown[] })[madeWith] = values;
      return instance;
    } catch (error) {
      destroyMultitons(values);
      throw error;
    }
  }

  private resolveDependencies(): unknown[] {
    if (this.making) throw new Error(`${this.token.description} depends on itself!`);
    this.making = true;
    const { dependencies } = this;
    const values: unknown[] = [];
    try {
      for (let i = 0; i < dependencies.length; i++) values.push(dependencies[i]?.resolve());
    } catch (error) {
      destroyMultitons(values);
      throw error;
    } finally {
      this.making = false;
    }
    return values;
  }

  private lookUp(): void {
    this.generation = this.provider.generation;
    this.dependencies = this.tokens.map((token) => this.provider.getBinding(token));
    this.ownsMultitons = this.dependencies.some((binding) => binding?.isMultiton());
  }
}

/** A spread call costs two fifths of a resolution. */
function construct(Class: Constructor, values: unknown[]): object {
  switch (values.length) {
    case 1:
      return new Class(values[0]);
    case 2:
      return new Class(values[0], values[1]);
    case 3:
      return new Class(values[0], values[1], values[2]);
    case 4:
      return new Class(values[0], values[1], values[2], values[3]);
    default:
      return new Class(...values);
  }
}

/** Yields what another provider has under a token. That provider is built when it is first needed. */
export class ProxyBinding implements Binding {
  constructor(
    private readonly providers: ProvidersMap,
    private readonly token: Token,
    private readonly reference: ProxyReference,
  ) {}

  isMultiton(): boolean {
    return this.target()?.isMultiton() ?? false;
  }

  describe(): BindingRegistration {
    return { dependencyKey: this.token, provider: this.reference.provider, proxy: this.reference };
  }

  resolve(): unknown {
    return this.target()?.resolve();
  }

  private target(): Binding | undefined {
    return this.providers.loadProvider(this.reference.provider)?.getBinding(this.reference.type);
  }
}
