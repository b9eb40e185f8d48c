import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { WaitlistData } from "#state/RootState";
import { AboutIcon } from "#ui/icons/AboutIcon";
import { LabelValue } from "#ui/text/LabelValue";
import { LabelValueList } from "#ui/text/LabelValueList";
import { Body2, H3 } from "#ui/text/Typography";
import { InteractiveTooltip } from "#ui/tooltips/InteractiveTooltip";
import { findTablePreference } from "./waitlistRules";

interface Props {
  queue: WaitlistData;
  restaurant: { name: string; location?: string };
  requestedFor: string;
}

/** Details of a waitlist entry: the restaurant, the guests and the kind of table. */
export function QueueDetails({ queue, restaurant, requestedFor }: Props) {
  const { formatMessage } = useIntl();
  const { selectedGuests = [], tablePreference, wheelchairs = 0 } = queue.action;
  const preference = findTablePreference(tablePreference);
  const description = formatMessage(preference.description);
  const label = formatMessage(appMessages.tablePreference);
  // Split the message "Requested: Accessible table" into a label and a value.
  const [accessibleLabel = "", accessible = ""] = formatMessage(appMessages.requestedAccessibleTable).split(/:(.*)/);
  return (
    <div>
      <H3 component="h2" margin="0">
        {restaurant.name}
      </H3>
      <Body2 margin="0 0 0.75rem">
        {restaurant.location === "" ? formatMessage(appMessages.noLocation) : restaurant.location}
      </Body2>
      <LabelValueList>
        <LabelValue label={formatMessage(appMessages.requestedFor)} value={requestedFor} />
        <LabelValue
          label={formatMessage(appMessages.tableFor)}
          value={formatMessage(appMessages.numberOfPeople, { count: selectedGuests.length })}
        />
        <LabelValue
          label={label}
          value={
            <Preference>
              {formatMessage(preference.label)}
              <InteractiveTooltip title={description} aria-label={`${label}: ${description}`}>
                <AboutIcon width="18" height="18" />
              </InteractiveTooltip>
            </Preference>
          }
        />
        {wheelchairs > 0 && <LabelValue label={accessibleLabel} value={accessible.trim()} bold />}
      </LabelValueList>
    </div>
  );
}

const Preference = styled.span({ display: "inline-flex", alignItems: "center", gap: "0.5rem" });
