import { fromCore } from '#/Core/Frame/Application/fromCore';
import { IInitApplicationUseCaseType } from '#/Core/Frame/Contracts/startUp';
import { AppModuleComponentFactory } from '../AppModuleComponentFactory';
import { getBrandFont } from './getBrandFont';
import { getStartRecord } from './getStartRecord';

/** For the pages for trying things: the core and the modules, without the application's screens. */
export function startCore(): void {
  AppModuleComponentFactory.create(getStartRecord());
  void fromCore(IInitApplicationUseCaseType).execute({ fonts: [getBrandFont()] });
}
