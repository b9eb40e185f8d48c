import styled from "@emotion/styled";
import { boardingPassImages } from "#brand/images/boardingPassImages";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { formatFullName, toTitleCase } from "#core/text";
import type { BoardingPass } from "#state/types/account";
import { Button } from "#ui/buttons/Button";
import { FlipIcon } from "#ui/icons/FlipIcon";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body3 } from "#ui/text/Typography";
import { Barcode } from "../Barcode";
import { LoyaltyBadge } from "../LoyaltyBadge";
import { type PassField, PassFields } from "../PassFields";
import { useCardFlip } from "./CardFlipContext";
import { formatPassDateTime } from "./formatPassDateTime";
import { BeachClubStamp, PriorityBoardingBadge } from "./PriorityBoardingBadge";

interface Props {
  boardingPass: BoardingPass;
  altLayout: boolean;
  fleetCode: string;
  hasValidEmbarkTime: boolean;
}

const formatDateTime = formatPassDateTime();
const formatUpperCaseDateTime = formatPassDateTime(true);

/** Guests have to check in at least this long before the ship sails. */
const CHECK_IN_MINUTES_BEFORE_SAILING = 90;

export function BoardingPassFrontFace({ boardingPass: pass, altLayout, fleetCode, hasValidEmbarkTime }: Props) {
  const { formatMessage } = useIntl();
  const { isFlipped, toggleFlipped } = useCardFlip();
  const [embarkDate, embarkTime] = formatUpperCaseDateTime(pass.embarkDateTime);
  const [, sailTime] = formatDateTime(pass.sailDateTime);
  const ship = fleetCode === "QMR" ? `${formatMessage(appMessages.brand)} ${pass.shipName ?? ""}` : pass.shipName;

  const name: PassField = { label: formatMessage(appMessages.guestName), value: formatFullName(pass) };
  const shipField: PassField = { label: formatMessage(appMessages.ship), value: ship };
  const room: PassField = { label: formatMessage(appMessages.roomNumber), value: pass.stateroomNumber };
  const fields = altLayout
    ? [
        name,
        { label: formatMessage(appMessages.embarkDate), value: embarkDate },
        shipField,
        room,
        {
          label: formatMessage(appMessages.shipDeparts),
          value: hasValidEmbarkTime ? embarkTime : formatMessage(appMessages.timeToBeAssigned),
        },
        { label: formatMessage(appMessages.embarkPort), value: [pass.embarkPort, pass.embarkPier] },
      ]
    : [
        name,
        shipField,
        pass.priorityBoarding && {
          label: formatMessage(appMessages.priority),
          value: toTitleCase(formatMessage(appMessages.priorityBoarding)),
        },
        room,
      ];

  const { cruiseReady, almostThere } = boardingPassImages ?? {};
  return (
    <Column>
      {pass.morrickId && (
        <Codes>
          <LoyaltyBadge loyalty={{ fleetCode, code: pass.tollardLevel }} />
          <Barcode value={pass.morrickId} alt={formatMessage(appMessages.boardingPassBarcode)} />
          {altLayout && pass.priorityBoarding && pass.orlindeBeachClub && <BeachClubStamp from="tablet" />}
        </Codes>
      )}
      {altLayout && pass.priorityBoarding && <PriorityBoardingBadge boardingPass={pass} />}
      <PassFields fields={fields} />
      {altLayout && (
        <img
          src={pass.cruiseReady ? cruiseReady : almostThere}
          height="100"
          alt={formatMessage(pass.cruiseReady ? appMessages.cruiseReady : appMessages.almostThere)}
        />
      )}
      <Button kind="FLIP" type="button" disabled={isFlipped} onClick={toggleFlipped}>
        {formatMessage(appMessages.flipForMoreInformation)} <FlipIcon />
      </Button>
      <Notes>
        {!altLayout && sailTime && (
          <Body3>
            *{" "}
            {formatMessage(appMessages.boardingPassSailTimeDisclaimer, {
              duration: (
                <b key="duration">
                  {formatMessage(appMessages.durationValueMinutes, { duration: CHECK_IN_MINUTES_BEFORE_SAILING })}
                </b>
              ),
              sailTime: <b key="time">{sailTime}</b>,
            })}
          </Body3>
        )}
        <SanitizedHtml component={Body3} html={formatMessage(appMessages.missingCheckIns)} />
      </Notes>
    </Column>
  );
}

const Column = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  justifyItems: "center",
  gap: "1.25rem",
  "& > div": { width: "100%" },
});

/** Scanners need a white background to the left and right of the barcode. */
const Codes = styled.div({
  display: "flex",
  flexWrap: "wrap",
  alignItems: "center",
  justifyContent: "center",
  gap: "1rem 1.5rem",
  background: brandTheme.white,
});

const Notes = styled.div({ display: "grid", gap: "1rem", textAlign: "center" });
