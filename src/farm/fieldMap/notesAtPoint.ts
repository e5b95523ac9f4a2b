type NoteWithPoint = { point?: { x: number; y: number } | null };

/** All notes made at the place of one of them, in their order */
export const getNotesAtPoint = <Note extends NoteWithPoint>(notes: readonly Note[], { point }: NoteWithPoint): Note[] =>
  notes.filter((note) => point && note.point && note.point.x === point.x && note.point.y === point.y);

/** The first note of each place; notes without a place drop out. */
export const getNotePerPoint = <Note extends NoteWithPoint>(notes: readonly Note[]): Note[] => {
  const places = new Map<string, Note>();
  for (const note of notes) {
    const place = note.point && `${note.point.x} ${note.point.y}`;
    if (place && !places.has(place)) places.set(place, note);
  }
  return [...places.values()];
};
