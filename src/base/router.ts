import {
  CommonActions,
  createNavigationContainerRef,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';

export type RouteParams = Record<string, unknown>;

/** The one navigation container; empty until it has mounted. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

const canMove = () => navigationRef.isReady() && navigationRef.canGoBack();

/** Moves between pages by route path. A call before the container is ready is lost. */
export const router = {
  getCurrentRoute() {
    return navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  },

  /** A page on top with the same path stays and takes the new parameters. */
  navigate(path: string, params?: RouteParams) {
    if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(path, params));
  },

  push(path: string, params?: RouteParams) {
    if (navigationRef.isReady()) navigationRef.dispatch(StackActions.push(path, params));
  },

  replace(path: string, params?: RouteParams) {
    if (navigationRef.isReady()) navigationRef.dispatch(StackActions.replace(path, params));
  },

  back(count?: number) {
    if (canMove()) navigationRef.dispatch(StackActions.pop(count || 1));
  },

  /** Closes every page above the tabs and shows one of them. */
  switchTab(screen: string, params?: RouteParams) {
    if (!navigationRef.isReady()) return;
    if (navigationRef.canGoBack()) {
      navigationRef.dispatch({ ...StackActions.popToTop(), target: navigationRef.getRootState()?.key });
    }
    navigationRef.dispatch(CommonActions.navigate('/tabs', { screen, params }));
  },
};
