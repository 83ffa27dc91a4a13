import type { IInitApplicationUseCase } from '../Contracts/startUp';

/**
 * Calls `load` once the core has started: at once when it has, or when the host starts it by itself. Whoever comes
 * first starts it. A start that fails lets everybody through as well.
 */
export function passStartUpGate(start: IInitApplicationUseCase, load: () => void): void {
  if (!start.getMustAutoInit() || start.getIsInitialed()) load();
  else if (start.getIsInitializing().value) {
    void start
      .getIsInitializing()
      .when((isInitializing) => !isInitializing)
      .then(load, load);
  } else void start.execute().then(load, load);
}
