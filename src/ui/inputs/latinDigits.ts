/**
 * Arabic and Persian keyboards type their own digits and decimal point. This function converts them to 0–9 and ".",
 * because the app reads amounts, codes and phone numbers only in that form. The length of the text stays the same.
 */
export const toLatinDigits = (text: string) =>
  text
    // In both Unicode blocks, the last four bits are the value of the digit.
    .replace(/[\u0660-\u0669\u06F0-\u06F9]/g, digit => String(digit.charCodeAt(0) % 16))
    .replaceAll('\u066B', '.')
