import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { AboutIcon } from "#ui/icons/AboutIcon";
import { Body2, Body2Bold } from "#ui/text/Typography";

const Box = styled.div({
  display: "flex",
  alignItems: "flex-start",
  gap: "10px",
  margin: "16px 0",
  padding: "10px",
  borderLeft: "4px solid #ffa726",
  background: "#fff5d7",
  "& > span": { flexShrink: 0, color: "#fbbc04" },
});

/** Notice that excursions bought within 72 hours of embarkation are billed to the onboard account. */
export function CutoffNotice() {
  const { formatMessage } = useIntl();
  const information = formatMessage(appMessages.information);
  const notice = appMessages.cutoff72HoursInformation;
  return (
    notice && (
      <Box>
        <span role="img" aria-label={information} title={information}>
          <AboutIcon />
        </span>
        <Body2 color="black">
          {formatMessage(notice, {
            onboardAccount: (
              <Body2Bold key="account" component="span" color="black">
                {formatMessage(appMessages.onboardAccount)}
              </Body2Bold>
            ),
          })}
        </Body2>
      </Box>
    )
  );
}
