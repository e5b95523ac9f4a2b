/**
 * Texts for harvest in storage: what came in, what was sold and what was lost. People read
 * "Storage" in the tab and the title although the key says `inventory`; bought products have their
 * own texts in `inventoryMovement`. The unit is put into the label of the amount, so "kg" gives
 * "Amount (kg)". `emptyFilteredList` says the same as `filters.emptyResult`, and a change to one
 * does not reach the other.
 */
export const inventory = {
  tabName: 'Storage',
  loadingText: 'Loading storage...',
  intro: {
    title: 'Storage',
    description:
      'You log harvest from your fields, and you log sales to your customers. Inventory keeps track of what you have left in storage.',
  },
  statsCards: {
    harvested: 'harvested',
    storage: 'storage',
    sold: 'sold',
  },
  emptyFilteredList: {
    title: 'No results',
    message: 'Try to change the filtering options.',
  },
  inventorySummary: {
    title: 'Batch',
    details: 'Details',
    register: 'Register',
    sold: 'Sold',
    storage: 'Storage',
    waste: 'Waste',
    sale: 'Sale',
    loss: 'Loss',
  },
  registerWaste: {
    title: 'Register Waste',
    batch: 'Batch',
    waste: 'Waste',
    date: 'Date',
    dateFormat: 'dd/mm/yyyy',
    amount: 'Amount ({{unit}})',
    comment: 'Comment',
    commentPlaceholder: 'Add a comment (optional)',
  },
};
