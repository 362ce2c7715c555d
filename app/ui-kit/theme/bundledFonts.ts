// Does nothing on phones, whose build contains the fonts; only a browser has to load them.

export async function loadFirstFonts() {}

export async function loadFonts() {}
