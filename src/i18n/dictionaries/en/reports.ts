/**
 * Supplies the English wording for choosing, configuring and emailing reports. Two families are
 * kept apart: standard.reports names the finished reports and logExports.types the raw log
 * exports. Their uppercase keys act as lookup codes, so they must match the values used by the
 * calling code. PRODUCT_INVENTORY occurs in both families with different text, 'Inventory report'
 * and 'Product inventory', so a lookup has to pick the family first. Under createReport, fields
 * holds the form's labels, while selectField and quality title the selection screens. The summary
 * hint sets the expectation that a report may take up to an hour.
 */
export const reports = {
  title: 'Reports',
  emptyState: {
    title: 'No reports yet',
    description: 'Create a report and we will send it to you by email.',
    createNew: 'Create report',
  },
  reportTreatments: {
    title: 'Select products',
    subTitle: 'Inventory report',
  },
  reportHarvestVarieties: {
    title: 'Select varieties',
  },
  createReport: {
    title: 'Create report',
    standardList: {
      title: 'Standard reports',
    },
    logExportList: {
      title: 'Log exports',
    },
    breakdown: {
      FIELD: 'FIELD',
      JOB: 'JOB',
    },
    status: {
      title: 'Status',
      COMPLETED: 'Completed',
      PLANNED: 'Planned',
      IN_PROGRESS: 'In progress',
    },
    selectField: {
      label: 'Fields',
      title: 'Select fields',
    },
    fields: {
      category: 'Category',
      varieties: 'Varieties',
      varietiesPlaceholder: 'Select varieties',
      quality: 'Quality',
      fields: 'Fields',
      dateFrom: 'Date from',
      dateTo: 'Date to',
      team: 'Team',
      jobType: 'Job type',
      customer: 'Customer',
      movementType: 'Movement type',
      members: 'Members',
      product: 'Product',
      summary: 'Total jobs',
    },
    summary: {
      title: 'Report summary',
      hint: 'Generating the report might take up to one hour',
      submit: 'Send report',
      emailPlaceholder: 'Send to e-mail',
    },
    quality: {
      title: 'Select quality',
    },
  },
  standard: {
    reports: {
      SPRAYING: 'Spray report',
      FERTILIZER: 'Fertilizer report',
      YIELD: 'Yield report',
      PRODUCT_INVENTORY: 'Inventory report',
      TIMESHEETS: 'Timesheets report',
      FIELDS: 'Fields report',
    },
  },
  logExports: {
    types: {
      JOBS: 'Jobs',
      HARVEST: 'Harvest',
      NOTES: 'Notes',
      HOURS: 'Hours',
      PRODUCT_INVENTORY: 'Product inventory',
      SALES: 'Sales',
    },
  },
};
