/** What one tab of a browser does for all of them, by name. A phone has no other tabs. */
export {
  borrow,
  claim,
  claimInFront,
  isClaimed,
  onWrittenElsewhere,
  runAlone,
  tabMemory,
  waitUntilFree,
} from './claims';
