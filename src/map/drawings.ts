/** Marks as drawings, since a phone's map takes them as pictures and the lists as vectors. */
const SKULL =
  '<path d="M13 14.6a3.5 3.5 0 1 1 7 0c0 1.2-.5 1.9-1.2 2.4v1.5h-4.6V17c-.7-.5-1.2-1.2-1.2-2.4z" fill="#fff" stroke="#000" stroke-width=".9"/>' +
  '<circle cx="15.1" cy="14.7" r=".95"/><circle cx="17.9" cy="14.7" r=".95"/>' +
  '<path d="M15.7 17.2v1.3M17.3 17.2v1.3" stroke="#000" stroke-width=".5"/>' +
  '<path d="M12.6 19.6l7.8 3M20.4 19.6l-7.8 3" stroke="#000" stroke-width="1.1" stroke-linecap="round"/>';
const chevron = (angle: number) =>
  `<g transform="rotate(${angle} 16.5 16.5)"><path d="M11.2 6.1l5.3-5.3 5.3 5.3-1.7 1.7-3.6-3.6-3.6 3.6z" fill="#e2231a" stroke="#000" stroke-width=".5" stroke-linejoin="round"/></g>`;

export const HAZARD_DRAWING =
  '<svg xmlns="http://www.w3.org/2000/svg" width="33" height="33" viewBox="0 0 33 33">' +
  [0, 90, 180, 270].map(chevron).join('') +
  `<path d="M16.5 5.5l11 11-11 11-11-11z" fill="#fff" stroke="#000" stroke-width=".5"/>${SKULL}</svg>`;

export const WARNING_DRAWING =
  '<svg xmlns="http://www.w3.org/2000/svg" width="33" height="33" viewBox="0 0 33 33">' +
  '<path d="M16.5 1.2l15.3 15.3-15.3 15.3L1.2 16.5z" fill="#000" stroke="#000" stroke-linejoin="round"/>' +
  '<path d="M16.5 2.6l13.9 13.9-13.9 13.9L2.6 16.5z" fill="#fff"/>' +
  '<path d="M16.5 4.2l12.3 12.3-12.3 12.3L4.2 16.5z" fill="#EDBD00" stroke="#000" stroke-width="1.2"/>' +
  '<path d="M15 9.5h3l-.5 9h-2zM15.1 20.4h2.8v2.8h-2.8z"/></svg>';

export const BADGE_DRAWING =
  '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9" viewBox="0 0 9 9">' +
  '<circle cx="4.5" cy="4.5" r="3.5" fill="#fe3537" stroke="rgba(0,0,0,0.87)"/></svg>';

/** As `FieldMonitoringMarker` looks */
export const MONITORING_DRAWING =
  '<svg xmlns="http://www.w3.org/2000/svg" width="24" height="24" viewBox="0 0 24 24">' +
  '<circle cx="12" cy="12" r="11.5" fill="#fff" stroke="#000"/>' +
  '<path d="M7.5 16.75v-4M12 16.75v-9.5M16.5 16.75v-6.5" stroke="#ca5028" stroke-width="1.75" stroke-linecap="round"/></svg>';
