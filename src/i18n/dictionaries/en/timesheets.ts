/**
 * Supplies the English wording for recording hours, either by clocking in and out or by entering
 * time already worked. submitTimesheet serves three cases through title, clockOutTitle and
 * editTitle. Durations are built from separate hours and minutes pieces, so 7 and 30 give '7h' and
 * '30m', and a finished duration is what clockOut and lunchSubtracted expect. The lower-case texts
 * in the team pickers, such as 'already clocked in', are meant to follow other text, while
 * timesheetSummary has its own capitalised 'Still clocked in' to stand alone. The fieldPicker hint
 * tells users that hours are divided by field area, not equally.
 */
export const timesheets = {
  loadingText: 'Loading timesheets...',
  tabName: 'Hours',
  intro: {
    title: 'Hours',
    description:
      'As your crew submits timesheets, their hours will be connected to your field model, and improve your overview of all operational data.',
  },
  emptyFilteredList: {
    title: 'No results',
    message: 'Try to change the filtering options.',
  },
  createModal: {
    sectionLabel: 'Timesheet',
    clockIn: {
      title: 'Clock in',
      description: 'Start recording hours for yourself or your team',
    },
    clockOut: {
      title: 'Clock out ({{duration}})',
      description: 'Stop the clock and submit the hours',
    },
    submitTimesheet: {
      title: 'Submit timesheet',
      description: 'Enter hours that are already worked',
    },
  },
  clockIn: {
    title: 'Clock in',
    teamPicker: {
      title: 'Select team',
      label: 'Who are you clocking in',
      ignoreLabel: 'already clocked in',
      selfLabel: 'Me',
    },
    selectedFarmHint: 'You are now clocking in to',
    comment: 'Comment (optional)',
  },
  submitTimesheet: {
    title: 'Submit timesheet',
    clockOutTitle: 'Clock out',
    editTitle: 'Edit timesheet',
    datePicker: {
      label: 'Date of job',
    },
    workDuration: {
      startTime: 'Start time',
      endTime: 'End time',
      duration: 'Duration',
      hours: '{{hours}}h',
      minutes: '{{minutes}}m',
      lunchSubtracted: 'Lunch time ({{duration}}) was subtracted.',
      nextDay: 'next day',
    },
    teamPicker: {
      title: 'Select team',
      label: 'Who worked',
      notClockedIn: "isn't currently clocked in",
      notClockedOut: 'still clocked in',
      teamLead: 'Team Lead',
      showAll: 'Show all',
    },
    workLogPicker: {
      title: 'What did you work on',
      remainderWorkType: 'Other',
    },
    fieldPicker: {
      title: 'Fields',
      hint: 'Hours will be allocated according to field areas',
    },
    comment: 'Comment (optional)',
  },
  timesheetSummary: {
    title: 'Summary',
    date: 'Submitted',
    duration: 'Duration',
    notClockedOut: 'Still clocked in',
    employee: 'Employee',
    workLog: 'What was worked on',
    noData: 'Nothing added',
    comment: 'Comment',
    menu: {
      clockOut: 'Clock out',
    },
  },
};
