import { keyframes } from "@emotion/react";
import styled from "@emotion/styled";
import { memo, useId, useLayoutEffect, useState } from "react";
import { Link } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { durationMessages } from "#brand/messages/durationMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { durationMinutesText, durationText } from "#core/durations";
import { htmlToPlainText } from "#core/htmlToPlainText";
import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import { formatPrice } from "#core/money";
import { formatTime } from "#core/time";
import type { PlannerItem } from "#state/rules/plannerItems";
import { AboutIcon } from "#ui/icons/AboutIcon";
import { LoadingIcon } from "#ui/icons/LoadingIcon";
import { MoreIcon } from "#ui/icons/MoreIcon";
import { PlusIcon } from "#ui/icons/PlusIcon";
import { suppressDoubleTap } from "#ui/overlays/strayTaps";
import { focusRing } from "#ui/styles/focusRing";
import { getTypographyStyles } from "#ui/styles/getTypographyStyles";
import { touchArea } from "#ui/styles/touchArea";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { EventActivityIcon } from "./EventActivityIcon";

interface Props {
  item: PlannerItem;
  /** Whether the item is in the guest's itinerary. */
  isAdded: boolean;
  /** Whether the item is being added or removed. */
  isBusy?: boolean;
  /** Whether the guest has requested the item and the ship hasn't confirmed it yet. */
  isRequested?: boolean;
  isPast?: boolean;
  onAdd?: (item: PlannerItem) => void;
  onOptions?: (item: PlannerItem) => void;
}

const { EVENT, SPA } = SCHEDULE_ITEM_TYPES;

/** Makes prices in a title bold, e.g. "$25". */
const wrapAmountsInBold = (title = "") => title.replace(/\$\d+([.,]\d{1,9})*/g, "<b>$&</b>");

/**
 * Card for an activity. Must be inside `EventActivityCardStyles`. A page can have hundreds of cards, so a card doesn't
 * read from the store, and only re-renders when its props change.
 */
export const EventActivityCard = memo(function EventActivityCard({ item, isAdded, isPast, ...action }: Props) {
  const { formatMessage } = useIntl();
  const [isExpanded, setIsExpanded] = useState(false);
  const detailsId = useId();
  const { title, startTime, duration, location, deck, cost, description, isLandTour, isFlight, url } = item;
  const name = htmlToPlainText(title);
  const hasTime = !isLandTour || isFlight;
  const durationLabel = (item.type === SPA ? durationMinutesText : durationText)(
    duration,
    formatMessage,
    durationMessages,
  );
  const heading = <SanitizedHtml component="span" html={wrapAmountsInBold(title)} />;
  const isCancelled = item.event?.active === false;
  return (
    <article className="card" data-marked={isLandTour || isAdded || undefined} data-past={isPast || undefined}>
      <EventActivityIcon
        className="glyph"
        inhouseCode={item.inhouseCode}
        type={item.avatarType ?? (item.type === EVENT ? "CELEBRATION" : item.type)}
      />
      <div className="texts">
        <div className="when">
          {hasTime && (
            <b>
              {item.isAtLeisure
                ? formatMessage(appMessages.atYourLeisure)
                : startTime?.isValid && formatTime(startTime)}
            </b>
          )}
          {durationLabel && <span>{durationLabel}</span>}
        </div>
        <div className="what">
          <h3>
            {description?.length || url ? (
              <button
                type="button"
                aria-expanded={isExpanded}
                aria-controls={detailsId}
                aria-label={formatMessage(
                  isExpanded ? appMessages.collapseItemDetails : appMessages.expandItemDetails,
                  {
                    item: name,
                  },
                )}
                onClick={() => setIsExpanded(!isExpanded)}
              >
                {heading}
              </button>
            ) : (
              heading
            )}
          </h3>
          {!!cost && !isLandTour && <b className="cost">{formatPrice(cost)}</b>}
          {isCancelled && <p className="cancelled">{formatMessage(appMessages.eventCancelledOrMoved)}</p>}
          {location && !isCancelled && (
            <p>
              {[location, deck && formatMessage(appMessages.deck, { deckNumber: deck })].filter(Boolean).join(", ")}
            </p>
          )}
        </div>
      </div>
      {!isLandTour && !isPast && <CardAction item={item} name={name} isAdded={isAdded} {...action} />}
      {isExpanded && (
        <div className="details" id={detailsId}>
          {typeof description === "string" ? (
            <SanitizedHtml html={description} />
          ) : (
            description?.map((line) => <p key={line}>{line}</p>)
          )}
          {!!cost && <b>{formatMessage(appMessages.additionalCost, { cost: formatPrice(cost) })}</b>}
          {url && (
            <Link to={url} aria-label={formatMessage(appMessages.viewItemDetails, { item: name })}>
              {formatMessage(appMessages.waitlistCardViewDetailsButton)}
            </Link>
          )}
        </div>
      )}
    </article>
  );
});

function CardAction({
  item,
  name,
  isAdded,
  isBusy,
  isRequested,
  onAdd,
  onOptions,
}: Omit<Props, "isPast"> & { name: string }) {
  const { formatMessage } = useIntl();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a double tap on "add" must not open the options
  useLayoutEffect(suppressDoubleTap, [isAdded]);
  if (isRequested && !isAdded && !isBusy) {
    const label = formatMessage(appMessages.pendingAddToItinerary);
    return <AboutIcon className="action" role="img" aria-hidden={undefined} aria-label={label} />;
  }
  const handleClick = isAdded ? onOptions : onAdd;
  if (!handleClick) return null;
  const label = formatMessage(isAdded ? appMessages.viewItemOptions : appMessages.addItemToMyItinerary, { item: name });
  const icon = isAdded ? <MoreIcon strokeWidth="2.5" /> : <PlusIcon />;
  return (
    // Don't disable the button while it is busy. A disabled button loses focus, and keyboard users would have to start
    // again at the top of the page.
    <button
      type="button"
      className="action"
      aria-label={label}
      aria-disabled={isBusy || undefined}
      title={label}
      onClick={() => !isBusy && handleClick(item)}
    >
      {isBusy ? <LoadingIcon className="spinning" /> : icon}
    </button>
  );
}

const spin = keyframes({ to: { rotate: "360deg" } });
const { primary, textColorBody, white, nestedListBackground, dividerColorBlue, errorColor, boxShadow, typography } =
  brandTheme;

const card = {
  boxSizing: "border-box",
  display: "grid",
  gridTemplateColumns: "1.5rem minmax(0, 1fr) auto",
  gap: "0 0.75rem",
  alignItems: "center",
  // If the content is shorter than the card, keep the icon level with the title instead of at the top edge.
  alignContent: "center",
  minHeight: "4.75rem",
  padding: "0.75rem 1rem",
  border: "1px solid transparent",
  borderRadius: "4px",
  background: white,
  color: textColorBody,
  fontFamily: typography.defaultFontFamily,
  ...getTypographyStyles("body3"),
  ...boxShadow,
  "&[data-marked]": { borderColor: primary },
  "& .glyph": { gridColumn: 1, alignSelf: "start", color: primary },
  // With large text, the title wraps below the time.
  "& .texts": { position: "relative", gridColumn: 2, display: "flex", flexWrap: "wrap", gap: "0.25rem 0.75rem" },
  "& .when": { flex: "0 0 4.5rem", display: "flex", flexDirection: "column", gap: "0.125rem" },
  "& .when b": { color: primary },
  "& .what": { flex: "1 1 min(7rem, 100%)", minWidth: 0, overflowWrap: "break-word" },
  "& h3": { margin: 0, color: primary, ...getTypographyStyles("body1"), fontWeight: 400, lineHeight: 1.3 },
  "& h3 button": {
    padding: 0,
    border: "none",
    background: "none",
    color: "inherit",
    font: "inherit",
    textAlign: "left",
    textDecoration: "underline",
    textDecorationThickness: "1px",
    textUnderlineOffset: "3px",
    cursor: "pointer",
    ...focusRing,
    // Taps on the time and the location also count as taps on the title.
    "&::after": { content: '""', position: "absolute", inset: "-0.75rem 0" },
  },
  "& p": { margin: "0.25rem 0 0" },
  "& .cost": { display: "block", marginTop: "0.125rem" },
  "& .cancelled": { color: errorColor },
  "& .action": { gridColumn: 3, color: primary },
  "& button.action": {
    position: "relative",
    display: "grid",
    placeItems: "center",
    width: "2.5rem",
    height: "2.5rem",
    padding: 0,
    border: "none",
    borderRadius: "50%",
    background: nestedListBackground,
    cursor: "pointer",
    transition: "transform 0.1s",
    "&:active": { transform: "scale(0.92)" },
    "&[aria-disabled]": { background: "none", cursor: "default" },
    ...touchArea,
    ...focusRing,
  },
  "& .spinning": { margin: "0 0.5rem", animation: `${spin} 1s ease-in-out infinite` },
  "& .details": {
    gridColumn: "1 / -1",
    display: "grid",
    gap: "0.5rem",
    marginTop: "0.75rem",
    paddingTop: "0.75rem",
    borderTop: `1px solid ${dividerColorBlue}`,
    ...getTypographyStyles("body2"),
    "& p": { margin: 0 },
    "& a": { justifySelf: "start", color: primary, padding: "0.25rem 0" },
  },
  "&[data-past]": {
    background: "#f2f3f4",
    boxShadow: "none",
    "&, & *": { color: "#4f5763" },
  },
  "@media (prefers-reduced-motion: reduce)": { "& .spinning": { animationDuration: "4s" } },
} as const;

/**
 * Wrapper that provides the styles for all cards inside it. With hundreds of cards, separate styles for each one would
 * slow down the page.
 */
export const EventActivityCardStyles = styled.section({ "& .card": card });
