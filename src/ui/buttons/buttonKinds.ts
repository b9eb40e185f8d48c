import { byBrand } from "#brand/theme/byBrand";

export const BUTTON_KINDS = {
  FLIP: "FLIP",
  LOGIN: "login",
  PRIMARY: "primary",
  PRIMARY_CTA: "PRIMARY_CTA",
  REMOVE: "remove",
  SECONDARY_CTA: "SECONDARY_CTA",
  TERTIARY_CTA: "TERTIARY_CTA",
  SECONDARY_SUBDUED: "secondary_subdued",
  SECONDARY_TEXT: "secondary_text",
  SUBMIT: "submit",
  MODEST: "modest",
  ICON: "icon",
  TEXT: "text",
  TEXT_LINK: "text_link",
  CHAT_DIALOG: "chat-dialog",
  CHAT_CONTACT: "chat-contact",
  GUIDED_PAGE: "GUIDED_PAGE",
  SELECTABLE: "selectable",
  DAY_SELECT: "day_select",
} as const;

export type ButtonKind = (typeof BUTTON_KINDS)[keyof typeof BUTTON_KINDS];

/**
 * Kind to use for the main button on a background in the brand's color. VRX needs a different kind, because its
 * PRIMARY_CTA buttons have the same color as the background.
 */
export const BUTTON_KIND_ON_BRAND_COLOR = byBrand({ QMR: "PRIMARY_CTA", VRX: "SECONDARY_CTA", LKQ: "PRIMARY_CTA" });
