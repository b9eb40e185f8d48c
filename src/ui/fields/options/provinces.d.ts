declare module "provinces" {
  const provinces: { name: string; country: string; short?: string }[];
  export default provinces;
}
