/**
 * Supplies the English wording for the customer, currency and valve pickers. They share title,
 * searchPlaceholder and searchEmptyState; customers and valves also have a label for adding an
 * entry, under different keys, while currencies have none.
 */
export const pickers = {
  customer: {
    title: 'Customers',
    createCustomer: 'Add customer',
    searchPlaceholder: 'Search customer',
    searchEmptyState: 'Customer not found',
  },
  currency: {
    title: 'Currencies',
    searchPlaceholder: 'Search currency',
    searchEmptyState: 'Currency not found',
  },
  valves: {
    title: 'Valves',
    searchPlaceholder: 'Search valves',
    searchEmptyState: 'Valves not found',
    addButtonTitle: 'Add valve',
  },
};
