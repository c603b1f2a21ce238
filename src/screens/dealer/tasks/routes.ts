/**
 * Ties the task screens' names to their parameters; the details need two.
 */
export type DealerTasksRoutes = {
  DealerTasksScreen: undefined;
  DealerTasksFiltersScreen: undefined;
  DealerTaskDetailsScreen: { taskId: number; initiatorPhotoUuid: string };
};
