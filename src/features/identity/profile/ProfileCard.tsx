import styled from "@emotion/styled";
import type { MouseEventHandler } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { Button } from "#ui/buttons/Button";
import { BaseCard } from "#ui/cards/BaseCard";
import { LightGreyIcon } from "#ui/icons/IconWrapper";
import { QuestionSolidIcon } from "#ui/icons/QuestionSolidIcon";
import { UserCircleIcon } from "#ui/icons/UserCircleIcon";
import { StackGrid } from "#ui/layout/grids";
import { LabelValue } from "#ui/text/LabelValue";
import { H1 } from "#ui/text/Typography";

interface Props {
  guestname: string;
  birthDate?: string;
  birthDateLabel?: string;
  userId?: string;
  userIdLabel?: string;
  loyaltyLevel?: string;
  loyaltyLevelLabel?: string;
  profileInfoHelpIsOpen: boolean;
  toggleProfileInfoHelp: MouseEventHandler;
}

const { icons, devices } = brandTheme;
/** Moves the guest's picture up so that its upper half is above the card. */
const getPictureOffsetStyles = (device: keyof typeof icons.size) => ({
  marginTop: icons.profileCardOffset[device],
  "& > [data-picture]": {
    width: icons.size[device],
    height: icons.size[device],
    top: `-${icons.profileCardOffset[device]}`,
  },
  "& > h2": { margin: `${icons.profileCardOffset[device]} 0` },
});

const Card = styled(BaseCard)({
  display: "flow-root",
  margin: "1rem 0",
  padding: "0 16px 8px",
  textAlign: "center",
  overflow: "visible",
  "&&": {
    ...getPictureOffsetStyles("mobile"),
    [`@media ${devices.tablet}`]: getPictureOffsetStyles("tablet"),
    [`@media ${devices.desktop}`]: getPictureOffsetStyles("desktop"),
  },
});

const Picture = styled.div({
  position: "absolute",
  left: "50%",
  translate: "-50% 0",
  borderRadius: "50%",
  background: brandTheme.white,
  color: brandTheme.textColorHeadingGeneral,
  filter: "drop-shadow(0 2px 4px rgba(0, 0, 0, 0.25))",
});

const WideCell = styled.div({ [`@media ${devices.tablet}`]: { gridColumn: "1 / -1" } });

export function ProfileCard({ guestname, profileInfoHelpIsOpen, toggleProfileInfoHelp, ...details }: Props) {
  const { formatMessage } = useIntl();
  const helpLabel = formatMessage(
    profileInfoHelpIsOpen ? appMessages.toggleProfileInfoHelpClosed : appMessages.toggleProfileInfoHelpOpen,
  );
  return (
    <Card>
      <Picture data-picture>
        <UserCircleIcon width="100%" height="100%" role="img" aria-hidden={false} aria-label="User icon" />
      </Picture>
      <H1 component="h2" style={{ overflowWrap: "anywhere" }}>
        {guestname}
      </H1>
      <StackGrid>
        <LabelValue label={details.birthDateLabel} value={details.birthDate} />
        {details.userId && <LabelValue label={details.userIdLabel} value={details.userId} />}
        {details.loyaltyLevel && (
          <WideCell>
            <LabelValue label={details.loyaltyLevelLabel} value={details.loyaltyLevel} />
          </WideCell>
        )}
      </StackGrid>
      <div style={{ textAlign: "right" }}>
        <Button
          kind="icon"
          type="button"
          aria-expanded={profileInfoHelpIsOpen}
          aria-label={helpLabel}
          title={helpLabel}
          onClick={toggleProfileInfoHelp}
        >
          <LightGreyIcon IconComponent={<QuestionSolidIcon />} width="20px" height="20px" aria-hidden />
        </Button>
      </div>
    </Card>
  );
}
