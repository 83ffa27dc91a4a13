import type { Provider } from '#/Core/Frame/Container/Provider';
import { ICoordinatorType } from './Domain/types';
import { Coordinator } from './Presentation/Coordinator';

/** What leads through a booking: repositories, services and use cases. It comes with the first booking. */
export function bindEngine(provider: Provider): void {
  bindRepositories(provider);
  bindServices(provider);
  bindUseCases(provider);
}

function bindRepositories(_provider: Provider): void {}

function bindServices(provider: Provider): void {
  provider.bind(ICoordinatorType).with(() => Coordinator);
}

function bindUseCases(_provider: Provider): void {}
