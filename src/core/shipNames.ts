export const SHIP_NAMES_BY_CODE: Record<string, string> = {
  JB: "ms Vabrenne",
  JD: "ms Jadravin",
  JF: "ms Jofferin",
  JY: "ms Jorrevane",
  JR: "ms Jemmaris",
  JN: "ms Jenvoral",
  QM: "ms Vedrassel",
  CG: "ms Jabrelle",
  VH: "ms Hobrenna",
  JI: "ms Vemmarin",
  JM: "ms Vepparel",
  ZY: "ms Xandrevel",
  QD: "Quillmar Dravelle",
  QB: "Quillmar Brisanne",
  QH: "Quillmar Hestovin",
  QI: "Quillmar Ilvarre",
  ZP: "Quillmar Kepravel",
  QP: "Quillmar Pellaven",
  QS: "Quillmar Mirevane",
  ZD: "Zelvaro Dusmeer®",
  ZF: "Zelvaro Farrowin®",
  ZS: "Zelvaro Pemmaral®",
};

export const SHIP_CODES_BY_NAME = Object.fromEntries(
  Object.entries(SHIP_NAMES_BY_CODE).map(([code, name]) => [name, code]),
);

export const shipNameForCode = (code?: string | null) => SHIP_NAMES_BY_CODE[code?.toUpperCase() ?? ""];

export const shipCodeForName = (name?: string | null) => SHIP_CODES_BY_NAME[name ?? ""];

/**
 * Returns ship names, sorted and without duplicates. Despite its name, each record's `name` is a ship code, e.g. "QP".
 */
export const getShipNames = (records: readonly { name: string }[]) =>
  [...new Set(records.flatMap(({ name }) => shipNameForCode(name) ?? []))].sort();
