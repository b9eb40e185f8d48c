import { createHash } from "node:crypto";
import { readFileSync } from "node:fs";

const readGatewayFile = (name: string) => readFileSync(new URL(`./${name}`, import.meta.url), "utf8");

/** The library that a page runs. */
export const gatewayScript = readGatewayFile("session.js");

export const gatewayScriptDigest = `sha384-${createHash("sha384").update(gatewayScript).digest("base64")}`;

export const cardFieldPage = readGatewayFile("field.html");

/** The gateway's version, as the operator names it, and the operator's number there. */
export const GATEWAY_VERSION = "82";
export const GATEWAY_MERCHANT = "TIDEWELL01";
