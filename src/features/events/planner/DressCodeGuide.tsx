import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Divider } from "#ui/layout/boxes";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1, H1, H3 } from "#ui/text/Typography";

/** Explanation of the dress codes on board. */
export function DressCodeGuide() {
  const { formatMessage } = useIntl();
  const dressCodes = [
    { title: appMessages.dressCodeV2CasualTitle, description: appMessages.dressCodeV2CasualDescription },
    { title: appMessages.dressCodeV2DressyTitle, description: appMessages.dressCodeV2DressyDescription },
  ];
  return (
    <Column>
      <H1 align="center" margin="0">
        {formatMessage(appMessages.dressCodeV2Title)}
      </H1>
      <SanitizedHtml component={Body1} html={formatMessage(appMessages.dressCodeV2Description)} />
      <Divider />
      <SanitizedHtml component={Body1} html={formatMessage(appMessages.dressCodeV2SubDescription)} />
      {dressCodes.map(({ title, description }) => (
        <div key={title.id}>
          <H3 component="h2" margin="0 0 0.25rem" textTransform="capitalize">
            {formatMessage(title)}
          </H3>
          <Body1>{formatMessage(description)}</Body1>
        </div>
      ))}
      <Divider />
      <Body1>{formatMessage(appMessages.dressCodeV2Disclaimer)}</Body1>
    </Column>
  );
}

const Column = styled.div({ display: "grid", gap: "1rem" });
