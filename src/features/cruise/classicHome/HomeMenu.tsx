import { DateTime } from "luxon";
import type { RefObject } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FEATURE_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { selectNextBooking } from "#state/selectors/bookings";
import type { LabelledLink } from "#state/types/content";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { MENU_ICONS } from "#ui/icons/menuIcons";
import { SearchIcon } from "#ui/icons/SearchIcon";
import { selectGuestActions } from "../home/selectors";
import { selectHomepageConfigForPhase } from "../selectors";
import { MenuTileSection } from "./MenuTileSection";
import { useCountdown } from "./useCountdown";

const COUNTDOWN_UNITS = ["days", "hours", "minutes"] as const;
const icons: Partial<Record<string, typeof SearchIcon>> = MENU_ICONS;
const NoIcon = () => null;

interface Props {
  onFollow: (link?: LabelledLink) => void;
  /** The page's scrolling element. */
  containerRef: RefObject<HTMLElement | null>;
}

/** Menu of the classic home page, with the countdown to the voyage as its title. */
export function HomeMenu({ onFollow, containerRef }: Props) {
  const { formatMessage } = useIntl();
  const { menu } = useSelector(selectHomepageConfigForPhase);
  const guestActions = useSelector(selectGuestActions);
  const featureState = useFeatureState();
  const booking = useSelector(selectNextBooking);
  // Midnight of the sail date in the phone's time zone.
  const sailDateIso = DateTime.fromFormat(booking?.sailDate ?? "", "yyyyMMdd").toISO() ?? "";
  const { days, hours, minutes } = useCountdown({
    date: sailDateIso,
    delay: TIME_CONSTANTS.FIFTEEN_MINUTES_MS,
    units: COUNTDOWN_UNITS,
  });
  // `minutes` is negative once the sail date has begun, and NaN if the date is unknown.
  const shouldShowCountdown = !!booking && !booking.currentCruise && minutes >= 0;
  const shouldShowMissingBookingLink =
    !booking && (featureState === FEATURE_STATES.AUTHENTICATED || featureState === FEATURE_STATES.ON_SHIP_NO_MATCH);

  const items = guestActions.map(({ icon = "", label = "", link }) => ({ icon: icons[icon] ?? NoIcon, label, link }));
  if (shouldShowMissingBookingLink) {
    const label = formatMessage(appMessages.missingBooking);
    items.push({ icon: SearchIcon, label, link: "/account/bookings/missing" });
  }
  return (
    <MenuTileSection
      menu={{
        title: shouldShowCountdown
          ? formatMessage(appMessages.journeyCountDown, {
              dayCount: days,
              hourCount: hours,
              minuteCount: minutes,
              // The message for the brand LKQ has a single placeholder for the whole countdown.
              countdownFlipper: [
                `${days} ${formatMessage(appMessages.days, { count: days })}`,
                `${hours} ${formatMessage(appMessages.hours, { count: hours })}`,
                `${minutes} ${formatMessage(appMessages.minutes, { count: minutes })}`,
              ].join(" "),
            })
          : menu?.text,
        action: shouldShowCountdown ? undefined : { label: menu?.action?.label, onClick: () => onFollow(menu?.action) },
        items: items.map(({ link, ...item }, index) => ({
          ...item,
          invert: index === 0,
          onClick: () => onFollow({ label: item.label, link }),
        })),
        containerRef,
      }}
    />
  );
}
