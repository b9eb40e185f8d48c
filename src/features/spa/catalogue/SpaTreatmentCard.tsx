import styled from "@emotion/styled";
import { Link } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { durationMessages } from "#brand/messages/durationMessages";
import { useIntl } from "#brand/useIntl";
import { durationMinutesText } from "#core/durations";
import { fillPath } from "#net/fillPath";
import type { SpaTreatment } from "#state/types/spa";
import { ButtonLink } from "#ui/buttons/ButtonLink";
import { BaseCard } from "#ui/cards/BaseCard";
import { focusRing } from "#ui/styles/focusRing";
import { Body3, H5 } from "#ui/text/Typography";
import { growOnHoverStyles } from "./growOnHoverStyles";
import { SpaPicture } from "./SpaPicture";
import { useTrackTreatmentBookClick } from "./useTrackTreatmentBookClick";
import { useTreatmentPriceLabel } from "./useTreatmentPriceLabel";

interface Props {
  treatment: SpaTreatment;
  serviceGroup: string;
  /** Whether the button opens the booking form. Otherwise, it opens the treatment's page. */
  canBook: boolean;
}

export function SpaTreatmentCard({ treatment, serviceGroup, canBook }: Props) {
  const { formatMessage } = useIntl();
  const trackBookClick = useTrackTreatmentBookClick();
  const { id, name, treatmentImageUrl } = treatment;
  const price = useTreatmentPriceLabel(treatment.price) ?? formatMessage(appMessages.nonStandardSpaPrice);
  const duration = durationMinutesText(treatment.duration, formatMessage, durationMessages);
  const page = fillPath("/spa/:serviceGroup/:id", { serviceGroup, id });
  const booking = `${page}/book`;
  return (
    <Card>
      <Overview to={page}>
        <SpaPicture path={treatmentImageUrl} serviceGroup={serviceGroup} alt="" />
        <Facts>
          <H5 component="h2" margin="0 0 0.25rem">
            {name}
          </H5>
          <Body3>
            {formatMessage(appMessages.price)}: <b>{price}</b>
          </Body3>
          {duration && (
            <Body3>
              {formatMessage(appMessages.duration)}: <b>{duration}</b>
            </Body3>
          )}
        </Facts>
      </Overview>
      {canBook ? (
        <Action
          kind="PRIMARY_CTA"
          to={booking}
          aria-label={`${formatMessage(appMessages.bookNow)}: ${name}`}
          onClick={() => trackBookClick(booking, treatment)}
        >
          {formatMessage(appMessages.bookNow)}
        </Action>
      ) : (
        <Action kind="PRIMARY_CTA" to={page} aria-label={`${formatMessage(appMessages.details)}: ${name}`}>
          {formatMessage(appMessages.details)}
        </Action>
      )}
    </Card>
  );
}

const Card = styled(BaseCard)({ display: "flex", flexDirection: "column", ...growOnHoverStyles });

const Overview = styled(Link)({
  display: "grid",
  gridTemplateColumns: "45% minmax(0, 1fr)",
  flex: 1,
  minHeight: "8.5rem",
  color: "inherit",
  textDecoration: "none",
  ...focusRing,
  "&:focus-visible": { ...focusRing["&:focus-visible"], outlineOffset: "-3px", boxShadow: "none" },
  "& > img": { gridRow: 1, width: "100%", height: "0", minHeight: "100%", objectFit: "cover" },
});

const Facts = styled.div({ padding: "0.75rem" });

const Action = styled(ButtonLink)({ "&&": { width: "auto", margin: "1rem" } });
