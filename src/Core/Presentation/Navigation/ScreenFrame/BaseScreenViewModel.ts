import { ISendScreenEventUseCaseType, type ISendScreenEventUseCase } from '#/Core/Data/Analytics/types';
import { getBrandTitle } from '#/Core/Data/Configuration/getBrandTitle';
import { ISendDidDismissEventUseCaseType, type ISendDidDismissEventUseCase } from '#/Core/Data/Events/types';
import {
  IGetColorSchemeUseCaseType,
  IGetTransparentHeaderUseCaseType,
  type ComponentScheme,
  type IGetColorSchemeUseCase,
  type IGetTransparentHeaderUseCase,
} from '#/Core/Data/Theme/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IGetConfigurationUseCaseType, type IGetConfigurationUseCase } from '#/Core/Frame/Contracts/configuration';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Core/Frame/Contracts/navigation';
import { runOnBackground } from '#/Core/Frame/Timing/runOnBackground';
import type { BaseScreenViewData, IBaseScreenViewModel } from './types';

@injectable({
  dependencies: [
    ISendDidDismissEventUseCaseType,
    IGetColorSchemeUseCaseType,
    IGetTransparentHeaderUseCaseType,
    IGetConfigurationUseCaseType,
    ISendScreenEventUseCaseType,
    ICoordinatorServiceType,
  ],
})
export class BaseScreenViewModel extends ViewModel<BaseScreenViewData> implements IBaseScreenViewModel {
  constructor(
    private readonly sendDidDismissEvent: ISendDidDismissEventUseCase,
    private readonly getComponentScheme: IGetColorSchemeUseCase,
    getTransparentHeader: IGetTransparentHeaderUseCase,
    getConfiguration: IGetConfigurationUseCase,
    private readonly sendScreenEvent: ISendScreenEventUseCase,
    private readonly coordinatorService: ICoordinatorService,
  ) {
    super({ document_title: '', transparent_header: false });
    getConfiguration.configuration.observe(this, (configuration) =>
      this.updateViewData({ document_title: getBrandTitle(configuration) }),
    );
    getTransparentHeader.execute().observe(this, (transparent_header) => this.updateViewData({ transparent_header }));
  }

  readonly submitScreenEvent = async ({ title }: { title?: string }): Promise<void> => {
    const { route, params, path } = this.coordinatorService.getCurrentRouteParams();
    if (!path) return;
    // Without a title analytics makes one of the route.
    const event = { route, data: params, path, title: title && `${this.viewData.document_title} - ${title}` };
    await runOnBackground(() => this.sendScreenEvent.execute(event));
  };

  readonly getColorScheme = (moduleName?: string, componentName?: string): ComponentScheme =>
    moduleName && componentName ? this.getComponentScheme.execute(moduleName, componentName) : { scheme: 'default' };

  readonly didDismiss = (moduleName?: string): void => {
    this.sendDidDismissEvent.execute(moduleName);
  };
}
