import { useDispatch } from "react-redux";
import { cardImages } from "#brand/images/cardImages";
import { appMessages } from "#brand/messages/appMessages";
import { durationMessages } from "#brand/messages/durationMessages";
import { useIntl } from "#brand/useIntl";
import { durationMinutesText } from "#core/durations";
import { routerPush } from "#state/actions/router";
import type { PurchasePicture } from "#state/types/purchases";
import type { SpaTreatment } from "#state/types/spa";
import { HorizontalCard } from "#ui/cards/HorizontalCard";
import { useImageWithFallback } from "#ui/hooks/useImageWithFallback";

interface Props {
  treatment: SpaTreatment;
  image: PurchasePicture;
}

/** Card with the treatment's picture, name and duration, and a button for choosing another treatment. */
export function SpaTreatmentSummaryCard({ treatment, image }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const shownImageUrl = useImageWithFallback(image.src ?? undefined, image.fallbackSource ?? cardImages.fallback);
  const duration = durationMinutesText(treatment.duration, formatMessage, durationMessages);
  return (
    <HorizontalCard
      title={treatment.name}
      component="h2"
      content={duration && `${formatMessage(appMessages.duration)}: ${duration}`}
      image={{ src: shownImageUrl }}
      action={{ label: formatMessage(appMessages.change), onClick: () => dispatch(routerPush("/spa")) }}
    />
  );
}
