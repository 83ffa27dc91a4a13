import { lateViews } from '#/Core/Presentation/Navigation/lateViews';
import { BookConfig } from '../BookConfig';
import { loadScreens } from './loadScreens';

/** The booking's views. The engine behind them comes with them, also when another module asks for that alone. */
export const lateScreens = lateViews(BookConfig, loadScreens);
