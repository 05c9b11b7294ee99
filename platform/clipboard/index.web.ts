/** Browsers refuse it outside secure pages; then there is nothing to do about it. */
export function copyText(text?: string | null): void {
  if (text) void navigator.clipboard?.writeText(text).catch(() => {})
}
