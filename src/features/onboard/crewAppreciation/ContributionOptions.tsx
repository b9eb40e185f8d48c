import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { formatAmount } from "#core/money";
import { toTitleCase } from "#core/text";
import { Field, type FieldRenderProps } from "#forms/Field";
import { RadioButton } from "#ui/fields/RadioButton";
import { Body1, Body2, H5 } from "#ui/text/Typography";
import { CustomContributionInput } from "./CustomContributionInput";
import { CONTRIBUTION_OPTIONS, type ContributionOption } from "./contribution";
import { useContribution } from "./useContribution";

/**
 * Removes everything except digits and decimal points. Commas become points, because some phones' number keypads have
 * no decimal point.
 */
const normalizeAmount = (text: unknown) =>
  String(text)
    .replaceAll(",", ".")
    .replace(/[^\d.]/g, "");

/** Radio buttons for the standard amount, a custom amount or no contribution. */
export function ContributionOptions({ input }: FieldRenderProps) {
  const { formatMessage } = useIntl();
  const { days, rate } = useContribution();
  const standardAmount = `${formatAmount(rate, "$")} daily per person = ${formatAmount(rate * days, "$")}`;
  const getTileProps = (value: ContributionOption) => ({ input, value });
  return (
    <Tiles role="radiogroup" aria-label={formatMessage(appMessages.crewAppreciation)}>
      <ContributionOptionTile
        {...getTileProps(CONTRIBUTION_OPTIONS.STANDARD)}
        label={formatMessage(appMessages.crewAppreciationAdjustIn)}
        description={formatMessage(appMessages.crewAppreciationDisclaimer)}
        boldLine={standardAmount}
      />
      <ContributionOptionTile
        {...getTileProps(CONTRIBUTION_OPTIONS.CUSTOM)}
        label={formatMessage(appMessages.crewAppreciationSelectYourOwn)}
        description={formatMessage(appMessages.crewAppreciationContributionCharge)}
      >
        <Field name="customAmount" component={CustomContributionInput} normalize={normalizeAmount} />
      </ContributionOptionTile>
      <ContributionOptionTile
        {...getTileProps(CONTRIBUTION_OPTIONS.NONE)}
        label={formatMessage(appMessages.crewAppreciationAdjustOut)}
        description={formatMessage(appMessages.crewAppreciationAdjustOutDescription)}
      />
    </Tiles>
  );
}

interface TileProps extends Pick<FieldRenderProps, "input"> {
  value: ContributionOption;
  label: string;
  description: string;
  boldLine?: string;
  /** Shown inside the tile while it is selected. */
  children?: ReactNode;
}

function ContributionOptionTile({ input, value, label, description, boldLine, children }: TileProps) {
  const isChosen = input.value === value;
  return (
    <Tile data-chosen={isChosen || undefined}>
      <Choice>
        <RadioButton
          name={input.name}
          value={value}
          checked={isChosen}
          onChange={input.onChange}
          aria-label={[label, description, boldLine].filter(Boolean).join(". ")}
        />
        <span aria-hidden>
          <H5 component="span" margin="0" display="block">
            {toTitleCase(label)}
          </H5>
          <Body2 component="span" display="block">
            {description}
          </Body2>
          {boldLine && (
            <Body1 component="span" display="block" bold>
              {boldLine}
            </Body1>
          )}
        </span>
      </Choice>
      {isChosen && children}
    </Tile>
  );
}

const { borderColor, lighterGray, primary, white } = brandTheme;

const Tiles = styled.div({ display: "grid", gap: "0.75rem" });

const Tile = styled.div({
  minHeight: "100px",
  boxSizing: "border-box",
  display: "grid",
  border: `1px solid ${borderColor}`,
  borderRadius: "8px",
  background: white,
  "&[data-chosen]": { borderColor: primary, background: lighterGray },
});

const Choice = styled.label({ display: "flex", gap: "1rem", padding: "1rem", cursor: "pointer" });
