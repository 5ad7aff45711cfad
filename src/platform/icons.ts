/** Icons are files among the client's assets: as code, those of all screens would come with the first download. */
class IconFiles extends Map<string, string> {
  override get(name: string): string {
    return super.get(name) ?? new URL(`assets/icons/${name}.svg`, document.baseURI).href;
  }
}

/** The kit looks icons up by name in this table. */
export function useIconFiles(): void {
  (window as { Ionicons?: object }).Ionicons = { map: new IconFiles() };
}
