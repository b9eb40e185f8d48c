import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { QMRArrowLink } from "#ui/icons/QMRArrowLink";
import { focusRing } from "#ui/styles/focusRing";
import { Body1, Body2 } from "#ui/text/Typography";

interface Props {
  heading?: string | null;
  subHeading?: string | null;
  clickHandler: () => void;
}

/** Button that opens the "Cruise 101" guide, an introduction to cruising. */
export function Cruise101Button({ heading, subHeading, clickHandler }: Props) {
  const { formatMessage } = useIntl();
  return (
    <GuideButton type="button" onClick={clickHandler}>
      <span>
        <Body1 component="span" display="block" color="white" bold>
          {heading || formatMessage(appMessages.cruise101)}
        </Body1>
        <Body2 component="span" display="block" color="white">
          {subHeading || formatMessage(appMessages.cruise101Button)}
        </Body2>
      </span>
      <QMRArrowLink width="16" height="16" />
    </GuideButton>
  );
}

const GuideButton = styled.button({
  display: "flex",
  flex: "1 1 18rem",
  alignItems: "center",
  justifyContent: "space-between",
  gap: "1rem",
  minHeight: "4.5rem",
  padding: "1rem 1.25rem",
  border: "none",
  borderRadius: "4px",
  background: brandTheme.primary,
  color: brandTheme.white,
  textAlign: "left",
  cursor: "pointer",
  "& > svg": { flexShrink: 0 },
  ...focusRing,
});
