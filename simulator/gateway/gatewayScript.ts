import { createHash } from "node:crypto";
import { readFileSync } from "node:fs";

const readGatewayFile = (name: string) => readFileSync(new URL(`./${name}`, import.meta.url), "utf8");

/** Library that the app loads to show the gateway's card fields. */
export const gatewayScript = readGatewayFile("session.js");

export const gatewayScriptDigest = `sha384-${createHash("sha384").update(gatewayScript).digest("base64")}`;

export const cardFieldPage = readGatewayFile("field.html");

/** Version of the gateway's library and the operator's id at the gateway. Both are part of the library's URL. */
export const GATEWAY_VERSION = "82";
export const GATEWAY_MERCHANT = "TIDEWELL01";
