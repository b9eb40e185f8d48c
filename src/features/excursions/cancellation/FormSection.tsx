import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { Divider } from "#ui/layout/boxes";
import { summaryWidthStyles } from "#ui/purchase/summaryWidthStyles";
import { CTA } from "#ui/text/Typography";

export const FormSection = ({ label, children }: Record<"label" | "children", ReactNode>) => (
  <Section>
    <Inner>
      <CTA>{label}</CTA>
      <Divider />
      <div style={{ paddingTop: "1rem" }}>{children}</div>
    </Inner>
  </Section>
);

const Section = styled.section({ padding: "1rem 1.5rem", background: brandTheme.white });

const Inner = styled.div(summaryWidthStyles);
