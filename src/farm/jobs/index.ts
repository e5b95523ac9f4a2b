export { isAssignedTo } from './assignee';
export { useJobNavigator } from './useJobNavigator';
