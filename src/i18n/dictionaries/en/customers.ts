/**
 * Texts for the customer list, its form and its menu. Creating and editing differ in their titles
 * but share the texts under `form`. As with job types, the empty list quotes the button through
 * {{buttonLabel}}.
 */
export const customers = {
  title: 'Customers',
  loadingText: 'Loading customers...',
  createButtonLabel: 'Add new',
  emptyText: 'Please tap the "{{buttonLabel}}" button to add a customer.',
  form: {
    name: 'Name',
    country: 'Country',
    city: 'City',
    zip: 'Zip',
    address: 'Address',
    updateImage: 'Update image',
    addImage: 'Add image',
  },
  createModal: {
    title: 'New customer',
  },
  editModal: {
    title: 'Update customer',
  },
  menu: {
    edit: 'Edit',
    delete: 'Delete',
    archive: 'Archive',
  },
};
