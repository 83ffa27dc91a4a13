/*
 * Holds the list of providers that SocialProvidersComponent draws. The list starts empty, so there
 * is something to draw before the use case answers, and each list observed later takes its place.
 */
import { IGetSocialProvidersUseCaseType, type IGetSocialProvidersUseCase } from '#/Auth/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ISocialProvidersComponentViewModel, SocialProvidersViewData } from './types';

@injectable({ dependencies: [IGetSocialProvidersUseCaseType] })
export class SocialProvidersComponentViewModel
  extends ViewModel<SocialProvidersViewData>
  implements ISocialProvidersComponentViewModel
{
  constructor(getSocialProviders: IGetSocialProvidersUseCase) {
    super({ socialProviders: [] });
    // This has to follow super, before which `this` can't be used.
    getSocialProviders.execute().observe(this, (socialProviders) => this.updateViewData({ socialProviders }));
  }
}
