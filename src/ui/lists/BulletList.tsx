import styled from "@emotion/styled";

export const BulletList = styled.ul({ margin: 0, paddingLeft: "1.2em" });
