/** Creates PDF documents from a title and lines of text. Uses only the standard fonts that every PDF viewer has. */

const PAGE = { width: 595, height: 842, margin: 64 };
/** Relative to the font size. */
const LINE_HEIGHT = 1.6;
/** Average width of a character, relative to the font size. */
const CHARACTER_WIDTH = 0.5;

/** Names of the fonts in the PDF file. */
const BODY_FONT = "F1";
const HEADING_FONT = "F2";

export interface PrintableDocument {
  title: string;
  /** An empty string separates paragraphs. A line that starts with "#" is a heading. */
  lines: string[];
  /** Whether the text is larger and darker, for guests with impaired vision. */
  isLarge?: boolean;
}

interface Line {
  text: string;
  font: typeof BODY_FONT | typeof HEADING_FONT;
  size: number;
}

/** Escapes parentheses and backslashes, and replaces characters that the fonts don't contain. */
const escapePdfString = (text: string) =>
  [
    ...text
      .replace(/[()\\]/g, "\\$&")
      .replaceAll("—", "-")
      .replaceAll("’", "'"),
  ]
    .map((character) => ((character.codePointAt(0) ?? 0) < 256 ? character : "?"))
    .join("");

const wrapText = (text: string, maxLineLength: number) => {
  const lines = [""];
  for (const word of text.split(" ")) {
    const line = lines.at(-1) ?? "";
    if (line && line.length + word.length >= maxLineLength) lines.push(word);
    else lines[lines.length - 1] = line ? `${line} ${word}` : word;
  }
  return lines;
};

function splitIntoPages({ title, lines, isLarge = false }: PrintableDocument): Line[][] {
  const size = isLarge ? 18 : 12;
  const maxLineLength = Math.floor((PAGE.width - 2 * PAGE.margin) / (size * CHARACTER_WIDTH));
  const allLines: Line[] = [
    { text: title, font: HEADING_FONT, size: 26 },
    { text: "", font: BODY_FONT, size },
  ];
  for (const line of lines) {
    const isHeading = line.startsWith("#");
    for (const text of wrapText(line.replace(/^#\s*/, ""), maxLineLength)) {
      allLines.push({ text, font: isHeading ? HEADING_FONT : BODY_FONT, size: isHeading ? size + 3 : size });
    }
  }
  const linesPerPage = Math.floor((PAGE.height - 2 * PAGE.margin) / (size * LINE_HEIGHT)) - 2;
  return Array.from({ length: Math.ceil(allLines.length / linesPerPage) }, (_, page) =>
    allLines.slice(page * linesPerPage, (page + 1) * linesPerPage),
  );
}

export function createPdf(text: PrintableDocument): Buffer {
  const pages = splitIntoPages(text);
  const objects = [
    "<< /Type /Catalog /Pages 2 0 R >>",
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, page) => `${5 + page * 2} 0 R`).join(" ")}] >>`,
    "<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>",
    "<< /Type /Font /Subtype /Type1 /BaseFont /Times-Bold /Encoding /WinAnsiEncoding >>",
  ];
  for (const lines of pages) {
    let top = PAGE.height - PAGE.margin;
    const textCommands = lines.map(({ text: words, font, size }) => {
      top -= size * LINE_HEIGHT;
      return `BT /${font} ${size} Tf ${PAGE.margin} ${top.toFixed(1)} Td (${escapePdfString(words)}) Tj ET`;
    });
    const stream = textCommands.join("\n");
    objects.push(
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${PAGE.width} ${PAGE.height}] /Contents ${objects.length + 2} 0 R /Resources << /Font << /${BODY_FONT} 3 0 R /${HEADING_FONT} 4 0 R >> >> >>`,
      `<< /Length ${stream.length} >>\nstream\n${stream}\nendstream`,
    );
  }
  let file = "%PDF-1.4\n";
  const xrefEntries = objects.map((object, index) => {
    const offset = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(offset).padStart(10, "0")} 00000 n \n`;
  });
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${xrefEntries.join("")}trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
  return Buffer.from(file, "latin1");
}
