import { useEffect, useRef } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { getScrollBehavior } from "#ui/styles/getScrollBehavior";
import { Body1, Body3, H3 } from "#ui/text/Typography";

interface Props {
  /** Treatment that the guest has already booked for an overlapping time. */
  treatmentConflict?: { name?: string };
}

export function TreatmentConflictNotice({ treatmentConflict }: Props) {
  const { formatMessage } = useIntl();
  const noticeRef = useRef<HTMLDivElement>(null);
  // Scroll to the notice, because it may be out of view below the long list of times.
  useEffect(() => {
    if (treatmentConflict) noticeRef.current?.scrollIntoView({ block: "center", behavior: getScrollBehavior() });
  }, [treatmentConflict]);
  return (
    <div role="status" ref={noticeRef}>
      {treatmentConflict && (
        <>
          <H3 component="h2" color="error" textTransform="uppercase" margin="0 0 0.5rem">
            {formatMessage(appMessages.overlappingTreatmentHeader)}
          </H3>
          <Body1 color="error">{formatMessage(appMessages.overlappingTreatmentSubheader)}:</Body1>
          <Body1 bold margin="0 0 0.5rem">
            {treatmentConflict.name}
          </Body1>
          <Body3 margin="0 0 1.5rem">{formatMessage(appMessages.overlappingTreatmentBody)}</Body3>
        </>
      )}
    </div>
  );
}
