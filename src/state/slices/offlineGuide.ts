import type { ContentPage, GuidedFeature } from "../types/content";
import airplaneMode from "./airplaneMode.svg";

/**
 * Guide that explains how to connect to the ship's Wi-Fi. It is part of the app so that it works without a connection.
 */
export const OFFLINE_GUIDED_FEATURES: Record<string, GuidedFeature> = {
  "offline-connectWiFi": {
    id: "connectWiFi",
    name: "Connect to WiFi Guided Page",
    path: "content/offline/guidedPages/connectWifi",
    root: "offline",
    pages: [
      { pageKey: "offline-connectWiFiIntro", template: "Guide" },
      { pageKey: "offline-turnOnAirplaneMode", template: "Guide" },
      { pageKey: "offline-turnOnWiFi", template: "Guide" },
      { pageKey: "offline-connectToInternet", template: "Guide" },
    ],
  },
};

const createGuidePage = (id: string, content: Omit<ContentPage, "id" | "root" | "template">): [string, ContentPage] => [
  `offline-${id}`,
  { id, root: "offline", template: "Guide", ...content },
];

export const OFFLINE_GUIDE_PAGES: Record<string, ContentPage> = Object.fromEntries([
  createGuidePage("connectWiFiIntro", {
    headline: "Connect to Ship Wi-Fi",
    subhead: null,
    body: "<p>Connect to the ship Wi-Fi to purchase or access shipboard internet at sea.</p><p>When connected to the ship Wi-Fi, you may:</p><ul><li>Order ahead at select restaurants</li><li>Request additional services or amenities</li></ul>",
    link: { text: null, action: null, url: null, type: null },
  }),
  createGuidePage("turnOnAirplaneMode", {
    headline: "Turn on Airplane Mode",
    body: "<p>To avoid roaming charges while at sea, turn on Airplane mode:</p><p>To use your cellular network when in port, you can turn off Airplane mode.</p>",
    link: { type: "action", action: "AIRPLANE_MODE", text: "Go To Settings" },
    image: { alt: "Airplane Mode toggle", src: airplaneMode },
  }),
  createGuidePage("turnOnWiFi", {
    headline: "Turn on Wi-Fi",
    subhead: null,
    body: "<ul><li>Turn on Wi-Fi in your device settings</li><li>When Wi-Fi is on, select the ship network (i.e. <em>Ship_Name-Guest</em>)</li><li>After turning on ship Wi-Fi, return to this screen. Click 'Next'.</li></ul>",
    link: { type: "action", action: "WIFI", text: "Go To Wi-Fi Settings" },
  }),
  createGuidePage("connectToInternet", {
    headline: "Connect to Shipboard Internet",
    body: "<p>Once connected to the ship Wi-Fi you are able to purchase or access the Shipboard internet.</p>",
    link: { type: "internal", url: "/internetplans", text: "Connect to Shipboard Internet" },
  }),
]);
