/**
 * Types the browser helpers for TypeScript; findBrowser may find none.
 */
export function findBrowser(): string | undefined;
export function ensureBrowser(): void;
export function hasIphoneEngine(): boolean;
