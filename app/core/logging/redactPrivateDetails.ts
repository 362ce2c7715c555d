/**
 * Patterns of secret or personal details. Names have no pattern, but they appear only where a
 * service or a parser quotes its input, and such quotes are removed whole.
 */
const privateDetails = [
  // The query of a link: "…/reset?token=…"
  /[?#][\w$+~%.-]+=\S*/g,
  // 'Variable "$address" got invalid value { street: "High Street" }; …'
  /\bvalue:? ["'`{[\d].*/gi,
  // 'Unexpected token S, "Sam Smith" is not valid JSON', and the same for headers and variables.
  // The limit keeps the search through a long text with many quotation marks short.
  /\B["'`].{0,2000}?(?= (?:is|as) (?:not )?(?:an? )?(?:in)?valid)/gis,
  // Safari's parser: 'Unexpected identifier "Sam"'
  /\bidentifier ["'`].*/gi,
  // E-mail addresses
  /[^\s"'`<>@]+(?:@|%40)[\w-]+(?:\.[\w-]+)+/g,
  // Card numbers. They come before phone numbers, as some of their digits can look like one.
  /\d(?:[ -]?\d){14,}/g,
  // Phone numbers
  /(?:\+|%2B|\b0)\d(?:[ ()-]*\d){8,}\b/g,
  // Postcodes of Great Britain and Ireland
  /\b[A-Z]{1,2}\d[A-Z\d]? ?\d[A-Z]{2}\b|\b[A-Z]\d[\dW] [A-Z\d]{4}\b/g,
  // Keys and tokens, but not the hashes in file names, which follow a "/" or "-"
  /(?:^|[\s"'`=:])(?=\w*\d)\w{32,}/g,
];

/** Replaces the private details of a text, so that monitoring may have it. */
export function redactPrivateDetails(text: string): string {
  return privateDetails.reduce((rest, detail) => rest.replace(detail, '…'), text);
}
