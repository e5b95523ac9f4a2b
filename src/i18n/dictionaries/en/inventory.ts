export const inventory = {
  tabName: 'Storage',
  loadingText: 'Loading storage...',
  intro: {
    title: 'Storage',
    description: 'See what is left of each harvest. Your storage is updated with every harvest and sale.',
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
