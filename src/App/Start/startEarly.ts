// Phones have the whole application at once: nothing can begin before it.
export {};
