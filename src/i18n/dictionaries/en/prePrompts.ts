/**
 * Supplies the English wording for the prompts that explain why notifications or location access
 * are useful, with a variant for each situation that raises them. Every variant carries title,
 * message, cancelLabel and acceptLabel, so one dialog can show them all. The background location
 * message also needs a permission value, taken from iosPermission or androidPermission: on Android
 * it ends 'select Allow all the time'. Those two strings name an option on the system's own
 * settings screen, so they have to match its wording. That message also quotes the accept button,
 * so 'Track accurately' must change in both places.
 */
export const prePrompts = {
  labels: {
    dontAskAgain: "Don't ask again",
  },
  pushNotifications: {
    farmerOpensNotificationCenter: {
      title: 'Stay updated on your farm. Always.',
      message: "Get the latest notifications about your farm's activities, such as completed jobs, field notes.",
      cancelLabel: 'Maybe later',
      acceptLabel: 'Stay updated',
    },
    farmerInvitesMember: {
      title: 'Stay updated on your team. Always.',
      message: "Get the latest notifications about your farm's activities, such as completed jobs, field notes.",
      cancelLabel: 'Maybe later',
      acceptLabel: 'Stay updated',
    },
    crewOrManagerOpensJobsOrFieldDetails: {
      title: 'Stay updated on your jobs. Always.',
      message: 'Let Tillora notify you about new jobs and notes assigned to you on {{farmName}}.',
      cancelLabel: 'Maybe later',
      acceptLabel: 'Stay updated',
    },
    advisorOpensJobsOrFieldDetails: {
      title: 'Stay updated on your grower. Always.',
      message: 'Let Tillora notify you about new jobs and notes shared with you by your grower.',
      cancelLabel: 'Maybe later',
      acceptLabel: 'Stay updated',
    },
  },
  location: {
    locationIsNeeded: {
      title: 'Make the most of Tillora',
      message:
        'To make it easier to add fields to your farm, record GPS while running a job, or simply add a location to a note, Tillora would like to use your location.',
      cancelLabel: 'Maybe later',
      acceptLabel: "Let's do it",
    },
    backgroundLocationIsNeeded: {
      title: 'Do you want to track your job better?',
      message:
        'Tillora does not have access to your location while in the background or using other apps.\n\nEnable us to access your location for better tracking while you do your job. Tap Track accurately and select {{permission}}.',
      iosPermission: 'Always',
      androidPermission: 'Allow all the time',
      cancelLabel: 'Maybe later',
      acceptLabel: 'Track accurately',
    },
  },
};
