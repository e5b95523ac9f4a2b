import { create } from 'zustand';
import { atSignOut } from '@/core/auth';
import { newRecordKey, type RecordKey } from '@/core/graphql/recordKeys';
import { device } from '@/platform/device';

type Answers = {
  /** Two letters */
  country: string;
  farmName: string;
  /** Set once the farm exists, so that it is never created twice. */
  createdFarmId: string | null;
  /** Of the farm that these answers make */
  recordKey: RecordKey;
};

const getFirstAnswers = (): Answers => ({
  country: device.getCountry() ?? '',
  farmName: '',
  createdFarmId: null,
  recordKey: newRecordKey(),
});

/** What a new user has told about his farm. `setState` takes some of the answers and keeps the others. */
export const useOnboardingStore = create<Answers & { resetStore: () => void }>((set) => ({
  ...getFirstAnswers(),
  resetStore: () => set(getFirstAnswers()),
}));

/** Whether he has told more than the device had guessed */
export const isAnswered = ({ country, farmName }: Answers): boolean =>
  farmName !== '' || country !== getFirstAnswers().country;

atSignOut(useOnboardingStore.getState().resetStore);
