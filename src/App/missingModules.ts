import { AccountConfig } from '#/Account/AccountConfig';
import { IAccountRepositoryType, IGetUserUseCaseType, type User } from '#/Account/types';
import { AuthConfig } from '#/Auth/AuthConfig';
import { IGetInvalidAuthorizationUseCaseType, IGetIsRequireDismissUseCaseType } from '#/Auth/types';
import { BookConfig } from '#/Book/BookConfig';
import { Application } from '#/Core/Frame/Application/Application';
import type { ModuleConfig } from '#/Core/Frame/Application/types';
import type { Provider } from '#/Core/Frame/Container/Provider';
import type { Token } from '#/Core/Frame/Container/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { MediaLibraryConfig } from '#/MediaLibrary/MediaLibraryConfig';
import { ICoordinatorServiceType, IGetPlayedMediaUseCaseType, type PlayedMedia } from '#/MediaLibrary/types';
import { MembershipConfig } from '#/Membership/MembershipConfig';
import { PaymentConfig } from '#/Payment/PaymentConfig';
import { PreferencesConfig } from '#/Preferences/PreferencesConfig';
import { AppConfig } from './AppConfig';
import { contracts } from './contracts';
import { IAppConfigurationRepositoryType } from './Data/types';

/** What contracts answer without their module. */
type Answers = Array<[contract: Token<any>, operations: object]>;

interface MissingModule {
  /** As customers know it: they read it when they want something of the module. */
  name: string;
  module: ModuleConfig;
  /** For what is read without anybody asking for anything. */
  getAnswers?: () => Answers;
}

/** The modules that are still to come. Whoever builds one takes its row out, and whatever only the row needs. */
const missingModules: MissingModule[] = [
  { name: 'Sign-in', module: AuthConfig, getAnswers: noSession },
  { name: 'Account', module: AccountConfig, getAnswers: nobody },
  { name: 'Player', module: MediaLibraryConfig, getAnswers: silence },
  { name: 'Membership', module: MembershipConfig },
  { name: 'Payment', module: PaymentConfig },
  { name: 'Notification preferences', module: PreferencesConfig },
  { name: 'Booking', module: BookConfig },
];

/** Lets every contract with a missing module fail with a message, in place of a crash or a made-up answer. */
export function registerMissingModules(): void {
  for (const { name, module, getAnswers } of missingModules) {
    const factory = (): Provider => {
      const provider = Application.createProvider(module.provider);
      const answers = new Map(getAnswers?.());
      for (const { type } of contracts.filter((contract) => contract.provider === module.provider)) {
        provider.bind(type).with(standIn(name, answers.get(type)));
      }
      return provider;
    };
    Application.providers.setProvider(module.provider, { factory });
  }
}

/** Every operation without an answer rejects. */
function standIn(name: string, answers: object = {}): new () => object {
  const reject = () => Promise.reject(new Error(`${name} is not available yet`));
  const contract = new Proxy(answers, {
    get(target, operation) {
      // With a `then` it would be taken for a promise by whoever awaits it.
      const isMissing = typeof operation === 'string' && operation !== 'then' && !(operation in target);
      return isMissing ? reject : Reflect.get(target, operation);
    },
  });
  return class {
    constructor() {
      return contract;
    }
  };
}

const answer = <T extends object>(contract: Token<T>, operations: Partial<T>): Answers[number] => [
  contract,
  operations,
];

/** The server cannot refuse a session that there is not. */
function noSession(): Answers {
  const refusal = new Observable<{ message: string; code: number } | null>(null);
  const getConfiguration = () =>
    Application.providers.loadProvider(AppConfig.provider)!.resolveSync(IAppConfigurationRepositoryType)!;
  return [
    answer(IGetInvalidAuthorizationUseCaseType, { execute: () => refusal }),
    answer(IGetIsRequireDismissUseCaseType, { execute: () => getConfiguration().getIsLoginRequired() }),
  ];
}

function nobody(): Answers {
  const user = new Observable<User | null>(null);
  return [
    answer(IAccountRepositoryType, { user, getCachedUser: () => user, getUser: async () => user }),
    answer(IGetUserUseCaseType, { execute: async () => user }),
  ];
}

function silence(): Answers {
  const media = new Observable<PlayedMedia | null>();
  return [
    answer(IGetPlayedMediaUseCaseType, { execute: async () => media }),
    // Whoever signs out has nothing to stop.
    answer(ICoordinatorServiceType, { dismissMediaPlayer: async () => undefined }),
  ];
}
