import { AccountConfig } from '../Account/AccountConfig';
import {
  IAccountRepositoryType,
  IGetUserUseCaseType,
  type IAccountRepository,
  type IGetUserUseCase,
  type User,
} from '../Account/types';
import { AuthConfig } from '../Auth/AuthConfig';
import {
  IGetInvalidAuthorizationUseCaseType,
  IGetIsRequireDismissUseCaseType,
  type IGetInvalidAuthorizationUseCase,
  type IGetIsRequireDismissUseCase,
} from '../Auth/types';
import { BookConfig } from '../Book/BookConfig';
import { Application } from '../Core/Frame/Application/Application';
import type { ModuleConfig } from '../Core/Frame/Application/types';
import { injectable } from '../Core/Frame/Container/injectable';
import type { Provider } from '../Core/Frame/Container/Provider';
import { Observable } from '../Core/Frame/Observables/Observable';
import { MediaLibraryConfig } from '../MediaLibrary/MediaLibraryConfig';
import { IGetPlayedMediaUseCaseType, type IGetPlayedMediaUseCase, type PlayedMedia } from '../MediaLibrary/types';
import { MembershipConfig } from '../Membership/MembershipConfig';
import { PaymentConfig } from '../Payment/PaymentConfig';
import { PreferencesConfig } from '../Preferences/PreferencesConfig';
import { AppConfig } from './AppConfig';
import { contracts } from './contracts';
import { IAppConfigurationRepositoryType, type IAppConfigurationRepository } from './Data/types';

interface MissingModule {
  /** As customers know it: they read it when they want something of the module. */
  name: string;
  module: ModuleConfig;
  /** For what is read without anybody asking for anything. */
  bindAnswers?: (provider: Provider) => void;
}

/** The modules that are still to come. Whoever builds one takes its row out, and whatever only the row needs. */
const missingModules: MissingModule[] = [
  { name: 'Sign-in', module: AuthConfig, bindAnswers: bindSignIn },
  { name: 'Account', module: AccountConfig, bindAnswers: bindAccount },
  { name: 'Player', module: MediaLibraryConfig, bindAnswers: bindPlayer },
  { name: 'Membership', module: MembershipConfig },
  { name: 'Payment', module: PaymentConfig },
  { name: 'Notification preferences', module: PreferencesConfig },
  { name: 'Booking', module: BookConfig },
];

/** Lets every contract with a missing module fail with a message, in place of a crash or a made-up answer. */
export function registerMissingModules(): void {
  for (const { name, module, bindAnswers } of missingModules) {
    const factory = (): Provider => {
      const provider = Application.createProvider(module.provider);
      for (const contract of contracts) {
        if (contract.provider === module.provider) provider.bind(contract.type).with(notAvailableYet(name));
      }
      bindAnswers?.(provider);
      return provider;
    };
    Application.providers.setProvider(module.provider, { factory });
  }
}

/** Stands in for any contract: every operation rejects. */
const notAvailableYet = (name: string) =>
  class {
    constructor() {
      const reject = () => Promise.reject(new Error(`${name} is not available yet`));
      return new Proxy(this, {
        get(target, operation) {
          // With a `then` it would be taken for a promise by whoever awaits it.
          const isOperation = typeof operation === 'string' && operation !== 'then' && !(operation in target);
          return isOperation ? reject : Reflect.get(target, operation);
        },
      });
    }
  };

function bindSignIn(provider: Provider): void {
  const type = IAppConfigurationRepositoryType;
  provider.bind(type).withProxy({ provider: AppConfig.provider, type });
  provider.bind(IGetIsRequireDismissUseCaseType).with(GetIsRequireDismissUseCase);
  provider.bind(IGetInvalidAuthorizationUseCaseType).with(GetInvalidAuthorizationUseCase);
}

@injectable({ dependencies: [IAppConfigurationRepositoryType] })
class GetIsRequireDismissUseCase implements IGetIsRequireDismissUseCase {
  constructor(private readonly configuration: IAppConfigurationRepository) {}

  execute(): Observable<boolean> {
    return this.configuration.getIsLoginRequired();
  }
}

/** Without a session there is none that the server could refuse. */
class GetInvalidAuthorizationUseCase implements IGetInvalidAuthorizationUseCase {
  private readonly refusal = new Observable<{ message: string; code: number } | null>(null);

  execute() {
    return this.refusal;
  }
}

function bindAccount(provider: Provider): void {
  provider.bind(IAccountRepositoryType).with(NobodySignedIn);
  provider.bind(IGetUserUseCaseType).with(GetUserUseCase);
}

@injectable({ type: 'singleton' })
class NobodySignedIn implements IAccountRepository {
  readonly user = new Observable<User | null>(null);

  getCachedUser(): Observable<User | null> {
    return this.user;
  }

  async getUser(): Promise<Observable<User | null>> {
    return this.user;
  }

  updateLocalUser(): never {
    throw new Error('Account is not available yet');
  }
}

@injectable({ dependencies: [IAccountRepositoryType] })
class GetUserUseCase implements IGetUserUseCase {
  constructor(private readonly account: IAccountRepository) {}

  execute(): Promise<Observable<User | null>> {
    return this.account.getUser();
  }
}

function bindPlayer(provider: Provider): void {
  provider.bind(IGetPlayedMediaUseCaseType).with(NothingPlays);
}

class NothingPlays implements IGetPlayedMediaUseCase {
  private readonly media = new Observable<PlayedMedia | null>();

  async execute() {
    return this.media;
  }
}
