interface Brand {
  /** Where its editors write in the content service. */
  contentRoot: string;
  /** The guests of this world sail on the first one. */
  ships: [first: [code: string, name: string], ...[code: string, name: string][]];
}

const BRANDS: Record<string, Brand> & { QMR: Brand } = {
  QMR: {
    contentRoot: "quillmar",
    ships: [
      ["QP", "Quillmar Pellaven"],
      ["QD", "Quillmar Dravelle"],
      ["QB", "Quillmar Brisanne"],
      ["QH", "Quillmar Hestovin"],
      ["QI", "Quillmar Ilvarre"],
      ["ZP", "Quillmar Kepravel"],
      ["QS", "Quillmar Mirevane"],
    ],
  },
  VRX: {
    contentRoot: "main",
    ships: [
      ["VH", "ms Hobrenna"],
      ["JB", "ms Vabrenne"],
      ["JD", "ms Jadravin"],
      ["JM", "ms Vepparel"],
      ["JN", "ms Jenvoral"],
      ["JY", "ms Jorrevane"],
      ["CG", "ms Jabrelle"],
    ],
  },
  LKQ: {
    contentRoot: "lkq",
    ships: [
      ["ZS", "Zelvaro Pemmaral®"],
      ["ZD", "Zelvaro Dusmeer®"],
      ["ZF", "Zelvaro Farrowin®"],
    ],
  },
};

/** The brand that the app is built for: the same setting makes both. */
export const FLEET_CODE = process.env.FLEET_CODE ?? "QMR";

const { contentRoot, ships } = BRANDS[FLEET_CODE] ?? BRANDS.QMR;

export const CONTENT_ROOT = contentRoot;

export const SHIPS = ships;

/** As the ship's own server introduces itself. */
export const SHIP = { code: ships[0][0], name: ships[0][1] };

/** "Pellaven" of "Quillmar Pellaven". */
export const getShortShipName = (name: string) => name.replace(/^\S+ |®/g, "");
