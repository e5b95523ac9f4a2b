import { useLocationQuery, useLocationSeasons } from '@/core/currentFarm';
import { useFirstDayOfWork } from '@/farm/jobs/firstDay';
import type { ScreenProps } from '@/ui/navigation';
import { DateRangePicker } from '@/ui/forms/dateRange/DateRangePicker';

export const PickDateRangeScreen = ({ navigation, route }: ScreenProps<'PickDateRange'>) => (
  <DateRangePicker
    {...route.params}
    seasons={useLocationSeasons(useFirstDayOfWork())}
    farmCreatedAt={useLocationQuery().data?.location?.createdAt}
    onClose={() => navigation.goBack()}
  />
);
