/**
 * Supplies the English wording for notes: the list with its filters, editing, the date and field
 * modals, and creation with its AI check. It is plain nested data, so code reaches a string by its
 * key path; rewording a value is harmless, but renaming a key breaks that lookup. The ESTIMATE and
 * TRAPPING pair appears under both listItem.subTitle and create.categories, so a new category
 * needs an entry in each. Double braces mark values filled in at display time: amount 12 and cause
 * 'aphids' give '12 aphids estimated'. The space ending addedBy separates it from the text that
 * follows.
 */
export const notes = {
  loadingText: 'Loading notes...',
  tabName: 'Notes',
  emptyState: {
    title: 'Notes',
    description: 'Create notes. Share easily. Simplify IPM. Your farm insights powered by AI',
    buttonText: 'Add your first note',
  },
  fieldFilter: {
    allFields: 'All fields',
    placeholder: 'Field',
  },
  noteHeader: {
    addedBy: 'Added by ',
  },
  editTitle: 'Edit note',
  labelFilter: {
    allLabels: 'All labels',
    placeholder: 'Label',
  },
  textInputPlaceholder: 'Write a note...',
  buttons: {
    shareWithAdvisor: 'Share with advisor',
    share: 'Share',
    label: 'Label',
    cause: 'Cause',
  },
  intro: {
    title: 'Notes',
    description: 'Write down what you see in your fields and share it with your team.',
  },
  emptyList: {
    title: 'No notes',
    noArchived: 'No archived notes',
  },
  emptyFilteredList: {
    title: 'No results',
    message: 'Try to change the filtering options.',
  },
  edit: {
    selectField: 'Select field',
    noField: 'No fields',
    createField: 'Create field',
    note: 'Note',
  },
  meta: {
    field: 'Field',
    date: 'Date',
    noteArchived: 'Note archived',
  },
  modals: {
    dateRange: 'Date range',
    fields: 'Fields',
    viewResults: 'View results',
    removeAll: 'Remove all',
    ddmmyyyy: 'dd.mm.yyyy',
    monitoring: {
      title: 'Monitoring',
      addNewButton: 'Add new',
      tabs: {
        list: 'List',
        graph: 'Graph',
      },
    },
  },
  listItem: {
    subTitle: {
      ESTIMATE: '{{amount}} {{cause}} estimated',
      TRAPPING: '{{amount}} {{cause}} counted',
    },
  },
  create: {
    title: 'Create note',
    tabs: {
      regular: 'Note',
      monitoring: 'Monitoring',
    },
    ai: {
      button: 'Ask AI',
      title: 'What should AI look for?',
      newTitle: "Check your crop's health",
      newSubtitle:
        'Tillora AI analyzes your crop health and offers insights on everything from soil quality and yield to pests and diseases.',
      newDescription:
        'The more data you share the better your AI recommendations. Examples of how to improve AI results:',
      descriptionPastHarvests: "• Past harvests: Logging yields helps the AI learn what's normal in your field.",
      descriptionTreatmentJobs: '• Treatment jobs: Adding sprays or jobs shows the AI how issues were handled before.',
      descriptionFieldNotes:
        '• Field notes: adding images, comments or soil samples give context for future observations.',
      types: {
        IDENTIFY_CROP_VARIETY: {
          title: 'Identify crop variety',
          subtitle: 'Test how well AI identifies your crops',
          response: 'Identifying crop variety...',
        },
        PESTS_AND_DISEASES: {
          title: 'Check for pests and diseases',
          subtitle: 'Test if AI recognizes the pests and diseases you observe in your fields',
          response: 'Checking for pests and diseases...',
          newResponse: 'Doing AI healthcheck...',
        },
        ESTIMATED_YIELD: {
          title: 'Estimate yield',
          subtitle: 'AI will use all your field info to do a best guess of yield this season',
          response: 'Estimating yield...',
        },
      },
      buttons: {
        askAI: 'Ask AI',
        askAINew: 'AI healthcheck',
        dismiss: 'Dismiss',
        addToNote: 'Add to note',
        checkButton: 'Check crop health',
      },
    },
    addModal: {
      ai: 'Ask AI',
      images: 'Images',
      labels: 'Labels',
      location: 'Exact location',
      causes: 'Causes',
    },
    placeholder: 'Start typing...',
    regularTitle: 'New note',
    monitoringTitle: 'New monitoring note',
    description: {
      placeholder: 'What did you see?',
    },
    instructions:
      'This is a special note for monitoring development of pests - a graph of the recorded value will be stored on the map.',
    monitoringBy: 'Monitoring by',
    categories: {
      ESTIMATE: 'Estimate',
      TRAPPING: 'Trapping',
    },
    cause: 'Cause',
    addCause: 'Add cause',
    amount: {
      label: 'Count / estimate',
      placeholder: 'Amount',
    },
    comment: {
      label: 'Comment',
      placeholder: 'Add a comment (optional)',
    },
    regularNote: 'Regular note',
    monitoringNote: 'Monitoring note',
  },
  noteSummary: {
    noData: 'Nothing added',
  },
};
