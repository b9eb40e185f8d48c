/** The brand this build is for, put in by the build: `FLEET_CODE`, QMR unless given. */
declare const __FLEET_CODE__: "QMR" | "VRX" | "LKQ";
