/**
 * Supplies the English wording for the list of teams. emptyText quotes a button through
 * buttonLabel, so pass that button's displayed text.
 */
export const teamsSettings = {
  title: 'Teams',
  emptyText: 'Please tap the "{{buttonLabel}}" button to add a team.',
  loadingText: 'Loading teams...',
  createModal: {
    title: 'Create team',
  },
  editModal: {
    title: 'Edit team',
  },
  teamMemberOptions: {
    changeTeam: 'Change team',
  },
};
