/** For `Sortable.Grid`: rows that go along with a finger which has held one. Many rest for a moment, and then scroll. */
export const DRAGGED_ROWS = {
  columns: 1,
  overDrag: 'vertical',
  enableActiveItemSnap: false,
  activeItemScale: 1.02,
  dragActivationDelay: 500,
  dragActivationFailOffset: 8, // a thumb rolls while it holds something still
} as const;
