/*
 * Gathers the param types of the app's routes into the one global list that React Navigation uses
 * to check route names and params. It holds types only and leaves nothing at run time. A route
 * added to one of the extended lists becomes known to the navigation service too.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';
import type { SellerRoutes } from '@/app/navigation/sellerRoutes';
import type { KpiRoutes } from '@/screens/dealer/kpi/routes';
import type { DealerAuthorizationRoutes } from '@/screens/dealer/routes';
import type { DealerTasksRoutes } from '@/screens/dealer/tasks/routes';
import type { OrderRoutes } from '@/screens/eshop-orders/routes';
import type { WizardRoutes } from '@/screens/home-internet/wizard/routes';
import type { VsmRoutes } from '@/screens/partner-broadband/routes';
import type { SignInRoutes } from '@/screens/sign-in/routes';
import type { PortalRoutes } from '@/screens/training-portal/routes';

interface ArticleParams {
  /** May be a push message's, as it came: the article's screen reads it by a shape. */
  articleId: unknown;
  isShowVisibilityArea?: boolean;
}

interface NewsRoutes {
  /**
   * Undefined means that the route takes no params.
   */
  NewsMain: undefined;
  NewsSearchByTag: { tag: string };
  FilterScreen: undefined;
  NewsDetails: ArticleParams;
}

export interface TabRoutes {
  Main: undefined;
  /**
   * The tab can be opened plainly or with a screen inside it, such as NewsSearchByTag with its
   * tag.
   */
  News: NavigatorScreenParams<NewsRoutes> | undefined;
  Qiv: NavigatorScreenParams<PortalRoutes> | undefined;
  Support: undefined;
  WFM: undefined;

  // Of the dealer
  DealerMain: undefined;
  DealerNewsScreen: undefined;
  DealerTasksScreen: undefined;
}

/**
 * Merges with the library's own empty interface, so navigation calls are checked without passing a
 * type.
 */
declare global {
  namespace ReactNavigation {
    /** The routes to which the navigation service leads; it stands below those who know them. */
    interface RootParamList
      extends SellerRoutes,
        OrderRoutes,
        WizardRoutes,
        VsmRoutes,
        SignInRoutes,
        PortalRoutes,
        NewsRoutes,
        TabRoutes,
        DealerAuthorizationRoutes,
        DealerTasksRoutes,
        KpiRoutes {
      DealerReportsScreen: undefined;
      DealerNewsDetails: ArticleParams;
      DealerNewsFilterScreen: undefined;
      UpdateRequired: undefined;
    }
  }
}
