import styled from "@emotion/styled";
import { type ReactNode, useEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useLocation } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { buildComponentName } from "#analytics/buildComponentName";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { brandTheme } from "#brand/theme/brandTheme";
import { activityChipsActions } from "#state/actions/events";
import { setSelectedShorexIndex } from "#state/actions/excursions";
import { routerPush } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { selectItineraryFromToday } from "#state/selectors/itinerary";
import { selectActivityChipsForPage } from "#state/selectors/onboard";
import type { ActivityChipRecord } from "#state/types/content";
import { focusRing } from "../styles/focusRing";
import { Body2 } from "../text/Typography";
import { compareActivityChips, getActivityChipIcon } from "./activityChipRules";

interface Props {
  /** Name of the page in the content service: "Homepage" or "Itinerary". */
  page: string;
  /** Heading above the chips. It is hidden if there are no chips. */
  heading?: ReactNode;
  /** ISO date of the selected day. The excursions page opens on this day. */
  isoDate?: string;
}

/** Fetches the chips when the page opens, if there are no stored chips. */
function useFetchMissingChips(areMissing: boolean) {
  const dispatch = useDispatch();
  const shouldFetchChips = useRef(areMissing);
  useEffect(() => {
    if (shouldFetchChips.current) dispatch(activityChipsActions.fetchActivityChips({ force: true }));
    shouldFetchChips.current = false;
  }, [dispatch]);
}

/** Chips that link to bookable activities. The content service defines them for each page. */
export function ActivityChips({ page, heading, isoDate }: Props) {
  const dispatch = useDispatch();
  const chips = useSelector((state: RootState) => selectActivityChipsForPage(state, page));
  const dayIndex = useSelector(selectItineraryFromToday).findIndex(({ date }) => date.toISODate() === isoDate);
  const { trackLinkClick } = useAdobeAnalytics();
  const { name: pageName } = getAnalyticsPageInfo(useLocation().pathname);

  useFetchMissingChips(!chips.length);

  const openChipLink = ({ label, link }: ActivityChipRecord) => {
    if (!link) return;
    trackLinkClick(label, link, pageName, { component: { name: buildComponentName(pageName, label) } });
    if (dayIndex >= 0) dispatch(setSelectedShorexIndex(dayIndex));
    dispatch(routerPush(link));
  };
  if (!chips.length) return null;
  return (
    <>
      {heading}
      <Chips>
        {[...chips].sort(compareActivityChips).map((chip) => {
          const Icon = getActivityChipIcon(chip.icon);
          return (
            <Chip key={chip.id} type="button" aria-label={chip.altText || undefined} onClick={() => openChipLink(chip)}>
              {Icon && <Icon width="20" height="20" />}
              <Body2 component="span" color="inherit" fontWeight={600}>
                {chip.label}
              </Body2>
            </Chip>
          );
        })}
      </Chips>
    </>
  );
}

const { buttons, chipBorderRadius, chipBoxShadow, chipHeight, chipPadding, devices, primary, white } = brandTheme;

const Chips = styled.div({
  display: "grid",
  // Two columns, or one at large font sizes.
  gridTemplateColumns: "repeat(auto-fit, minmax(min(100%, max(7.5rem, 40%)), 1fr))",
  gap: "0.75rem",
  [`@media ${devices.laptop}`]: { gridTemplateColumns: "repeat(auto-fill, 170px)" },
});

const Chip = styled.button({
  display: "flex",
  alignItems: "center",
  justifyContent: "center",
  gap: "0.5rem",
  minHeight: chipHeight === "auto" ? "44px" : chipHeight,
  padding: chipPadding,
  border: `1px solid ${buttons.primaryCTA.default.borderColor}`,
  borderRadius: chipBorderRadius,
  boxShadow: chipBoxShadow,
  background: white,
  color: primary,
  cursor: "pointer",
  "& svg": { flexShrink: 0 },
  "&:active": { opacity: 0.7 },
  ...focusRing,
});
