import styled from "@emotion/styled";
import { type ReactNode, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FEATURE_STATES } from "#core/states";
import { setSelectedDate } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectPortById } from "#state/selectors/cruise";
import { selectIsOnVoyage } from "#state/selectors/featureState";
import { selectShipTemperatureC, selectShipTemperatureF } from "#state/selectors/fleet";
import type { ItineraryDay } from "#state/selectors/itinerary";
import { selectShipDate } from "#state/selectors/ship";
import { venueHoursModalActions } from "#state/slices/modals";
import { Button } from "#ui/buttons/Button";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { ThermometerIcon } from "#ui/icons/ThermometerIcon";
import { FullScreenDialog } from "#ui/overlays/FullScreenDialog";
import { getDayHeroImage } from "#ui/planner/dayPictures";
import { VenueHoursDialog } from "#ui/planner/VenueHoursDialog";
import { Temperature } from "#ui/text/Temperature";
import { Body2 } from "#ui/text/Typography";
import { useDressCodeLabel } from "../useDressCodeLabel";
import { DayHeaderLine } from "./DayHeaderLine";
import { DressCodeGuide } from "./DressCodeGuide";
import { PlannerCard } from "./PlannerCard";
import { PlannerDayHero } from "./PlannerDayHero";
import { useIsPlannerV2 } from "./useIsPlannerV2";

interface Props {
  isoDate: string;
  /** Itinerary entries for this date, in chronological order. A day with two ports has two entries. */
  days: readonly [ItineraryDay, ...ItineraryDay[]];
  /** Whether the day is spent on land. Also applies to entries in `days` without a `shipDay`. */
  isLandTour: boolean;
  children: ReactNode;
}

/**
 * Card for a day of the voyage. The header shows the ports, the dress code and the weather, and `children` are the
 * activities.
 */
export function DayCard({ isoDate, days, isLandTour, children }: Props) {
  const { formatMessage } = useIntl();
  const isPlannerV2 = useIsPlannerV2();
  const featureState = useFeatureState();
  // If the day has two ports, use the last one.
  const { atSea, portCode, date } = days.at(-1) ?? days[0];
  const [port] = useSelector((state: RootState) => selectPortById(state, portCode));
  const isUnknownGuest =
    featureState === FEATURE_STATES.ON_SHIP_NO_MATCH || featureState === FEATURE_STATES.ON_SHIP_UNAUTH;
  // `isShownAsLandTour` only affects the picture and its color. The texts depend on `isLandTour`.
  const isShownAsLandTour = isLandTour && !isUnknownGuest;
  const seaOrPortLabel =
    !isLandTour && days.length === 1 && formatMessage(atSea ? appMessages.atSea : appMessages.inPort);
  const hero = (
    <Hero
      image={getDayHeroImage(port?.data.imageUrl, isShownAsLandTour, atSea)}
      isLandTour={isShownAsLandTour}
      isV2={isPlannerV2}
    >
      <Body2 color="inherit" fontWeight={600}>
        {[date.toFormat("ccc, LLL d, yyyy"), seaOrPortLabel].filter(Boolean).join(" - ")}
      </Body2>
      {days.map((day) => (
        <DayHeaderLine
          key={day.id ?? day.portCode}
          day={day}
          isLandTour={day.shipDay === undefined ? isLandTour : !day.shipDay}
        />
      ))}
      {isLandTour && isPlannerV2 && appMessages.quillmarJourney && (
        <Body2 color="inherit">{formatMessage(appMessages.quillmarJourney)}</Body2>
      )}
      <DetailsRow>
        {!isLandTour && <DressCode isoDate={isoDate} />}
        <TodayTemperature isoDate={isoDate} hasIcon={!isPlannerV2} />
      </DetailsRow>
      <VenueHoursLink isoDate={isoDate} />
    </Hero>
  );
  return <PlannerCard hero={hero}>{children}</PlannerCard>;
}

function DressCode({ isoDate }: { isoDate: string }) {
  const { formatMessage } = useIntl();
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const name = useDressCodeLabel(isoDate);
  const [isOpen, setIsOpen] = useState(false);
  if (isPreCruise || !name) return null;
  const label = formatMessage(appMessages.viewDressCodeDetails);
  const dressCode = (
    <HeroTextLink
      key="dressCode"
      kind="text_link"
      type="button"
      normalCase
      aria-label={label}
      onClick={() => setIsOpen(true)}
    >
      {name}
    </HeroTextLink>
  );
  return (
    <>
      <Body2 component="span" color="inherit">
        {formatMessage(appMessages.dressCodeTonight, { dressCode })}
      </Body2>
      <FullScreenDialog
        open={isOpen}
        onClose={() => setIsOpen(false)}
        label={formatMessage(appMessages.dressCodeV2Title)}
      >
        <DressCodeGuide />
      </FullScreenDialog>
    </>
  );
}

function TodayTemperature({ isoDate, hasIcon }: { isoDate: string; hasIcon: boolean }) {
  const isToday = useSelector(selectShipDate) === isoDate;
  const celsius = useSelector(selectShipTemperatureC);
  const fahrenheit = useSelector(selectShipTemperatureF);
  if (!isToday || Number.isNaN(celsius) || Number.isNaN(fahrenheit)) return null;
  return (
    <TemperatureText component="span" color="inherit" bold>
      {hasIcon && <ThermometerIcon width="20" height="20" />}
      <Temperature celsius={celsius} fahrenheit={fahrenheit} swapFC />
    </TemperatureText>
  );
}

function VenueHoursLink({ isoDate }: { isoDate: string }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const isOnCruise = useSelector(selectIsOnVoyage);
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const today = useSelector(selectShipDate);
  if (!isOnCruise || isPreCruise || !today || isoDate < today) return null;
  const openVenueHours = () => {
    dispatch(setSelectedDate(isoDate));
    dispatch(venueHoursModalActions.setModalState(true));
  };
  return (
    <>
      <HeroTextLink kind="text_link" type="button" normalCase onClick={openVenueHours}>
        {formatMessage(appMessages.venueHours)}
      </HeroTextLink>
      <VenueHoursDialog />
    </>
  );
}

const Hero = styled(PlannerDayHero)({
  display: "grid",
  justifyItems: "start",
  gap: "0.5rem",
  padding: "1rem",
  borderRadius: "4px",
});

const DetailsRow = styled.div({
  display: "flex",
  flexWrap: "wrap",
  justifyContent: "space-between",
  gap: "0.25rem 1rem",
  width: "100%",
  "&:empty": { display: "none" },
});

const TemperatureText = styled(Body2)({ "&&&": { display: "inline-flex", alignItems: "center", gap: "0.25rem" } });

const HeroTextLink = styled(Button)({ "&&": { color: "inherit", font: "inherit" } });
