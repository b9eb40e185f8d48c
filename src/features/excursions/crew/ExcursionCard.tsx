import styled from "@emotion/styled";
import { useDispatch, useSelector } from "react-redux";
import { useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { shorexCatalogImageUrl, shorexFallbackImageUrl } from "#core/contentUrls";
import { routerPush } from "#state/actions/router";
import { departureTimeText } from "#state/rules/departures";
import { selectUserEmbarkation } from "#state/selectors/account";
import { selectShipDateTime } from "#state/selectors/ship";
import { WarningLine } from "#ui/alerts/WarningLine";
import { Button } from "#ui/buttons/Button";
import type { ButtonKind } from "#ui/buttons/buttonKinds";
import { BaseCard } from "#ui/cards/BaseCard";
import { withFallbackImgSrc } from "#ui/images/withFallbackImgSrc";
import { availabilityCount } from "../catalogue/availabilityCount";
import { isTodayAndDisembarkDate } from "../catalogue/bookableDepartures";
import type { DatedExcursion } from "../selectors";
import { ExcursionDetailsBlock } from "./ExcursionDetailsBlock";
import { mapExcursionDetails } from "./mapExcursionDetails";

interface ActionProps {
  excursion: DatedExcursion;
  hideBookButton?: boolean;
  /** Called before the booking form opens. If it returns false, the form doesn't open. */
  validateBookShorexItem?: (excursion: DatedExcursion) => boolean;
  handleRemoveShorexItem: (excursion: DatedExcursion) => void;
}

interface Props extends ActionProps {
  condensed?: boolean;
  showAvailability?: boolean;
  showSingleDepartureTime?: boolean;
}

/**
 * Card for a departure in the crew's list of excursions. The list always sets `condensed` and `showAvailability`, and
 * never sets the other options.
 */
export function ExcursionCard({ condensed, showAvailability, showSingleDepartureTime, ...actions }: Props) {
  const intl = useIntl();
  const { excursion } = actions;
  const { departure, nameExcursion, nbrTour } = excursion;
  const details = mapExcursionDetails(intl, { excursion, limit: 25, showAvailability, showSingleDepartureTime });
  return (
    <Card>
      <Picture
        loading="lazy"
        src={shorexCatalogImageUrl(nbrTour)}
        fallbackSource={shorexFallbackImageUrl(nbrTour)}
        alt={`${nameExcursion}: ${departureTimeText(intl)(departure)}`}
      />
      <Facts>
        <ExcursionDetailsBlock excursion={excursion} details={details} condensed={condensed} />
        <AvailabilityWarning excursion={excursion} />
      </Facts>
      <ExcursionCardActions {...actions} />
    </Card>
  );
}

/**
 * Warning that only a few spaces are left. It never shows a 0, because the departure time's label already says that the
 * departure is full.
 */
function AvailabilityWarning({ excursion: { departure, limitedAvailability } }: Pick<Props, "excursion">) {
  const { formatMessage } = useIntl();
  const spacesLeft = availabilityCount(departure) || (limitedAvailability && "limited");
  return spacesLeft && <WarningLine title={formatMessage(appMessages.availabilityLabel, { count: spacesLeft })} />;
}

function ExcursionCardActions(props: ActionProps) {
  const { excursion, hideBookButton, validateBookShorexItem, handleRemoveShorexItem } = props;
  const intl = useIntl();
  const { formatMessage } = intl;
  const dispatch = useDispatch();
  const { pathname } = useLocation();
  const today = useSelector(selectShipDateTime);
  const disembarkDate = useSelector(selectUserEmbarkation)?.disembarkDate;
  const { context, departure, nameExcursion } = excursion;

  const time = departureTimeText(intl)(departure);
  const path = `${pathname.replace(/\/$/, "")}/${encodeURIComponent(departure.idTourDprt)}`;
  const date = departure.dateDprt.toISODate();
  const canBook =
    context?.purchase && !hideBookButton && !isTodayAndDisembarkDate(departure.dateDprt, { today, disembarkDate });
  const openBooking = () => {
    if (validateBookShorexItem?.(excursion) === false) return;
    dispatch(routerPush(`${path}/book`, { date, departTime: time }));
  };
  const renderButton = (kind: ButtonKind, message: MessageDescriptor, onClick: () => void) => (
    <Button
      kind={kind}
      type="button"
      aria-label={`${formatMessage(message)}: ${nameExcursion}:${time}`}
      onClick={onClick}
      style={{ width: "100%" }}
    >
      {formatMessage(message)}
    </Button>
  );
  return (
    <Actions>
      {canBook && !context.remove && renderButton("PRIMARY_CTA", appMessages.bookNow, openBooking)}
      {context?.remove && renderButton("remove", appMessages.remove, () => handleRemoveShorexItem(excursion))}
      {renderButton("SECONDARY_CTA", appMessages.details, () => dispatch(routerPush(path, { date })))}
    </Actions>
  );
}

const Card = styled(BaseCard)({ display: "flex", flexDirection: "column" });

const Picture = styled(withFallbackImgSrc("img"))({ width: "100%", aspectRatio: "16 / 9", objectFit: "cover" });

const Facts = styled.div({ flex: 1, display: "grid", alignContent: "start", gap: "0.25rem", padding: "1rem" });

const Actions = styled.div({ display: "grid", gap: "0.75rem", padding: "0 1rem 1rem" });
