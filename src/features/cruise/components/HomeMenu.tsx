import { DateTime } from "luxon";
import type { RefObject } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FEATURE_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { selectNextBooking } from "#state/selectors/bookings";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { selectHomepageConfigForPhase } from "#state/selectors/home";
import type { LabelledLink } from "#state/shapes/content";
import { MenuTileSection } from "#ui/cards/MenuTileSection";
import { useCountdown } from "#ui/hooks/useCountdown";
import { useSettledSelector } from "#ui/hooks/useSettledSelector";
import { MENU_ICONS } from "#ui/icons/menuIcons";
import { SearchIcon } from "#ui/icons/SearchIcon";
import { selectGuestActions } from "../selectors";

const UNITS = ["days", "hours", "minutes"] as const;
const icons: Partial<Record<string, typeof SearchIcon>> = MENU_ICONS;
const NoIcon = () => null;

interface Props {
  onFollow: (link?: LabelledLink) => void;
  /** The page's scrolling element. */
  containerRef: RefObject<HTMLElement | null>;
}

/** What a guest can do now, under the time left until the voyage. */
export function HomeMenu({ onFollow, containerRef }: Props) {
  const { formatMessage } = useIntl();
  const { menu } = useSelector(selectHomepageConfigForPhase);
  const guestActions = useSelector(selectGuestActions);
  const featureState = useSettledSelector(selectUserFeatureState);
  const booking = useSelector(selectNextBooking);
  // Midnight of the sail date where the phone is.
  const sailing = DateTime.fromFormat(booking?.sailDate ?? "", "yyyyMMdd").toISO() ?? "";
  const { days, hours, minutes } = useCountdown({
    date: sailing,
    delay: TIME_CONSTANTS.FIFTEEN_MINUTES_MS,
    units: UNITS,
  });
  const countsDown = !!booking && !booking.currentCruise && minutes >= 0;
  const mayMissBooking =
    !booking && (featureState === FEATURE_STATES.AUTHENTICATED || featureState === FEATURE_STATES.ON_SHIP_NO_MATCH);

  const items = guestActions.map(({ icon = "", label = "", link }) => ({ icon: icons[icon] ?? NoIcon, label, link }));
  if (mayMissBooking) {
    const label = formatMessage(appMessages.missingBooking);
    items.push({ icon: SearchIcon, label, link: "/account/bookings/missing" });
  }
  return (
    <MenuTileSection
      menu={{
        title: countsDown
          ? formatMessage(appMessages.journeyCountDown, {
              dayCount: days,
              hourCount: hours,
              minuteCount: minutes,
              // LKQ's text has one placeholder for all of it.
              countdownFlipper: [
                `${days} ${formatMessage(appMessages.days, { count: days })}`,
                `${hours} ${formatMessage(appMessages.hours, { count: hours })}`,
                `${minutes} ${formatMessage(appMessages.minutes, { count: minutes })}`,
              ].join(" "),
            })
          : menu?.text,
        action: countsDown ? undefined : { label: menu?.action?.label, onClick: () => onFollow(menu?.action) },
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
