/**
 * What gives a secret or personal detail away. A name has no form of its own, but names turn up only
 * in what a service or a parser quotes of the text that it was given, and that goes as a whole.
 */
const privateDetails = [
  // The query of a link: "…/reset?token=…"
  /[?#][\w$+~%.-]+=\S*/g,
  // 'Variable "$address" got invalid value { street: "High Street" }; …'
  /\bvalue:? ["'`{[\d].*/gi,
  // 'Unexpected token S, "Sam Smith" is not valid JSON', and the same of headers and variables. The
  // length keeps a long text full of quotation marks from being searched for ever.
  /\B["'`].{0,2000}?(?= (?:is|as) (?:not )?(?:an? )?(?:in)?valid)/gis,
  // The same parser's message in Safari: 'Unexpected identifier "Sam"'
  /\bidentifier ["'`].*/gi,
  // E-mail addresses
  /[^\s"'`<>@]+(?:@|%40)[\w-]+(?:\.[\w-]+)+/g,
  // Card numbers, before phone numbers: a part of one can look like the other.
  /\d(?:[ -]?\d){14,}/g,
  // Phone numbers
  /(?:\+|%2B|\b0)\d(?:[ ()-]*\d){8,}\b/g,
  // Postcodes of Great Britain and Ireland
  /\b[A-Z]{1,2}\d[A-Z\d]? ?\d[A-Z]{2}\b|\b[A-Z]\d[\dW] [A-Z\d]{4}\b/g,
  // Keys and tokens, but not the hashes in file names, which follow a "/" or "-"
  /(?:^|[\s"'`=:])(?=\w*\d)\w{32,}/g,
];

/** A text as monitoring may have it. */
export function withoutPrivateDetails(text: string): string {
  return privateDetails.reduce((rest, detail) => rest.replace(detail, '…'), text);
}
