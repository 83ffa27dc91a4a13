import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType } from '#/Tip/Domain/types';
import { OpeningViewModel } from './OpeningViewModel';

@injectable({ dependencies: [ICoordinatorServiceType] })
export class TipModalScreenViewModel extends OpeningViewModel {}
