/**
 * Supplies the English wording for the form that edits one team. The duplicatedId error takes the
 * clashing IDs as a single ids value, so several have to be joined first, for example '12, 15'.
 */
export const teamSettings = {
  form: {
    teamLead: {
      title: 'Team lead',
      placeholder: 'Select person',
    },
    name: {
      title: 'Team name',
      placeholder: 'Enter name',
    },
    teamMembers: {
      title: 'Team members',
      subTitle: 'Members does not need a Tillora accounts',
      id: 'ID',
      name: 'Name',
    },
    addPersonBtn: 'Add person',
    errors: {
      duplicatedId: 'Team member IDs already used: {{ids}}',
    },
  },
};
