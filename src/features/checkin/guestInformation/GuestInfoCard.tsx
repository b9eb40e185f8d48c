import styled from "@emotion/styled";
import { useEffect, useRef } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { toTitleCase } from "#core/text";
import type { CheckinGuest } from "#state/types/checkin";
import { AboutIcon } from "#ui/icons/AboutIcon";
import { LabelValueBlock } from "#ui/text/LabelValueBlock";
import { H3 } from "#ui/text/Typography";
import type { TooltipHandle } from "#ui/tooltips/InteractiveTooltip";
import { SpaceBetweenRow } from "../wizard/SpaceBetweenRow";
import { hasNoMiddleName } from "./guestInfoValues";
import { OlciTooltip } from "./OlciTooltip";

interface Props {
  bookingId?: string;
  userDetails: CheckinGuest;
}

/** Card with the guest's name and other data that can't be edited in the app. */
export function GuestInfoCard({ bookingId, userDetails }: Props) {
  const { formatMessage } = useIntl();
  const { firstName, middleName, lastName, pastGuestNumber, gender, birthDate } = userDetails;
  const names = [firstName, !hasNoMiddleName(userDetails) && middleName, lastName].filter(Boolean);
  const birthDateStatus = birthDate?.birthdateOnFile ? appMessages.onFile : appMessages.notOnFile;
  return (
    <Card>
      <SpaceBetweenRow>
        <H3 component="h3" margin="0" style={{ overflowWrap: "anywhere" }}>
          {names.map((name) => toTitleCase(name)).join(" ")}
        </H3>
        <GuestInfoHelp />
      </SpaceBetweenRow>
      <SpaceBetweenRow>
        <LabelValueBlock label={formatMessage(appMessages.userID)} value={pastGuestNumber} />
        <LabelValueBlock align="right" label={formatMessage(appMessages.bookingID)} value={bookingId} />
      </SpaceBetweenRow>
      <SpaceBetweenRow>
        <LabelValueBlock label={formatMessage(appMessages.gender)} value={gender?.description} />
        <LabelValueBlock
          align="right"
          label={formatMessage(appMessages.guestInfoBirthdate)}
          value={formatMessage(birthDateStatus)}
        />
      </SpaceBetweenRow>
    </Card>
  );
}

/** Tooltip that tells the guest who to call if the data is wrong. It closes when its icon scrolls in or out of view. */
function GuestInfoHelp() {
  const { formatMessage } = useIntl();
  const icon = useRef<HTMLDivElement>(null);
  const tooltip = useRef<TooltipHandle>(null);
  useEffect(() => {
    if (!icon.current) return;
    const observer = new IntersectionObserver(() => tooltip.current?.close(), { rootMargin: "80px" });
    observer.observe(icon.current);
    return () => observer.disconnect();
  }, []);
  return (
    <div ref={icon} style={{ flex: "none" }}>
      <OlciTooltip
        ref={tooltip}
        aria-label={formatMessage(appMessages.toggleProfileInfoHelpOpen)}
        title={formatMessage(appMessages.guestInfoHelp)}
      >
        <AboutIcon color={brandTheme.textColorHeadingGeneral} />
      </OlciTooltip>
    </div>
  );
}

const Card = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gap: "1rem",
  padding: "1rem",
  border: `1px solid ${brandTheme.dividerColor}`,
  borderRadius: "4px",
});
