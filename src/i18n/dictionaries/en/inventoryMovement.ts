/**
 * Texts for the three ways in which the stock of a product changes: purchase, recount and
 * disposal. The forecast keys them in small letters and `inputs` in capitals, so one name does not
 * fit both places. The entries are not alike either: `amount` knows only `RECOUNT` and `DISPOSE`,
 * while the texts about packages speak of size, price and number bought, and the forecast of a
 * recount has just the current stock. {{currency}} occurs in two texts of `farmCurrencyModal`, and
 * both need it. The product hint takes a number and a unit: 5 and "kg" give "In stock: 5 kg".
 */
export const inventoryMovement = {
  tabName: 'Inventory movement',
  purchase: 'Purchase',
  inventory: 'Inventory',
  recount: 'Recount',
  dispose: 'Dispose',
  recountAmountText: 'Counted amount today',
  firstPurchaseTitle: 'First purchase',
  currentStock: 'Current stock',
  plannedJobs: 'Planned jobs',
  notPurchasedProduct: 'Product not purchased',
  purchaseDate: 'Purchase date',
  recountDate: 'Recount date',
  disposeDate: 'Dispose date',
  purchaseDetails: 'Purchase details',
  recountDetails: 'Recount details',
  disposeDetails: 'Dispose details',
  farmCurrencyModal: {
    title: "Set farm's currency",
    body: 'Do you want to set {{currency}} as your default currency?',
    description: 'By making this purchase you will set {{currency}} as the default currency of your farm',
  },
  productInventoryForecast: {
    title: 'Product inventory forecast',
    plannedUsage: 'Planned usage',
    totalStockAfter: 'Total stock after planned usage',
    purchase: {
      stockBefore: 'Stock before purchase',
      currentPurchase: 'Current purchase',
    },
    recount: {
      currentStock: 'Current stock',
    },
    dispose: {
      stockBefore: 'Stock before disposal',
      currentDispose: 'Current disposal',
    },
  },
  inputs: {
    product: {
      label: 'Product',
      hint: 'In stock: {{count}} {{unit}}',
    },
    date: {
      label: 'Date',
      hint: 'When goods were received',
      recountHint: 'When it was recounted',
      PURCHASE: {
        title: 'Purchase date',
        chooseDate: 'Choose purchase date',
      },
      RECOUNT: {
        title: 'Recount date',
        chooseDate: 'Choose recount date',
      },
      DISPOSE: {
        title: 'Dispose date',
        chooseDate: 'Choose dispose date',
      },
    },
    amount: {
      RECOUNT: 'Product amount',
      DISPOSE: 'Dispose amount',
    },
    packageSize: {
      label: 'Package size',
      hint: 'Your package size in liter or kilo',
    },
    packageUnit: {
      label: 'Package unit',
    },
    packagePrice: {
      label: 'Package price',
      addPriceHint: 'Add a price to see the value of your stock',
    },
    numberOfUnits: {
      label: 'Number of unit',
      hint: 'How many packages you bought',
    },
    numberOfPackages: {
      label: 'Number of packages',
    },
    volume: {
      label: 'Volume',
    },
  },
};
