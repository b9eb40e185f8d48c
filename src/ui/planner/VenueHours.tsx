import styled from "@emotion/styled";
import { type MouseEvent, type ReactNode, useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Link } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { ABSOLUTE_URL_PATTERN } from "#core/absoluteUrlPattern";
import { titleAttributes } from "#core/text";
import { formatTime, parseDateUtc } from "#core/time";
import { getOpeningHours } from "#state/actions/events";
import { selectIsOffline } from "#state/selectors/app";
import { selectOpeningHoursCategories, selectOpeningHoursForSelectedDate } from "#state/selectors/onboard";
import type { HoursEntry } from "#state/types/content";
import { useIsWaitingFor } from "../hooks/useIsWaitingFor";
import { useLinkHandler } from "../hooks/useLinkHandler";
import { LoadingOverlay } from "../loading/LoadingOverlay";
import { touchArea } from "../styles/touchArea";
import { Body2, H3, H5 } from "../text/Typography";
import { compareHoursEntries, compareVenueCategories } from "./venueHoursOrder";

interface Props {
  renderDeck: (deckNumber: string | number) => ReactNode;
  /** Called when the guest opens a venue's page. */
  onLeave?: () => void;
}

/** Name of a venue whose deck isn't shown, because guests dine in their own suites. */
const IN_SUITE_DINING = "In Suite Dining";

/** Loads the opening hours of the ship's venues, and lists those on the selected day. */
export function VenueHours(props: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  useEffect(() => void dispatch(getOpeningHours()), [dispatch]);
  const isLoading = useIsWaitingFor([getOpeningHours.type]);
  const categories = useSelector(selectOpeningHoursCategories);
  const venues = useSelector(selectOpeningHoursForSelectedDate);
  const isOffline = useSelector(selectIsOffline);
  if (isOffline && !venues.length) return <Body2 align="center">{formatMessage(appMessages.connectionRequired)}</Body2>;
  // Show the stored hours while new ones load, because they are usually still correct.
  if (isLoading && !venues.length) return <LoadingOverlay display isFixedPosition={false} />;
  return [...categories].sort(compareVenueCategories).map((category) => {
    const categoryVenues = venues.filter((venue) => venue.category?.toLowerCase() === category);
    return (
      categoryVenues.length > 0 && (
        <Category key={category} aria-label={category}>
          <H3 component="h2" margin="0" textTransform="capitalize">
            {category}
          </H3>
          {categoryVenues.map((venue) => (
            <VenueEntry key={venue.venueName} venue={venue} {...props} />
          ))}
        </Category>
      )
    );
  });
}

/**
 * Returns the sorted entries, each with a unique key. A venue can have several records with the same hours, e.g. as a
 * restaurant and as a bar. These hours are listed only once.
 */
const getDistinctHours = (hours: readonly HoursEntry[]) =>
  new Map(
    [...hours]
      .sort(compareHoursEntries)
      .map((entry) => [[entry.subtext, entry.startTime, entry.endTime, entry.open24Hours].join(), entry]),
  );

interface VenueEntryProps extends Props {
  venue: ReturnType<typeof selectOpeningHoursForSelectedDate>[number];
}

function VenueEntry({ venue, renderDeck, onLeave }: VenueEntryProps) {
  const { formatMessage } = useIntl();
  const { venueName, link, deckNumber, selectedDateHours, venueSubtext } = venue;
  const followLink = useLinkHandler();
  const openVenueLink = (event: MouseEvent) => {
    onLeave?.();
    // A normal link to an external page would replace the app. Open the page in the in-app browser instead.
    if (link && ABSOLUTE_URL_PATTERN.test(link) && followLink(link) !== false) event.preventDefault();
  };
  return (
    <Venue>
      <H5 component="h3" margin="0">
        {link ? (
          <VenueLink
            to={link}
            onClick={openVenueLink}
            {...titleAttributes(formatMessage(appMessages.viewItemDetails, { item: venueName }))}
          >
            {venueName}
          </VenueLink>
        ) : (
          venueName
        )}
      </H5>
      {venueName !== IN_SUITE_DINING && deckNumber && renderDeck(deckNumber)}
      <Hours>
        {[...getDistinctHours(selectedDateHours)].map(([key, entry]) => (
          <Body2 key={key} component="li">
            {entry.subtext && <Meal>{entry.subtext}: </Meal>}
            <HoursText {...entry} />
          </Body2>
        ))}
        {venueSubtext && (
          <Body2 component="li" italic>
            {venueSubtext}
          </Body2>
        )}
      </Hours>
    </Venue>
  );
}

/** Formats a time, e.g. "18:00" as "6:00 PM". Returns any other string unchanged. */
function formatHoursTime(text: string) {
  const time = parseDateUtc(text, "HH:mm");
  return time.isValid ? formatTime(time) : text;
}

function HoursText({ startTime, endTime, open24Hours }: HoursEntry) {
  const { formatMessage } = useIntl();
  if (open24Hours) return formatMessage(appMessages.open24Hours);
  const end = endTime ? formatHoursTime(endTime) : formatMessage(appMessages.close);
  return startTime ? `${formatHoursTime(startTime)} - ${end}` : `${formatMessage(appMessages.closesAt)} ${end}`;
}

const Category = styled.section({ display: "grid", gridTemplateColumns: "minmax(0, 1fr)" });

const Venue = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr) auto",
  alignItems: "baseline",
  gap: "0.25rem 1rem",
  padding: "0.75rem 0",
  borderBottom: `1px solid ${brandTheme.dividerColorBlue}`,
  "&:last-of-type": { borderBottom: "none" },
  "& a, & button": { position: "relative", ...touchArea },
});

const VenueLink = styled(Link)({ color: "inherit", display: "inline-block", paddingBlock: "0.25rem" });

const Hours = styled.ul({ gridColumn: "1 / -1", listStyle: "none", margin: 0, padding: 0 });

const Meal = styled.b({ textTransform: "capitalize" });
