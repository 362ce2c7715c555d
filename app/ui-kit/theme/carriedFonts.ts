// Phones carry the font files inside the app; only a browser has to fetch them.

export async function loadFirstFonts() {}

export async function loadFonts() {}
