import { settings } from "#core/settings";
import { byBrand } from "../theme/byBrand";

// Contact details in the brands' messages. These are placeholders until the operator provides the real ones.

export const qmrContacts = {
  siteName: "www.quillmar.example",
  bookingPhone: "1-800-555-0100",
  clubPhone: "1-800-555-0101",
  clubPhoneAbroad: "1-206-555-0102",
  clubEmail: "club@quillmar.example",
};

export const vrxContacts = {
  siteName: "www.vantrell.example",
  servicePhone: "1-800-555-0110",
  clubPhone: "1-800-555-0111",
  clubEmail: "club@vantrell.example",
  billingEmail: "billing@vantrell.example",
  guestServicesExtension: "90",
};

export const lkqContacts = {
  siteName: "www.larkway.example",
  phoneAustralia: "1800 160 401",
  phoneNewZealand: "0800 000 000",
  clubEmail: "club@larkway.example",
  guestInformationEmail: "guests@larkway.example",
  company: "Larkway Cruises Pty Ltd",
  companyNumber: "ACN 000 000 000",
};

const siteName = byBrand({
  QMR: qmrContacts.siteName,
  VRX: vrxContacts.siteName,
  LKQ: lkqContacts.siteName,
});
const site = settings.BRAND_SITE_URL || `https://${siteName}`;
const siteUrls: Record<string, string> = { site, bookingSite: settings.BOOKING_SITE_URL || site };

/**
 * Replaces `{site}` and `{bookingSite}` with the URLs of the brand's websites, which each installation can configure.
 */
export const insertSiteUrls = (text: string) =>
  text.replace(/\{(site|bookingSite)\}/g, (_, name) => siteUrls[name] ?? "");
