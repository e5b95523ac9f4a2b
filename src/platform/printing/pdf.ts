/** The bytes of a canvas as JPEG, each in one character */
const toJpeg = (canvas: HTMLCanvasElement) => atob(canvas.toDataURL('image/jpeg', 0.95).split(',')[1]);

/** A PDF file of one page that is one picture, in Base64 */
export function makePdfOfPicture(
  canvas: HTMLCanvasElement,
  { width, height }: { width: number; height: number },
): string {
  const stream = (entries: string, data: string) =>
    `<< ${entries} /Length ${data.length} >>\nstream\n${data}\nendstream`;
  const picture = `/Type /XObject /Subtype /Image /Width ${canvas.width} /Height ${canvas.height}`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${width} ${height}] /Resources << /XObject << /P 5 0 R >> >> /Contents 4 0 R >>`,
    stream('', `${width} 0 0 ${height} 0 0 cm /P Do`),
    stream(`${picture} /ColorSpace /DeviceRGB /BitsPerComponent 8 /Filter /DCTDecode`, toJpeg(canvas)),
  ];
  let file = '%PDF-1.4\n';
  // The table at the end tells at which byte each object begins.
  const table = objects.map((object, index) => {
    const start = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(start).padStart(10, '0')} 00000 n \n`;
  });
  const size = objects.length + 1;
  const end = `xref\n0 ${size}\n0000000000 65535 f \n${table.join('')}trailer\n<< /Size ${size} /Root 1 0 R >>`;
  return btoa(`${file}${end}\nstartxref\n${file.length}\n%%EOF`);
}
