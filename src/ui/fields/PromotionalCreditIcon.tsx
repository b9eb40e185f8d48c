import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { GiftIcon } from "../icons/GiftIcon";

/** Icon after the name of a guest who has a promotional credit for the current booking. */
export function PromotionalCreditIcon() {
  const { formatMessage } = useIntl();
  return (
    <>
      {" "}
      <Mark role="img" aria-hidden={undefined} aria-label={formatMessage(appMessages.promotionalCredit)} />
    </>
  );
}

const Mark = styled(GiftIcon)({
  width: "1rem",
  height: "1rem",
  marginLeft: "0.15rem",
  verticalAlign: "-0.15rem",
  color: brandTheme.primary,
});
