/**
 * Number pads of Arabic and Persian keyboards type their own digits and decimal point. This turns them into 0–9 and
 * ".", which is all that amounts, codes and phone numbers are read by. The length of the text stays the same.
 */
export const toLatinDigits = (text: string) =>
  text
    // In both blocks of Unicode the last four bits are the digit.
    .replace(/[\u0660-\u0669\u06F0-\u06F9]/g, digit => String(digit.charCodeAt(0) % 16))
    .replaceAll('\u066B', '.')
