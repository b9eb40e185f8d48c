import { byBrand } from "../theme/byBrand";
import lkq from "./LKQ/background.svg?no-inline";
import qmr from "./QMR/background.svg?no-inline";
import vrx from "./VRX/background.svg?no-inline";

export const backgroundImages = { background: byBrand({ QMR: qmr, VRX: vrx, LKQ: lkq }) };
