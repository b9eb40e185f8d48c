import text from "./portDescriptions.txt?raw";

interface PortDescription {
  name: string;
  description: string;
}

/** Each line contains a port's code, its name and a description, e.g. "AEDXB Dubai | Cross the creek by…". */
const PORT_LINE_PATTERN = /^(\w{5}) (.*?) \| (.*)$/gm;

/** Port descriptions by port code. The code starts with a two-letter country code, e.g. "AEDXB". */
export const portDescriptions: { X: Record<string, PortDescription> } = {
  X: Object.fromEntries(
    [...text.matchAll(PORT_LINE_PATTERN)].map(([, code, name = "", description = ""]) => [code, { name, description }]),
  ),
};
