import type { Service } from '../core/service';
import { application } from './application';
import { fileStore } from './files';
import { kpiDashboard } from './kpi/dashboard';
import { kpiRules } from './kpi/rules';
import { newPassword } from './newPassword';
import { newsCalls } from './news';
import { articleFiles } from './news/startingArticles';
import { portraits } from './pictures';
import { profile } from './profile';
import { reports } from './reports';
import { session } from './session';
import { taskCalls } from './tasks';
import { taskFiles } from './tasks/startingTasks';

/** The dealer-portal gateway; browsers and test builds without the vendor's proxy reach it as that proxy. */
export const dealerPortal: Service = {
  addresses: ['/dealer/dev', '/dealer/proxy/:port{\\d+}'],
  refusal: (status, reason) => ({ status, message: reason }),
  calls: [
    // The account
    ...application,
    ...session,
    ...newPassword,
    ...profile,

    // The home's sections
    ...reports,
    ...kpiDashboard,
    ...kpiRules,

    // News and tasks
    ...newsCalls,
    ...taskCalls,
    ...fileStore([...portraits, ...articleFiles, ...taskFiles]),
  ],
};
