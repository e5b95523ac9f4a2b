/**
 * Supplies the English captions for statistics cards, looked up by metric and then by period, so
 * SALES_PRICE with CURRENT_MONTH gives 'month'. The periods differ between metrics:
 * TIMESHEET_HOURS has no TODAY and is alone in having CUSTOM_RANGE, while the sales metrics offer
 * a month but no week. Code must therefore only ask for pairs that exist.
 */
export const statsCard = {
  JOBS_COUNT: {
    TODAY: 'Planned today',
    CURRENT_WEEK: 'Done this week',
    CURRENT_SEASON: 'Done this season',
  },
  FIELD_NOTES_COUNT: {
    TODAY: 'today',
    CURRENT_WEEK: 'this week',
    CURRENT_SEASON: 'this season',
  },
  HARVEST_WEIGHT: {
    TODAY: 'today',
    CURRENT_WEEK: 'this week',
    CURRENT_SEASON: 'this season',
  },
  TIMESHEET_HOURS: {
    CURRENT_WEEK: 'week',
    CURRENT_MONTH: 'month',
    CURRENT_SEASON: 'season',
    CUSTOM_RANGE: 'custom range',
  },
  SALES_WEIGHT: {
    TODAY: 'today',
    CURRENT_MONTH: 'month',
    CURRENT_SEASON: 'season',
  },
  SALES_PRICE: {
    TODAY: 'today',
    CURRENT_MONTH: 'month',
    CURRENT_SEASON: 'season',
  },
};
