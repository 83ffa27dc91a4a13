import { BookConfig, IUpdateTipUseCaseType } from '#/Book';
import { TipConfig, TipModuleComponentFactory, type TipPayload } from '#/Tip';
import { contract } from './contract';
import type { FeatureModule } from './types';

export const Tip: FeatureModule<TipPayload> = {
  config: TipConfig,
  contracts: [],
  payload: { updateTipUseCase: contract(BookConfig, IUpdateTipUseCaseType) },
  create: (options) => TipModuleComponentFactory.create(options),
};
