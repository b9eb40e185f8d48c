import styled from "@emotion/styled";
import { FLEET_CODE } from "#core/settings";
import { H1 } from "../text/Typography";

interface Props {
  name: string;
  src?: string;
}

export const BrandLogo = ({ name, src }: Props) =>
  FLEET_CODE === "QMR" ? <H1>{name}</H1> : <Logo src={src} alt={name} />;

const Logo = styled.img({ display: "block", width: "70%", maxWidth: "300px", margin: "0 auto" });
