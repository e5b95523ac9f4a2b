import type { CodegenConfig } from '@graphql-codegen/cli';

/** A record of the store, as `export interface BoxRecord` in its feature. */
const stored = (file: string, record: string) => `import('../store/store').Stored<import('../${file}').${record}>`;

/** Types of the documents in the code, checked against the schema. Types only: the app carries no second copy. */
const config: CodegenConfig = {
  schema: ['backend/schema/*.graphql', 'src/core/graphql/client.graphql'],
  documents: ['src/**/{documents,fragments}*.ts', 'src/**/*Documents.ts', 'src/**/*Fragments.ts'],
  generates: {
    'src/core/graphql/api.ts': {
      plugins: ['typescript-operations'],
      config: {
        enumType: 'string-literal',
        dedupeOperationSuffix: true,
        sort: false,
        nonOptionalTypename: false,
        skipTypename: true,
        scalars: { DateTime: 'string', Date: 'string', Email: 'string', Upload: 'unknown', ID: 'string' },
      },
    },
    // What the backend's resolvers are given. What they answer is a stored record, completed by other resolvers.
    'backend/schema/types.ts': {
      plugins: ['typescript', 'typescript-resolvers'],
      config: {
        enumsAsTypes: true,
        useTypeImports: true,
        contextType: '../context#Context',
        defaultMapper: 'any',
        // Resolvers answer these types with the stored record, and get it as their parent.
        mappers: {
          Account: stored('features/people/accounts', 'AccountRecord'),
          Box: stored('features/harvests/boxes', 'BoxRecord'),
          EnterpriseCompany: stored('features/products/libraries', 'CompanyRecord'),
          EnterpriseCompanyAccess: stored('features/registries/records', 'CompanyAccessRecord'),
          EnterpriseCompanyLocation: stored('features/registries/records', 'CompanyAccessRecord'),
          EnterpriseCompanyPermissions: stored('features/registries/records', 'CompanyAccessRecord'),
          EnterpriseCompanyUser: stored('features/registries/records', 'CompanyUserRecord'),
          CompanyLocationInviteNotification: stored('features/registries/records', 'CompanyAccessRecord'),
          LocationCompanyInvite: stored('features/registries/records', 'CompanyAccessRecord'),
          Equipment: "import('../features/equipment').Machine",
          Field: stored('features/fields/fields', 'FieldRecord'),
          FieldNote: stored('features/notes/records', 'FieldNoteRecord'),
          FieldNoteComment: stored('features/notes/records', 'FieldNoteCommentRecord'),
          FieldVariety: "import('../features/fields/fields').VarietyRecord",
          File: stored('features/files', 'FileRecord'),
          Harvest: stored('features/harvests/records', 'HarvestRecord'),
          HarvestBatch: stored('features/harvests/records', 'HarvestBatchRecord'),
          IrrigationZone: stored('features/irrigation/records', 'ZoneState'),
          Job: stored('features/jobs/records', 'JobRecord'),
          JobRun: stored('features/jobs/records', 'JobRunRecord'),
          CatalogueTreatment: "import('../features/products/offers').CatalogueTreatment",
          Customer: stored('features/sales/records', 'CustomerRecord'),
          CustomJobType: stored('features/jobs/records', 'CustomJobTypeRecord'),
          AccountLabel: stored('features/notes/labels', 'LabelRecord'),
          LocationLabel: stored('features/notes/labels', 'LabelRecord'),
          LocationMember: stored('access', 'MemberRecord'),
          LocationTreatmentLibrary: stored('features/products/libraries', 'LibraryAccessRecord'),
          MetosCredentials: stored('features/weather/weather', 'WeatherAccessRecord'),
          MultiLocationJobPoint: stored('features/jobs/records', 'JobPointRecord'),
          Note: stored('features/jobs/records', 'JobCommentRecord'),
          Product: stored('features/products/records', 'ProductRecord'),
          ProductSpec: "import('../features/products/records').ProductSpecRecord",
          ProductTreatment: "import('../features/products/offers').AnyTreatment",
          StockProductInventory: "import('../features/stock/stock').StockInventory",
          Team: stored('features/hours/records', 'TeamRecord'),
          TeamMember: stored('features/hours/records', 'TeamMemberRecord'),
          Sale: stored('features/sales/records', 'SaleRecord'),
          Timesheet: stored('features/hours/records', 'TimesheetRecord'),
          TimesheetSettings: stored('features/hours/settings', 'TimeSettingsRecord'),
          TreatmentLibrary: stored('features/products/libraries', 'LibraryRecord'),
          Valve: stored('features/irrigation/records', 'ValveRecord'),
          WeatherLinkCredentials: stored('features/weather/weather', 'WeatherAccessRecord'),
          WeatherStation: stored('features/weather/weatherStations', 'WeatherStationRecord'),
        },
        scalars: {
          DateTime: 'string',
          Date: 'string',
          Email: 'string',
          Upload: "import('../uploads').UploadedFile",
          ID: 'string',
        },
      },
    },
  },
};
export default config;
