/** What a browser does that translates the page: it puts texts of its own in the place of these. */
export function translatePage(): void {
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  const found: Text[] = [];
  while (texts.nextNode()) found.push(texts.currentNode as Text);
  for (const text of found) text.replaceWith(Object.assign(document.createElement('font'), { textContent: text.data }));
}
