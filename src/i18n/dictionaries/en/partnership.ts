/**
 * Supplies the English wording for an advisor company's request to see a farm's data. The
 * companyName value is needed by both title and desc, while farmName is used in the title alone.
 */
export const partnership = {
  advisorHubInvitation: {
    title: '{{companyName}} requests access to your data on {{farmName}}',
    desc: 'Click continue to share data about your fields, treatment jobs and harvest with {{companyName}}. In the next step you can decide what data you want to share with {{companyName}}.',
    note: 'Note: You can revoke access from your farm settings at any time.',
  },
};
