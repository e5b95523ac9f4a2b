/*
 * Supplies the English wording for the app's confirmation and warning dialogs, each entry holding
 * the text of one dialog. Most entries share the shape title, message, ok and cancel, where ok
 * labels the button that goes ahead and cancel the one that backs out. The imported NEWS_PAGE is
 * the one value that comes from outside: it travels with the whatsNewPopup text as its link, so
 * the address is kept in the contact settings and not repeated here. Nothing here performs an
 * action; the code that opens a dialog decides what each button does.
 */
import { NEWS_PAGE } from '@/platform/settings/contact';

/**
 * Not every entry fits the usual shape, so code that handles them generically must allow for gaps.
 * deleteProductWithInventory and deleteLastTreatment only inform and have no cancel, imageOptions
 * offers camera and library instead of ok and cancel, and whatsNewPopup has a link but no message.
 * The cancel label is not always a harmless way out: in gpsDataSync it reads 'Discard' and
 * concerns unsynced coordinates, and in replantFieldGuard it reads 'Save changes'. The three sale
 * dialogs promise different results: deleting restores volume on the initial harvest date,
 * returning restores it on today's date, and cancelling logs it as waste.
 */
export const prompts = {
  deleteField: {
    title: 'Delete field',
    message: 'All related data will be deleted too',
    ok: 'Delete',
    cancel: 'Cancel',
  },
  deleteImage: {
    title: 'Delete photo',
    message: 'Do you want to remove this photo?',
    ok: 'Delete',
    cancel: 'Cancel',
  },
  deleteEquipment: {
    title: 'Delete equipment',
    message: 'The equipment will be removed from your farm',
    ok: 'Delete',
    cancel: 'Cancel',
  },
  jobRunningGuard: {
    title: 'Job is still running',
    message: 'Do you want to pause the job and leave?',
    ok: 'Pause and leave',
    cancel: 'Stay',
  },
  geolocationPermission: {
    title: 'No permission',
    message: 'Tillora app does not have permission to read location updates',
    ok: 'Open settings',
    cancel: 'Cancel',
  },
  geolocationDisabled: {
    title: 'Geolocation turned off',
    message: 'Please turn the geolocation service on to continue',
    ok: 'Ok',
    cancel: 'Cancel',
  },
  deleteHarvest: {
    title: 'Delete harvest',
    message: 'Do you want to delete this harvest?',
    ok: 'Delete',
    cancel: 'Cancel',
  },
  deleteHarvestTarget: {
    title: 'Delete harvest target',
    message: 'Do you want to delete the harvest target for this variety?',
    ok: 'Delete',
    cancel: 'Cancel',
  },
  deleteProduct: {
    title: 'Delete product',
    message: 'The product will be removed from your farm',
    ok: 'Delete',
    cancel: 'Cancel',
  },
  deleteProductWithInventory: {
    title: 'Cannot delete product',
    message: 'This product has inventory and cannot be removed. Please remove inventory first.',
    ok: 'OK',
  },
  deleteLastTreatment: {
    title: 'Cannot delete treatment',
    message: 'A product must have at least one treatment. You cannot delete the last treatment.',
    ok: 'OK',
  },
  deleteCause: {
    title: 'Delete cause',
    message: 'The cause will be removed from your farm',
    ok: 'Delete',
    cancel: 'Cancel',
  },
  imageOptions: {
    title: 'Select photo',
    message: 'Take a photo with your camera or select images from your library.',
    camera: 'Use camera',
    library: 'Open library',
  },
  deactivateAccount: {
    title: 'Deactivate account',
    message: 'The account will be removed from your farm',
    ok: 'Deactivate',
    cancel: 'Cancel',
  },
  deleteJob: {
    title: 'Delete job',
    message: 'The job will be removed from your farm',
    ok: 'Delete',
    cancel: 'Cancel',
  },
  deleteFieldNote: {
    title: 'Delete note',
    message: 'The note will be removed from the field',
    ok: 'Delete',
    cancel: 'Cancel',
  },
  declineJob: {
    title: 'Decline job',
    message: 'The job recommended by advisor will be removed from your farm',
    ok: 'Decline',
    cancel: 'Cancel',
  },
  deleteCustomJobType: {
    title: 'Delete job type',
    message: 'The custom job type will be removed from the farm',
    ok: 'Delete',
    cancel: 'Cancel',
  },
  newAppVersionAvailable: {
    title: 'New version available',
    message:
      'Please update Tillora to the latest version. The version you are using is out of date and may not work properly.',
    ok: 'Update',
    cancel: 'Cancel',
  },
  gpsDataSync: {
    title: 'GPS data not synced',
    message:
      "There are some coordinates stored on your device, that haven't been synced to the server. Please, decide what to do with them before proceeding.",
    ok: 'Sync now',
    cancel: 'Discard',
  },
  resetPassword: {
    title: 'Password Reset',
    message: 'You will receive an email with a reset link to update your password.',
    ok: 'Confirm',
    cancel: 'Cancel',
  },
  deleteBox: {
    title: 'Delete unit',
    message: 'The unit will be removed from the farm',
    ok: 'Delete',
    cancel: 'Cancel',
  },
  deleteLabel: {
    title: 'Delete label',
    message: 'The label will be removed',
    ok: 'Delete',
    cancel: 'Cancel',
  },
  notSavedMultiLocationGuard: {
    title: 'Locations are not saved',
    message: 'Do you want to discard them?',
    ok: 'Discard',
    cancel: 'Cancel',
  },
  replantFieldGuard: {
    title: 'Crop or variety was changed',
    message: 'Select Save changes to edit the field.\nSelect Replant to add record of old planting to crop timeline.',
    ok: 'Replant',
    cancel: 'Save changes',
  },
  whatsNewPopup: {
    title: 'Welcome back! Check out the growing set of new features and improvements in the app.',
    ok: "See what's new",
    cancel: 'Dismiss',
    link: NEWS_PAGE,
  },
  deleteTimesheet: {
    title: 'Delete timesheet',
    message: 'Do you want to delete this timesheet?',
    ok: 'Delete',
    cancel: 'Cancel',
  },
  deleteCustomer: {
    title: 'Delete customer',
    message: 'The customer will be deleted from your farm',
    ok: 'Delete',
    cancel: 'Cancel',
  },
  archiveCustomer: {
    title: 'Archive customer',
    message: 'The customer will be archived',
    ok: 'Archive',
    cancel: 'Cancel',
  },
  deleteSale: {
    title: 'Delete sale',
    message:
      'The sale volume will be added back to storage on its initial harvest date, and all traces of this sale will be removed',
    ok: 'Delete',
    cancel: 'Cancel',
  },
  cancelSale: {
    title: 'Cancel sale',
    message: 'The sale volume will be logged as waste, and the revenue from this sale will be cancelled',
    ok: 'Ok',
    cancel: 'Cancel',
  },
  returnSale: {
    title: 'Return sale',
    message:
      "The sale volume will be added back to storage on today's date, and the revenue for this sale will be cancelled",
    ok: 'Ok',
    cancel: 'Cancel',
  },
  deleteTeam: {
    title: 'Delete Team',
    message: 'This team will be removed from the farm',
    cancel: 'Cancel',
    ok: 'Ok',
  },
  deleteAccountWarning: {
    title: 'Delete account',
    message: 'Are you sure you want to delete your account?',
    ok: 'Confirm',
    cancel: 'Cancel',
  },
  deleteAccountConfirm: {
    title: 'Delete account',
    message: 'This action cannot be undone. Confirm if you want to delete your account.',
    ok: 'Confirm',
    cancel: 'Cancel',
  },
};
