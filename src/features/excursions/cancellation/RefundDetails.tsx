import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { summaryWidthStyles } from "#ui/purchase/summaryWidthStyles";
import { LabelValue } from "#ui/text/LabelValue";

/** Date of a cancelled excursion and the amount of the refund. */
export const RefundDetails = (props: Record<"dateLabel" | "date" | "refundLabel" | "refund", ReactNode>) => (
  <Section>
    <Inner>
      <LabelValue label={props.dateLabel} value={props.date} />
      <LabelValue label={props.refundLabel} value={props.refund} />
    </Inner>
  </Section>
);

const Section = styled.section({ padding: "1rem 1.5rem", background: brandTheme.white });

const Inner = styled.div(summaryWidthStyles);
