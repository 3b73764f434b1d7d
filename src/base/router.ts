import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native';

export type RouteParams = Record<string, unknown>;

/** What the app's table of pages tells: each path, and under "/tabs" those of the tabs. */
type Routes = ReactNavigation.RootParamList;
export type PagePath = Exclude<keyof Routes, '/tabs'>;
export type TabPath = Routes['/tabs']['screen'];

/** The one navigation container; empty until it has mounted. */
export const navigationRef = createNavigationContainerRef<Routes>();

const canMove = () => navigationRef.isReady() && navigationRef.canGoBack();

/** The stack of the pages that can be opened now. Before the sign-in there are only a few. */
const stack = () => (navigationRef.isReady() ? navigationRef.getRootState() : undefined);

const isPage = (path: string): path is PagePath =>
  path !== '/tabs' && !!stack()?.routeNames.includes(path as PagePath);

/** Whether a path from outside names a tab. */
export const isTab = (path: string): path is TabPath =>
  !!stack()?.routes[0]?.state?.routeNames?.includes(path);

/** Whether the page on top lies over another one. */
export const hasWayBack = () => navigationRef.isReady() && !!navigationRef.getRootState()?.index;

/** Moves between pages by route path. A call before the container is ready is lost. */
export const router = {
  getCurrentRoute() {
    return navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  },

  /** A page on top with the same path stays and takes the new parameters. */
  navigate(path: PagePath, params?: RouteParams) {
    if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(path, params));
  },

  push(path: PagePath, params?: RouteParams) {
    if (navigationRef.isReady()) navigationRef.dispatch(StackActions.push(path, params));
  },

  replace(path: PagePath, params?: RouteParams) {
    if (navigationRef.isReady()) navigationRef.dispatch(StackActions.replace(path, params));
  },

  back(count?: number) {
    if (canMove()) navigationRef.dispatch(StackActions.pop(count || 1));
  },

  /** Closes every page above the tabs and shows one of them. */
  switchTab(screen: TabPath, params?: RouteParams) {
    // One step: a page that asks before it closes holds back all of it.
    if (navigationRef.isReady()) navigationRef.dispatch(StackActions.popTo('/tabs', { screen, params }));
  },

  /** Opens the tab or the page that a text from outside names; any other text opens nothing. */
  follow(path: string, params?: RouteParams) {
    if (isTab(path)) router.switchTab(path, params);
    else if (isPage(path)) router.navigate(path, params);
  },
};
