import { ErrorPopUpView } from '../PopUps/ErrorPopUpView';
import { type PopUpRouteProps, usePopUpRoute } from './usePopUpRoute';

/** A failure as a route, which goes with its alert. */
export const ErrorScreenView = (props: PopUpRouteProps) => <ErrorPopUpView {...usePopUpRoute(props)} />;
