export interface Ship {
  code: string;
  name: string;
}

interface Brand {
  /** Root of the brand's records in the content service. */
  contentRoot: string;
  /** The simulated guests sail on the first ship. */
  ships: [Ship, ...Ship[]];
}

const BRANDS: Record<string, Brand> & { QMR: Brand } = {
  QMR: {
    contentRoot: "quillmar",
    ships: [
      { code: "QP", name: "Quillmar Pellaven" },
      { code: "QD", name: "Quillmar Dravelle" },
      { code: "QB", name: "Quillmar Brisanne" },
      { code: "QH", name: "Quillmar Hestovin" },
      { code: "QI", name: "Quillmar Ilvarre" },
      { code: "ZP", name: "Quillmar Kepravel" },
      { code: "QS", name: "Quillmar Mirevane" },
    ],
  },
  VRX: {
    contentRoot: "main",
    ships: [
      { code: "VH", name: "ms Hobrenna" },
      { code: "JB", name: "ms Vabrenne" },
      { code: "JD", name: "ms Jadravin" },
      { code: "JM", name: "ms Vepparel" },
      { code: "JN", name: "ms Jenvoral" },
      { code: "JY", name: "ms Jorrevane" },
      { code: "CG", name: "ms Jabrelle" },
    ],
  },
  LKQ: {
    contentRoot: "lkq",
    ships: [
      { code: "ZS", name: "Zelvaro Pemmaral®" },
      { code: "ZD", name: "Zelvaro Dusmeer®" },
      { code: "ZF", name: "Zelvaro Farrowin®" },
    ],
  },
};

/** Code of the built brand. The build reads the same environment variable. */
export const FLEET_CODE = process.env.FLEET_CODE ?? "QMR";

const { contentRoot, ships } = BRANDS[FLEET_CODE] ?? BRANDS.QMR;

export const CONTENT_ROOT = contentRoot;

export const SHIPS = ships;

/** Ship on which the simulated guests sail. */
export const SHIP = ships[0];

/** Returns the ship's name without the brand, e.g. "Pellaven" for "Quillmar Pellaven". */
export const getShortShipName = (name: string) => name.replace(/^\S+ |®/g, "");
