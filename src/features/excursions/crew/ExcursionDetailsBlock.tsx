import type { ElementType } from "react";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { unescoIconUrl } from "#core/contentUrls";
import { ImageDescriptionRow } from "#ui/images/ImageDescriptionRow";
import { LabelValue } from "#ui/text/LabelValue";
import { LabelValueList } from "#ui/text/LabelValueList";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body2, H5 } from "#ui/text/Typography";
import { ConnectedExcursionPrice } from "../booking/ExcursionPrice";
import type { DatedExcursion } from "../selectors";
import type { mapExcursionDetails } from "./mapExcursionDetails";
import { SellingPoints } from "./SellingPoints";

interface Props {
  excursion: DatedExcursion;
  details: ReturnType<typeof mapExcursionDetails>;
  /**
   * Whether to leave out the date, the activity level, the duration and the meeting point. If there is a message about
   * UNESCO, it then replaces the reasons to book and the description.
   */
  condensed?: boolean;
  hideDescription?: boolean;
  component?: ElementType;
}

/** Texts of an `ExcursionCard`. */
export function ExcursionDetailsBlock({ excursion, details, condensed, hideDescription, component = "h2" }: Props) {
  const { formatMessage } = useIntl();
  const { departure, maxWeightAllowed, nameExcursion, pricingImpactors, sellingPoints = [] } = excursion;
  const { activityLevel, date, departureTimes, description, duration } = details;
  const unescoCode = pricingImpactors?.unescoCode;
  const unesco = unescoCode && UNESCO_MESSAGES[unescoCode];
  const text = (
    <ExcursionDescriptionText
      description={description}
      hideDescription={hideDescription}
      reasonsToBook={sellingPoints}
    />
  );
  return (
    <>
      <H5 component={component} margin="0 0 0.5rem">
        {nameExcursion}
      </H5>
      {unesco && (
        <ImageDescriptionRow
          imgSrc={unescoIconUrl(unescoCode)}
          altText={formatMessage(appMessages.unescoAltText, { code: unescoCode })}
          description={formatMessage(unesco)}
        />
      )}
      {!(condensed && unesco) && text}
      <LabelValueList style={{ marginTop: "0.75rem" }}>
        {!condensed && <LabelValue label={formatMessage(appMessages.date)} value={date} />}
        {!condensed && activityLevel && (
          <LabelValue label={formatMessage(appMessages.activityLevel)} value={activityLevel} />
        )}
        {!condensed && duration && <LabelValue label={formatMessage(appMessages.duration)} value={duration} />}
        <LabelValue
          label={formatMessage(appMessages.departureTime, { number: departureTimes.length })}
          value={departureTimes.map((time, index) => (
            <span key={time.text}>
              {index > 0 && ", "}
              <Body2 component="span" color={time.highlight ? "error" : "inherit"}>
                {time.text}
              </Body2>
            </span>
          ))}
        />
        {!condensed && departure.meetingPoint && (
          <LabelValue label={formatMessage(appMessages.meetingLocation)} value={departure.meetingPoint} />
        )}
        <ConnectedExcursionPrice excursionDetails={excursion} />
      </LabelValueList>
      {!!maxWeightAllowed && (
        <Body2 margin="0.75rem 0 0">{formatMessage(appMessages.excursionWeightLimit, { max: maxWeightAllowed })}</Body2>
      )}
    </>
  );
}

/** Messages for excursions whose price includes a donation to UNESCO World Heritage. */
const UNESCO_MESSAGES: Partial<Record<number, MessageDescriptor>> = {
  37: appMessages.unescoCode37,
  38: appMessages.unescoCode38,
};

interface TextProps {
  description?: string;
  hideDescription?: boolean;
  reasonsToBook?: readonly string[];
}

/** Shows the reasons to book if there are exactly three. Otherwise, shows the shortened description. */
function ExcursionDescriptionText({ description, hideDescription, reasonsToBook = [] }: TextProps) {
  const { formatMessage } = useIntl();
  if (reasonsToBook.length === 3) {
    const headline = formatMessage(appMessages.topReasonsToBook, { number: 3 });
    return <SellingPoints headline={headline} sellingPoints={reasonsToBook} />;
  }
  return !hideDescription && <SanitizedHtml component={Body2} as="div" html={description} />;
}
