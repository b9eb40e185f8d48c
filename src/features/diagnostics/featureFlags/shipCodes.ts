/** Ship codes by fleet, in the order shown on the test page. */
export const SHIP_CODES_BY_FLEET = {
  VRX: ["JB", "JD", "JF", "JR", "JY", "JN", "QM", "CG", "VH", "JI", "JM", "ZY"],
  QMR: ["QH", "QB", "QP", "ZP", "QI"],
  LKQ: ["ZD", "ZF", "ZS"],
};
