import text from "./portDescriptions.txt?raw";

interface PortDescription {
  name: string;
  description: string;
}

/** A line for each port: its code, its name, what to expect there. */
const PORT_LINE_PATTERN = /^(\w{5}) (.*?) \| (.*)$/gm;

/** By port code: the country's two letters, then the place's three. */
export const portDescriptions: { X: Record<string, PortDescription> } = {
  X: Object.fromEntries(
    [...text.matchAll(PORT_LINE_PATTERN)].map(([, code, name = "", description = ""]) => [code, { name, description }]),
  ),
};
