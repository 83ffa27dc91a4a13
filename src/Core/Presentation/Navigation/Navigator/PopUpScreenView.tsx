import { PopUpView } from '../PopUps/PopUpView';
import { type PopUpRouteProps, usePopUpRoute } from './usePopUpRoute';

/** A question as a route: answering it closes the route. */
export const PopUpScreenView = (props: PopUpRouteProps) => <PopUpView {...usePopUpRoute(props)} />;
