import { settings } from "#core/settings";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { fillPath } from "#net/fillPath";
import { getNetworkApi } from "#net/NetworkApi";
import type { GatewayInfo } from "#state/RootState";
import type { CardSession } from "#state/types/purchases";

export type CardField = "cardNumber" | "securityCode" | "expiryMonth" | "expiryYear";

/** Update that the card gateway sends after each change to a card field. */
export interface SessionUpdate extends CardSession {
  status?: "ok" | "fields_in_error" | "request_timeout" | "system_error" | (string & {});
  errors?: Partial<Record<CardField, unknown>>;
}

interface SessionCallbacks {
  initialized(): void;
  formSessionUpdate(update: SessionUpdate): void;
}

/** The gateway's library. Its script assigns the library to `window.PaymentSession`. */
interface GatewayLibrary {
  configure(configuration: {
    fields: { card: Record<"number" | "securityCode" | "expiryMonth" | "expiryYear", string> };
    session: string;
    frameEmbeddingMitigation: string[];
    callbacks: SessionCallbacks;
    interaction: { displayControl: { formatCard: string; invalidFieldCharacters: string } };
  }): void;
  onChange(fields: string[], callback: () => void): void;
  onValidityChange(fields: string[], callback: () => void): void;
  updateSessionFromForm(type: "card"): void;
}

declare global {
  interface Window {
    PaymentSession?: GatewayLibrary;
  }
}

/**
 * Whether a request to this URL may contain the guest's token. The connection must be encrypted, or stay on this
 * machine.
 */
const isSecureOrLocalUrl = ({ protocol, hostname }: URL) =>
  protocol === "https:" || hostname === "localhost" || hostname === "127.0.0.1";

async function computeScriptDigest(script: ArrayBuffer) {
  const hash = new Uint8Array(await crypto.subtle.digest("SHA-384", script));
  return `sha384-${btoa(String.fromCharCode(...hash))}`;
}

/**
 * Downloads the gateway's script. Runs the script only if its digest matches the one in the settings for this gateway
 * version.
 */
async function loadGatewayLibrary({ gatewayApiVersion = "", gatewayMID }: GatewayInfo, controller: AbortController) {
  const api = getNetworkApi();
  if (!gatewayMID || !isSecureOrLocalUrl(new URL(api.cloudNetworkApiRoot, location.href))) {
    throw new Error("The card gateway has no merchant ID, or the cloud server's URL doesn't use HTTPS");
  }
  const path = fillPath("/mastercard/hosted/:mastercardEnv/:gatewayApiVersion/:gatewayMID/session.js", {
    mastercardEnv: "na-gateway",
    gatewayApiVersion,
    gatewayMID,
  });
  const timeout = TIME_CONSTANTS.THIRTY_SECONDS_MS;
  const script = await api.getCloudFile(path, { noParams: true, timeout, controller });
  const digest = await computeScriptDigest(script);
  if (digest !== settings.GATEWAY_SCRIPT_DIGESTS[gatewayApiVersion]) {
    throw new Error(`GATEWAY_SCRIPT_DIGESTS doesn't know this script: { "${gatewayApiVersion}": "${digest}" }`);
  }

  window.PaymentSession = undefined;
  const scriptElement = document.createElement("script");
  scriptElement.textContent = new TextDecoder().decode(script);
  document.head.append(scriptElement);
  scriptElement.remove();
  const library = window.PaymentSession as GatewayLibrary | undefined;
  if (!library) throw new Error("The card gateway's script didn't set window.PaymentSession");
  return library;
}

/** Replaces the placeholders in `HostedCardFields` with the gateway's own fields. */
export async function startHostedSession(
  info: GatewayInfo,
  controller: AbortController,
  { onTyped, ...callbacks }: SessionCallbacks & { onTyped(): void },
) {
  if (!info.sessionId) throw new Error("The guest has no session at the card gateway");
  const library = await loadGatewayLibrary(info, controller);
  if (controller.signal.aborted) return;
  library.configure({
    fields: {
      card: {
        number: "#card-number",
        securityCode: "#security-code",
        expiryMonth: "#expiry-month",
        expiryYear: "#expiry-year",
      },
    },
    session: info.sessionId,
    frameEmbeddingMitigation: ["javascript", "x-frame-options", "csp"],
    callbacks,
    interaction: { displayControl: { formatCard: "EMBOSSED", invalidFieldCharacters: "REJECT" } },
  });
  const handleCardInput = () => {
    onTyped();
    library.updateSessionFromForm("card");
  };
  library.onChange(["card.number", "card.expiryYear", "card.expiryMonth", "card.securityCode"], handleCardInput);
  library.onValidityChange(["card.number"], handleCardInput);
}
