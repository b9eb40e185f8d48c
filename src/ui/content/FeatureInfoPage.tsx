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
  /** Path of a page on the brand's public website. */
  link?: string;
}

const FEATURE_INFO_PAGES: Record<string, FeatureInfo> = {
  bookings: { title: appMessages.unauthAccountBookingsTitle, subtitle: appMessages.unauthAccountBookingsSubtitle },
  chat: { title: appMessages.unauthChatTitle, subtitle: appMessages.unauthChatSubtitle },
  complimentary: { title: appMessages.unauthGenericTitle, subtitle: appMessages.unauthComplimentarySubtitle },
  deckplans: {
    title: appMessages.unauthDeckplansTitle,
    subtitle: appMessages.unauthDeckplansSubtitle,
    link: "/en/us/cruise-ships/deck-plans",
  },
  dining: {
    title: appMessages.unauthDiningTitle,
    subtitle: appMessages.unauthDiningSubtitle,
    link: "/en/us/onboard-experiences/dining",
  },
  events: {
    title: appMessages.unauthEventsTitle,
    subtitle: appMessages.unauthEventsSubtitle,
    link: "/en/us/onboard-experiences",
  },
  feedback: {
    title: appMessages.unauthFeedbackTitle,
    subtitle: appMessages.unauthFeedbackSubtitle,
    link: "/en/us/contact-us",
  },
  internetplans: { title: appMessages.unauthGenericTitle, subtitle: appMessages.internetUnauthSubtitle },
  itinerary: { title: appMessages.unauthItineraryTitle, subtitle: appMessages.unauthItinerarySubtitle },
  news: { title: appMessages.unauthNewsTitle, subtitle: appMessages.unauthNewsSubtitle },
  inRoomOrdering: { title: appMessages.unauthOrderingTitle, subtitle: appMessages.orderingSubtitle },
  photos: { title: appMessages.unauthGenericTitle, subtitle: appMessages.unauthPhotosSubtitle },
  pressreader: { title: appMessages.unauthPressreaderTitle, subtitle: appMessages.unauthPressreaderSubtitle },
  profile: { title: appMessages.unauthAccountProfileTitle, subtitle: appMessages.unauthAccountProfileSubtitle },
  shorex: {
    title: appMessages.unauthShorexTitle,
    subtitle: appMessages.unauthShorexSubtitle,
    link: "/en/us/shore-excursions",
  },
  statement: { title: appMessages.unauthAccountStatementTitle, subtitle: appMessages.unauthAccountStatementSubtitle },
};

/** Returns the key of the feature at a path, e.g. "statement" for "/account/statement". Ignores case. */
function findFeatureKey(pathname: string) {
  const [first = "", second = ""] = pathname.toLowerCase().split("/").filter(Boolean);
  const segment = first === "account" ? second : first;
  return Object.keys(FEATURE_INFO_PAGES).find((key) => key.toLowerCase() === segment) ?? "";
}

/** Page that describes a feature to guests who can't use it yet, because they aren't on board or aren't signed in. */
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
