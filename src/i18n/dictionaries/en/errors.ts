/*
 * Tells a person which action failed. The entries are grouped by action, and most consist of a
 * single `message`; a few add a `title`. Two kinds of gaps are filled at different times:
 * {{email}} and {{provider}} stay in the text until it is shown, while the support address is put
 * in as soon as the module loads. Reasons that explain a refused request are kept apart, in
 * `apiErrors`.
 */
import { SUPPORT_EMAIL } from '@/platform/settings/contact';

/**
 * Not every entry can be read as `title` plus `message`. `network` has only a title, and
 * `uploadImage` has no `message`: it tells apart whether all images failed, with one text for a
 * single image and one for several, or only some of them. Its `many` has no number in it, unlike
 * the `other` forms in `countables`. The two weather station messages need backticks for the
 * support address, and their blank line made of two line breaks must be kept in a translation,
 * because the dictionary test compares line breaks. So must both placeholders of
 * `authenticationError`, spelled as they are here.
 */
export const errors = {
  generic: {
    title: 'Error',
    message: 'An error occurred while processing the data',
  },
  network: {
    title: 'Network Error',
  },
  api: {
    title: 'Server Error',
    message: 'Could not load data',
  },
  auth: {
    title: 'Authentication Error',
    message: 'Unable to authenticate.',
    accountExists: 'An account with this email already exists.',
    signOutMessage: 'Unable to sign out at the moment.',
  },
  authenticationError: {
    title: 'Authentication Error',
    message:
      'You tried signing in as {{email}} using a {{provider}}, which is not the authentication method you used during sign up. Try again using the authentication method you used during sign up.',
  },
  createField: {
    message: 'Unable to create the field.',
  },
  updateField: {
    message: 'Unable to update the field.',
  },
  replantField: {
    message: 'Unable to replant the field.',
  },
  createFieldNote: {
    message: 'It is not possible to create field note at the moment. Please try again later.',
  },
  uploadImage: {
    title: 'Upload Error',
    allFailed: {
      one: 'Unfortunately, the image failed to upload.',
      many: 'Unfortunately, images failed to upload.',
    },
    someFailed: 'Unfortunately, some images failed to upload.',
  },
  archiveFieldNote: {
    message: 'Unable to archive the field note.',
  },
  deleteImage: {
    message: 'Unable to delete image.',
  },
  updateFieldNote: {
    message: 'Unable to update the field note.',
  },
  publishFieldNote: {
    message: 'Unable to create the field note.',
  },
  createEquipment: {
    message: 'Unable to create equipment.',
  },
  updateEquipment: {
    message: 'Unable to update equipment.',
  },
  deleteEquipment: {
    message: 'Unable to delete equipment.',
  },
  updateRun: {
    message: 'Unable to update the job run status.',
  },
  createRun: {
    message: 'Unable to initialize the job run.',
  },
  createJob: {
    message: 'Unable to create the job.',
  },
  updateJob: {
    message: 'Unable to update the job.',
  },
  completeJob: {
    message: 'Unable to finish the job.',
  },
  fetchActiveJobs: {
    message: 'Unable to check active jobs on the field.',
  },
  createHarvest: {
    message: 'Unable to create the harvest.',
  },
  updateHarvest: {
    message: 'Unable to update the harvest.',
  },
  deleteHarvest: {
    message: 'Unable to delete the harvest.',
  },
  attachHarvestToJob: {
    message: 'Unable to add harvest to the job.',
  },
  createBox: {
    message: 'Unable to create the unit.',
  },
  updateBox: {
    message: 'Unable to update the unit.',
  },
  logRun: {
    message: 'Unable to upload the full tracking log.',
  },
  createHarvestTarget: {
    message: 'Unable to create the harvest target.',
  },
  updateHarvestTarget: {
    message: 'Unable to update the harvest target.',
  },
  deleteHarvestTarget: {
    message: 'Unable to delete the harvest target.',
  },
  createProduct: {
    message: 'Unable to create the product.',
  },
  updateProduct: {
    message: 'Unable to update the product.',
  },
  deleteProduct: {
    message: 'Unable to delete the product.',
  },
  createCause: {
    message: 'Unable to create the cause.',
  },
  deleteCause: {
    message: 'Unable to delete the cause.',
  },
  updateCause: {
    message: 'Unable to update the cause.',
  },
  getProducts: {
    message: 'Unable to load products.',
  },
  getProductsMore: {
    message: 'Unable to load more products.',
  },
  causes: {
    message: 'Unable to load causes.',
  },
  updateProfile: {
    message: 'Unable to update profile.',
  },
  invitePeople: {
    message: 'Unable to send invitation.',
  },
  createLocation: {
    message: 'Unable to create the farm.',
  },
  updateLocation: {
    message: 'Unable to update the farm.',
  },
  deactivateAccount: {
    message: 'Unable to deactivate the account',
  },
  updateUserFieldCategory: {
    message: 'Unable to update advisor access',
  },
  deleteJob: {
    message: 'Unable to delete the job.',
  },
  deleteFieldNote: {
    message: 'Unable to delete note.',
  },
  recommendJob: {
    message: 'Unable to recommend the job.',
  },
  acceptJob: {
    message: 'Unable to accept the job.',
  },
  declineJob: {
    message: 'Unable to decline the job.',
  },
  inviteMember: {
    title: 'Unable to invite',
    message: 'User already has a role. Please, delete existing role first.',
  },
  createCustomJobType: {
    message: 'Unable to create the custom job type.',
  },
  updateCustomJobType: {
    message: 'Unable to update the custom job type.',
  },
  deleteCustomJobType: {
    message: 'Unable to delete the custom job type.',
  },
  addJobNote: {
    message: 'Unable to add a comment to the job.',
  },
  updateJobNote: {
    message: 'Unable to edit a job comment.',
  },
  unableStartIrrigationJob: {
    message: 'Unable to start irrigation job',
  },
  deleteJobNote: {
    message: 'Unable to delete a job comment.',
  },
  createMonitoring: {
    message: 'Unable to create monitoring.',
  },
  submitScoutingReport: {
    message: 'Unable to send scouting report.',
  },
  harvestMissingPermissions: {
    message: "You don't have access to this feature for this farm",
  },
  deleteBox: {
    message: 'Unable to delete unit.',
  },
  getJobs: {
    message: 'Unable to load more jobs',
  },
  getJob: {
    message: 'Unable to load job details',
  },
  getMoreProductInventory: {
    message: 'Unable to load more inventory data',
  },
  getMoreProductInventoryLog: {
    message: 'Unable to load more inventory logs',
  },
  addPurchase: {
    message: 'Unable to add purchase',
  },
  addDispose: {
    message: 'Unable to make dispose',
  },
  addRecount: {
    message: 'Unable to make recount',
  },
  updatePurchase: {
    message: 'Unable to update purchase',
  },
  updateDispose: {
    message: 'Unable to update dispose',
  },
  updateRecount: {
    message: 'Unable to update recount',
  },
  deletePurchase: {
    message: 'Unable to update purchase',
  },
  deleteDispose: {
    message: 'Unable to update dispose',
  },
  deleteRecount: {
    message: 'Unable to update recount',
  },
  updateNotificationSettings: {
    message: 'Unable to update notification settings',
  },
  fieldNotes: {
    message: 'Unable to load more notes',
  },
  getHarvest: {
    message: 'Unable to load more harvest',
  },
  getHarvestBatches: {
    message: 'Unable to load more batches',
  },
  getTimesheets: {
    message: 'Unable to load more timesheets',
  },
  getNotifications: {
    message: 'Unable to load more notifications',
  },
  createJobPoint: {
    message: 'Unable to create location',
  },
  deleteJobPoint: {
    message: 'Unable to delete location',
  },
  editJobPoint: {
    message: 'Unable to edit location',
  },
  createLabel: {
    message: 'Unable to create label',
  },
  deleteLabel: {
    message: 'Unable to delete label',
  },
  editLabel: {
    message: 'Unable to edit label',
  },
  clockInTimesheet: {
    message: 'Unable to clock in',
  },
  clockOutTimesheet: {
    message: 'Unable to clock out',
  },
  submitTimesheet: {
    message: 'Unable to submit timesheet',
  },
  deleteTimesheet: {
    message: 'Unable to delete timesheet',
  },
  editClockOutTimesheets: {
    message: 'Unable to edit timesheet',
  },
  createCustomer: {
    message: 'Unable to add customer',
  },
  editCustomer: {
    message: 'Unable to edit customer',
  },
  deleteCustomer: {
    message: 'Unable to delete customer',
  },
  createSale: {
    message: 'Unable to create sale',
  },
  editSale: {
    message: 'Unable to edit sale',
  },
  deleteSale: {
    message: 'Unable to delete sale',
  },
  cancelSale: {
    message: 'Unable to cancel sale',
  },
  returnSale: {
    message: 'Unable to return sale',
  },
  updateJobSafetyChecklist: {
    message: 'Unable to update job safety checklist',
  },
  updatePlantMilestone: {
    message: 'Unable to update plant milestone',
  },
  addPlantMilestoneComment: {
    message: 'Unable to add milestone comment',
  },
  editTimesheetSettings: {
    message: 'Unable to update time settings',
  },
  deleteTeam: {
    message: 'Unable to delete team',
  },
  editTeamSettings: {
    message: 'Unable to edit team',
  },
  updateTeamMemberPosition: {
    message: 'Unable to change position',
  },
  createTeamSettings: {
    message: 'Unable to create team',
  },
  createOrderWeatherStation: {
    message: `There was a problem connecting to your WeatherLink account.\n\nPlease try again.If you are still experiencing issues, please reach out to ${SUPPORT_EMAIL}`,
  },
  addMetosWeatherStation: {
    message: `There was a problem connecting to your FieldClimate account.\n\nPlease try again.If you are still experiencing issues, please reach out to ${SUPPORT_EMAIL}`,
  },
  editTreatment: {
    message: 'Unable to edit treatment',
  },
  createTreatment: {
    message: 'Unable to create treatment',
  },
  deleteTreatment: {
    message: 'Product can not be empty',
  },
  updateTreatment: {
    message: 'Unable to update treatment',
  },
  createPlantProtectionCertificate: {
    message: 'Unable to create plant protection certificate',
  },
  updatePlantProtectionCertificate: {
    message: 'Unable to update plant protection certificate',
  },
  importReaMembers: {
    message: 'Unable to import REA members',
  },
  updateLocationSettings: {
    message: 'Unable to update farm settings',
  },
  declinePartnership: {
    message: 'Unable to decline invitation. Try again later.',
  },
  acceptPartnership: {
    message: 'Unable to accept invitation',
  },
  updateAdvisorCompanyAccess: {
    message: 'Unable to update connection.',
  },
  revokeCompanyAccess: {
    message: 'Unable to revoke company access. Try again later.',
  },
  createValve: {
    message: 'Unable to create valve',
  },
  updateValve: {
    message: 'Unable to update valve',
  },
  createIrrigationZone: {
    message: 'Unable to create irrigation zone',
  },
  createIrrigationJob: {
    message: 'Unable to create irrigation job',
  },
  somethingWrong: {
    title: 'Error',
    message: 'Sorry, something went wrong',
  },
};
