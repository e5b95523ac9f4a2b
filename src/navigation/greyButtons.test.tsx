import { fireEvent, screen, waitFor } from '@testing-library/react';
import type { ComponentType } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { InventoryMovementTypeEnum, JobTypeEnum } from '@/core/schema/enums';
import { useJobStore } from '@/farm/jobDraft/store';
import type { Product } from '@/farm/products/data';
import { useInventoryMovementStore } from '@/farm/stock/movement';
import { isGrey } from '@/lib/testing/press';
import type { RouteName, ScreenProps } from '@/ui/navigation';
import type { Routes } from './routes';
import { screens } from './screens';

vi.mock('@/map', async (original) => ({ ...(await original<object>()), MapView: () => null })); // needs a real browser

const outline = { polygon: null, circle: { center: { latitude: 60, longitude: 10 }, radius: 50 } };

/** What each screen asks for, as it is opened */
const NEEDS: { [Name in keyof typeof screens]?: [params: Routes[Name], button: string, missing: string] } = {
  SelectField: [{ multiple: true, actionButton: { onPress: vi.fn() } }, 'Next', 'Fields'],
  DrawField: [undefined, 'Next', 'Move the map to your field'],
  EnterFieldName: [outline, 'Next', 'Field name'],
  PickFieldCategory: [outline, 'Next', 'Category'],
  FieldMeta: [outline, 'Save', 'Field name, Category'],
  SelectJobField: [{}, 'Next', 'Fields'],
  ConfigureTreatment: [undefined, 'Next', 'Cause'],
  ConfigureEquipment: [undefined, 'Next', 'Equipment'],
  CreateEquipment: [undefined, 'Save', 'Equipment name'],
  CreateCause: [undefined, 'Save', 'Name, Cause type'],
  CreateCustomJobType: [undefined, 'Save', 'Name'],
  CreateHarvestBox: [undefined, 'Save', 'Name'],
  CreateProduct: [{ onDone: vi.fn() }, 'Next', 'Product name'],
  CreateProductTreatment: [{ productId: '1', causes: [], onDone: vi.fn() }, 'Save', 'Application rate'],
  ProductsPicker: [
    { jobType: JobTypeEnum.Spraying, title: '', selectedTreatments: [], setSelectedTreatments: vi.fn() },
    'Done (0)',
    'Products',
  ],
  ConfigurePurchaseDetails: [undefined, 'Save', 'Package'],
  CreateNoteAI: [{}, 'Save', 'Comment'],
  ClockIn: [undefined, 'Submit', 'Who are you clocking in'],
  SubmitTimesheet: [undefined, 'Submit', 'Start time, End time, Who worked, Fields'],
  RegisterHarvest: [undefined, 'Save', 'Quality'],
  RegisterSale: [undefined, 'Save', 'Customer'],
  SaveCustomer: [undefined, 'Save', 'Name'],
  SaveTeam: [undefined, 'Save', 'Select person, Enter name'],
  SelectIrrigationZone: [{}, 'Next', 'Zone'],
  IrrigationJobDuration: [{ onDone: vi.fn() }, 'Save', 'Duration'],
  IrrigationName: [{}, 'Next', 'Name'],
  ValvesList: [{}, 'Save', 'Valve'],
  CompleteMemberInvitation: [{ memberType: 'DRIVER' }, 'Send', 'E-mail'],
  CreateLocation: [undefined, 'Create', 'Farm Name'],
  AuthCastillaLeon: [undefined, 'Log in', 'NIF'],
};

beforeEach(() => {
  useJobStore.getState().setJobType(JobTypeEnum.Spraying);
  const product = { id: '1', name: 'Berry guard' } as Product;
  useInventoryMovementStore.getState().chooseProduct(InventoryMovementTypeEnum.Purchase, product);
});

test.each(Object.entries(NEEDS))(
  'the grey button of %s says what it waits for',
  async (name, [params, label, missing]) => {
    const Screen = (await screens[name as keyof typeof screens]()) as ComponentType<ScreenProps<RouteName>>;
    openScreen(Screen, params as never);
    const button = await screen.findByRole('button', { name: label });
    await waitFor(() => expect(isGrey(button)).toBe(true));
    const said = await waitFor(() => {
      fireEvent.click(button); // it has nothing to say before the form is read
      return screen.queryByRole('alertdialog', { hidden: true }) ?? screen.getByRole('alert');
    });
    await waitFor(() => expect(said.textContent).toContain(missing));
    said.querySelector('button')?.click();
  },
);
