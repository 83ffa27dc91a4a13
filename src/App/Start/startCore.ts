import { Application } from '#/Core/Frame/Application/Application';
import { fromCore } from '#/Core/Frame/Application/fromCore';
import { IInitApplicationUseCaseType } from '#/Core/Frame/Contracts/startUp';
import { AppConfig } from '../AppConfig';
import { getBrandFont } from './getBrandFont';
import { getStartRecord } from './getStartRecord';

/** For the pages for trying things: what the application starts with, without its screens. */
export function startCore(): void {
  Application.update(AppConfig.moduleName, getStartRecord());
  void fromCore(IInitApplicationUseCaseType).execute({ fonts: [getBrandFont()] });
}
