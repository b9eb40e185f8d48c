/** Ship codes by fleet, in the order of the test page's ship menu. */
export const SHIP_CODES_BY_FLEET = {
  VRX: ["JB", "JD", "JF", "JR", "JY", "JN", "QM", "CG", "VH", "JI", "JM", "ZY"],
  QMR: ["QH", "QB", "QP", "ZP", "QI"],
  LKQ: ["ZD", "ZF", "ZS"],
};
