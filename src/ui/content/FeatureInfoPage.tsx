import styled from "@emotion/styled";
import { useLocation } from "react-router";
import { featureImages } from "#brand/images/featureImages";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { brandSiteUrl } from "#core/contentUrls";
import { openInAppBrowserUrl } from "#native/openInAppBrowserUrl";
import { Button } from "../buttons/Button";
import { usePageTitle } from "../hooks/usePageTitle";
import { CenteredImage } from "../images/CenteredImage";
import { Body1, H3 } from "../text/Typography";

interface FeatureInfo {
  title?: MessageDescriptor;
  subtitle?: MessageDescriptor;
  /** A page of the brand's public site. */
  link?: string;
}

const info = (title?: MessageDescriptor, subtitle?: MessageDescriptor, link?: string): FeatureInfo => ({
  title,
  subtitle,
  link,
});

const FEATURE_INFO_PAGES: Record<string, FeatureInfo> = {
  bookings: info(appMessages.unauthAccountBookingsTitle, appMessages.unauthAccountBookingsSubtitle),
  chat: info(appMessages.unauthChatTitle, appMessages.unauthChatSubtitle),
  complimentary: info(appMessages.unauthGenericTitle, appMessages.unauthComplimentarySubtitle),
  deckplans: info(
    appMessages.unauthDeckplansTitle,
    appMessages.unauthDeckplansSubtitle,
    "/en/us/cruise-ships/deck-plans",
  ),
  dining: info(appMessages.unauthDiningTitle, appMessages.unauthDiningSubtitle, "/en/us/onboard-experiences/dining"),
  events: info(appMessages.unauthEventsTitle, appMessages.unauthEventsSubtitle, "/en/us/onboard-experiences"),
  feedback: info(appMessages.unauthFeedbackTitle, appMessages.unauthFeedbackSubtitle, "/en/us/contact-us"),
  internetplans: info(appMessages.unauthGenericTitle, appMessages.internetUnauthSubtitle),
  itinerary: info(appMessages.unauthItineraryTitle, appMessages.unauthItinerarySubtitle),
  news: info(appMessages.unauthNewsTitle, appMessages.unauthNewsSubtitle),
  inRoomOrdering: info(appMessages.unauthOrderingTitle, appMessages.orderingSubtitle),
  photos: info(appMessages.unauthGenericTitle, appMessages.unauthPhotosSubtitle),
  pressreader: info(appMessages.unauthPressreaderTitle, appMessages.unauthPressreaderSubtitle),
  profile: info(appMessages.unauthAccountProfileTitle, appMessages.unauthAccountProfileSubtitle),
  shorex: info(appMessages.unauthShorexTitle, appMessages.unauthShorexSubtitle, "/en/us/shore-excursions"),
  statement: info(appMessages.unauthAccountStatementTitle, appMessages.unauthAccountStatementSubtitle),
};

/** Paths match in any letter case. "/account/statement" is about the statement. */
function findFeatureKey(pathname: string) {
  const [first = "", second = ""] = pathname.toLowerCase().split("/").filter(Boolean);
  const segment = first === "account" ? second : first;
  return Object.keys(FEATURE_INFO_PAGES).find((key) => key.toLowerCase() === segment) ?? "";
}

/** In place of a feature that needs a guest signed in on board: what it will be good for. */
export function FeatureInfoPage() {
  const { formatMessage } = useIntl();
  const feature = findFeatureKey(useLocation().pathname);
  const { title, subtitle, link } = FEATURE_INFO_PAGES[feature] ?? {};
  const values = { appName: formatMessage(appMessages.appName), lineBreaks: "\n\n" };
  const heading = title && formatMessage(title, values);
  usePageTitle(heading);
  return (
    <Column>
      <H3 component="h1" margin="0">
        {heading}
      </H3>
      {subtitle && (
        <Body1 component="h2" style={{ whiteSpace: "pre-line" }}>
          {formatMessage(subtitle, values)}
        </Body1>
      )}
      {featureImages[feature] && <CenteredImage src={featureImages[feature]} alt={heading} maxHeight="32vh" />}
      {link && (
        <Button kind="PRIMARY_CTA" type="button" onClick={() => openInAppBrowserUrl(brandSiteUrl(link))}>
          {formatMessage(appMessages.explore)}
        </Button>
      )}
    </Column>
  );
}

const Column = styled.div({
  display: "flex",
  flexDirection: "column",
  alignItems: "center",
  gap: "1.25rem",
  maxWidth: "36rem",
  margin: "0 auto",
  padding: "min(8vh, 4rem) 1.5rem 2rem",
  textAlign: "center",
  textWrap: "balance",
});
