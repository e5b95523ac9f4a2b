import { ScrollView } from 'react-native';
import { ProfileContext, type Profile } from '@/core/profile/ProfileProvider';
import { noop } from '@/lib/values';
import { DemoFarm, demoFields } from '../fields/testing/DemoFarm';
import { makeCategory } from '../fields/testing/makeField';
import type { TreatmentListItemType } from '../jobDraft/treatments';
import { AccountSummary } from '../members/AccountSummary';
import { CausesSummary } from './CausesSummary';
import { DateSummary, DateTimeSummary } from '@/ui/summary/DateSummary';
import { EquipmentSummary } from './EquipmentSummary';
import { FieldsSummary } from './FieldsSummary';
import { HarvestCountInSummary, HarvestLogSummary } from './HarvestSummary';
import { MultiLocationSummary } from './MultiLocationSummary';
import { BbchStagesSummary, ProductsSummary } from './ProductsSummary';
import { ConfigureJobDateModal } from './dates/ConfigureJobDateModal';
import { SafetyChecklistModal } from './safetyChecklist/SafetyChecklistModal';
import { SafetyChecklistSummary } from './safetyChecklist/SafetyChecklistSummary';
import { AGREE_SAFETY_INPUT } from './safetyChecklist/checklist';
import { SowPlantSummary } from './sowPlant/SowPlantSummary';
import { JobWeather } from './weather/JobWeather';

const anna = { id: '1', firstName: 'Anna', lastName: 'Berg', email: 'anna@farm.example' } as Profile;
const treatment = (name: string, amount: string, unit: TreatmentListItemType['unit']): TreatmentListItemType => ({
  id: name,
  name,
  amount,
  unit,
  originalProduct: { id: name, name },
  originalTreatment: { id: name, varietyCategory: makeCategory('1', { localizedName: 'Apple' }) },
});
const treatments = [
  treatment('Spray sulfur 80', '2.5', 'KILOGRAM_PER_HECTARE'),
  treatment('Compost from our own yard', '4', 'TON_PER_HECTARE'),
];
const places = [0, 1, 2].map((index) => ({
  id: String(index + 3),
  completed: index > 0,
  comment: null,
  images: null,
  point: { x: 9.201 + index * 0.001, y: 48.501 + index * 0.0004 },
  field: index === 1 ? null : { id: '0', name: 'North orchard 0' },
}));
const multiLocationJobType = { name: 'DEAD_PLANTS', jobPoints: places };

const show = (Blocks: () => React.ReactNode) => () => (
  <DemoFarm>
    <ProfileContext value={anna}>
      <ScrollView>{Blocks()}</ScrollView>
    </ProfileContext>
  </DemoFarm>
);

export default {
  spraying: show(() => (
    <>
      <DateSummary label="Scheduled" date="2026-05-03" onEdit={noop} />
      <DateTimeSummary label="Start time" date={null} onEdit={noop} processing />
      <FieldsSummary fields={demoFields.slice(0, 3)} onEdit={noop} />
      <AccountSummary label="Assigned" account={anna} onEdit={noop} />
      <EquipmentSummary
        equipment={{
          id: '1',
          name: 'Mist blower, orchard',
          equipmentType: 'SPRAY_TANK',
          tankSize: { value: '1500', unit: 'LITER' },
          rate: { value: '500', unit: 'LITER_PER_HECTARE' },
        }}
        onEdit={noop}
      />
      <CausesSummary causes={['Apple scab', 'Aphids']} onEdit={noop} />
      <ProductsSummary treatments={treatments} />
      <BbchStagesSummary bbchStages={[{ categoryName: 'Apple', bbchCode: 65, stageName: 'Full flowering' }]} />
      <JobWeather weather={{ temp: 273.15, windSpeed: 3.2, windDeg: 22.5, rain: 0 }} />
      <JobWeather weather={null} />
    </>
  )),
  sowing: show(() => (
    <SowPlantSummary
      seed={{ amount: 120, unit: 'KG_PER_HECTARE', name: 'Spring wheat', batchNumber: 'B-2041' }}
      varieties={[{ name: 'Mirakel' }]}
      treatments={treatments}
      newFieldType="FIELD"
      onEdit={noop}
    />
  )),
  places: show(() => (
    <>
      <MultiLocationSummary multiLocation={multiLocationJobType} />
      <MultiLocationSummary multiLocation={multiLocationJobType} job={{ multiLocationJobType }} expandable={false} />
    </>
  )),
  harvest: show(() => (
    <>
      <HarvestCountInSummary countingUnit="BOXES" />
      <HarvestLogSummary
        jobId="1"
        harvestJobParam={{ countingUnit: 'BOXES', totalHarvestItems: 4, totalBoxes: 9, totalWeight: 12_345 }}
      />
      <HarvestLogSummary
        jobId="1"
        harvestJobParam={{ countingUnit: 'PIECES', totalHarvestItems: 2, totalBoxes: 400, totalWeight: 0 }}
      />
    </>
  )),
  date: show(() => (
    <ConfigureJobDateModal visible date="2027-02-05" jobType="SPRAYING" onSave={noop} onRequestClose={noop} />
  )),
  safety: show(() => (
    <>
      <SafetyChecklistSummary jobSafetyCheckList={AGREE_SAFETY_INPUT} />
      <SafetyChecklistModal visible close={noop} startJob={noop} />
    </>
  )),
};
