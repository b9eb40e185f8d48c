export { plainText as plainTitle } from "#core/plainText";
