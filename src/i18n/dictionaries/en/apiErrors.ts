/**
 * Explains why a request was turned down, such as a field in an active job or overlapping times.
 * The texts are flat and complete sentences without placeholders, so a translation may not bring
 * in any either.
 */
export const apiErrors = {
  fieldHasActiveJobs: 'The field is used in an active job and can not be modified.',
  equipmentUsedInActiveJobs: 'The equipment is used in an active job and can not be modified or deleted.',
  invalidFieldsPassedToJob: "Some of the fields don't exist or were deleted.",
  equipmentConfigurationNotFound: "Equipment doesn't exist or was deleted.",
  clockInTimeOverlap: 'Time overlaps with existing timesheets.',
  invalidSaleVolume: 'Invalid sale volume',
  harvestPartiallySold: 'Harvest was used in a sale and can not be modified or deleted.',
  invalidPlantMilestoneDate: 'Invalid date. It should not overlap with neighboring milestones.',
};
