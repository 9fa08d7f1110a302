/**
 * Stands in stored addresses for this server, which phones, browsers and tests reach under different names.
 * Each answer carries the name that its request used.
 */
export const ownOrigin = 'http://this-server.invalid';
