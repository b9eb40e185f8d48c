import styled from "@emotion/styled";
import cardBack from "#brand/images/cardBack.svg?no-inline";
import cardFront from "#brand/images/cardFront.svg?no-inline";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { CenteredColumn } from "../layout/columns";
import { ResponsiveModal, type ResponsiveModalProps } from "../overlays/ResponsiveModal";
import { Body1, H3 } from "../text/Typography";

interface Props extends Omit<ResponsiveModalProps, "children"> {
  onButtonPress: NonNullable<ResponsiveModalProps["onButtonPress"]>;
}

/** Dialog that shows where to find the security code on a card. */
export function CvvHelpModal(props: Props) {
  const { formatMessage } = useIntl();
  const title = formatMessage(appMessages.findCVV);
  return (
    <ResponsiveModal contentLabel={title} {...props}>
      <CenteredColumn>
        <H3 component="h1" align="center" margin="0 0 0.75rem">
          {title}
        </H3>
        <Body1 align="center">{formatMessage(appMessages.howToFindCVV)}</Body1>
        <Pictures>
          <img src={cardBack} alt={formatMessage(appMessages.backOfCardAlt)} />
          <img src={cardFront} alt={formatMessage(appMessages.frontOfCardAlt)} />
        </Pictures>
      </CenteredColumn>
    </ResponsiveModal>
  );
}

const Pictures = styled.div({
  display: "grid",
  gridTemplateColumns: "40% 40%",
  justifyContent: "center",
  gap: "1rem",
  margin: "1rem 0",
  "& img": { width: "100%" },
});
