// Phones carry the font files inside the app; only the browser has to be told of them.
export {};
