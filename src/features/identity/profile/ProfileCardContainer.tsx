import styled from "@emotion/styled";
import { DateTime } from "luxon";
import { useState } from "react";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { byBrand } from "#brand/theme/byBrand";
import { useIntl } from "#brand/useIntl";
import { joinNames } from "#core/text";
import { parseIsoUtc } from "#core/time";
import { Body1, Link } from "#ui/text/Typography";
import { formatLoyaltyLevel } from "./formatLoyaltyLevel";
import { ProfileCard } from "./ProfileCard";

/** LKQ's loyalty programme has no levels. */
const brandHasLoyaltyLevels = byBrand({ QMR: true, VRX: true });

interface Props {
  guest: { firstName?: string; lastName?: string; birthDate?: string; tollardId?: string; loyaltyLevel?: string };
  /** Loyalty level from the party's data. Used if the guest's own data contains none. */
  memberLevel?: string;
}

/** Card with the guest's personal data, and help for guests whose data is wrong. */
export function ProfileCardContainer({ guest, memberLevel }: Props) {
  const { formatMessage, locale } = useIntl();
  const [isHelpOpen, setIsHelpOpen] = useState(false);
  const dateOfBirth = parseIsoUtc(guest.birthDate);
  return (
    <>
      <Card>
        <ProfileCard
          guestname={joinNames(guest)}
          birthDateLabel={formatMessage(appMessages.dob)}
          birthDate={dateOfBirth.isValid ? dateOfBirth.setLocale(locale).toLocaleString(DateTime.DATE_MED) : ""}
          userIdLabel={formatMessage(appMessages.userID)}
          userId={guest.tollardId}
          loyaltyLevelLabel={formatMessage(appMessages.loyaltyLevel)}
          loyaltyLevel={brandHasLoyaltyLevels && formatLoyaltyLevel(guest.loyaltyLevel, memberLevel)}
          profileInfoHelpIsOpen={isHelpOpen}
          toggleProfileInfoHelp={() => setIsHelpOpen(!isHelpOpen)}
        />
      </Card>
      {isHelpOpen && <ProfileHelpNote />}
    </>
  );
}

function ProfileHelpNote() {
  const { formatMessage } = useIntl();
  const mailbox = formatMessage(appMessages.loyaltyClubEmail);
  const subject = encodeURIComponent(formatMessage(appMessages.emailSubject));
  return (
    <Body1 color="secondary" align="center" italic margin="1rem 15vw">
      <FormattedMessage
        {...appMessages.contactInfoIncorrect}
        values={{
          email: (
            <Link key="email" href={`mailto:${mailbox}?subject=${subject}`} bold style={{ overflowWrap: "anywhere" }}>
              {mailbox}
            </Link>
          ),
        }}
      />
    </Body1>
  );
}

const Card = styled.div({ position: "relative", width: "min(80vw, 100%)", margin: "0 auto 1rem" });
