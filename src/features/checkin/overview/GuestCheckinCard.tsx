import styled from "@emotion/styled";
import { Link } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { fillPath } from "#net/fillPath";
import { ButtonLink } from "#ui/buttons/ButtonLink";
import { BackIcon } from "#ui/icons/BackIcon";
import { CheckmarkSolidIcon } from "#ui/icons/CheckmarkSolidIcon";
import { WarningIcon } from "#ui/icons/WarningIcon";
import { focusRing } from "#ui/styles/focusRing";
import { Body2, Body3, H3 } from "#ui/text/Typography";
import { isSectionIncomplete, type SectionCompletion } from "./completion";
import { CHECKIN_SECTIONS } from "./sections";

interface Props {
  guest: { name: string; guestIndex: number; seqNumber?: string | number };
  complete: SectionCompletion;
}

/** Card that shows which sections a guest has completed. Each section links to its step. */
export function GuestCheckinCard({ guest: { name, guestIndex, seqNumber }, complete }: Props) {
  const { formatMessage } = useIntl();
  const getStepPath = (path: string) => fillPath("/checkin/:guestIndex/:path", { guestIndex, path });
  const hasStartedCheckin = CHECKIN_SECTIONS.some(({ key }) => complete[key]);
  // The check-in starts with the contract. Later, the contract is skipped, because it can't be accepted in the app.
  const nextSection = hasStartedCheckin
    ? CHECKIN_SECTIONS.find(({ key }) => isSectionIncomplete(complete, key))
    : CHECKIN_SECTIONS[0];
  const continueLabel = hasStartedCheckin ? appMessages.OlciContinueCheckIn : appMessages.OLCIStartCheckIn;
  return (
    <Card>
      <div>
        <H3 component="h3" margin="0" style={{ overflowWrap: "anywhere" }}>
          {name}
        </H3>
        <Body3 color="inherit">{formatMessage(appMessages.OLCISelectGuestsBody)}</Body3>
      </div>
      <Rows>
        {CHECKIN_SECTIONS.map(({ key, label, path, Icon }) => {
          const section = formatMessage(label);
          const isDone = complete[key];
          // Until the guest has a boarding pass, the contract is neither done nor incomplete.
          const isIncomplete = isSectionIncomplete(complete, key);
          const statusLabel = isDone ? appMessages.sectionComplete : appMessages.sectionIncomplete;
          return (
            <li key={key}>
              <Row
                to={getStepPath(path)}
                replace
                aria-label={isDone || isIncomplete ? formatMessage(statusLabel, { section }) : undefined}
              >
                {isDone && <DoneIcon width="20" height="20" />}
                {isIncomplete && <MissingIcon width="20" height="20" />}
                {!isDone && !isIncomplete && <Icon width="20" height="20" />}
                <Body2 component="span" color="inherit" textTransform="capitalize">
                  {section}
                </Body2>
                <BackIcon width="20" height="20" style={{ rotate: "180deg" }} />
              </Row>
            </li>
          );
        })}
      </Rows>
      {nextSection && (
        <Action kind="PRIMARY_CTA" buttonWidth="100%" to={getStepPath(nextSection.path)} replace>
          {formatMessage(continueLabel)}
        </Action>
      )}
      {!nextSection && complete.cruiseContract && (
        <Action kind="PRIMARY_CTA" buttonWidth="100%" to="/account/boardingPass" state={{ seqNumber }}>
          {formatMessage(appMessages.OLCIViewBoardingPass)}
        </Action>
      )}
    </Card>
  );
}

const { background, body, boxShadow } = brandTheme.olci.guestCard;

const Card = styled.div({
  boxSizing: "border-box",
  display: "flex",
  flexDirection: "column",
  gap: "0.75rem",
  width: "293px",
  minHeight: "400px",
  padding: "1rem",
  borderRadius: "4px",
  background,
  color: body,
  boxShadow,
});

const Rows = styled.ul({ flex: 1, display: "grid", margin: 0, padding: 0, listStyle: "none" });

const Row = styled(Link)({
  display: "flex",
  alignItems: "center",
  gap: "0.75rem",
  minHeight: "44px",
  color: "inherit",
  textDecoration: "none",
  "& > span": { flex: 1 },
  "& > svg": { flex: "none" },
  "li + li &": { borderTop: `1px solid ${brandTheme.dividerColorBlue}` },
  ...focusRing,
});

const DoneIcon = styled(CheckmarkSolidIcon)({ color: brandTheme.systemColors.green });
const MissingIcon = styled(WarningIcon)({ color: brandTheme.errorColor });

const Action = styled(ButtonLink)({ "&&": { boxSizing: "border-box", minHeight: "40px", padding: "4px 12px" } });
