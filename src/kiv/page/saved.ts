/** What a screen hands to its opener: the changed record as its list shows it, or only that there is something new. */
export interface KivSaved<T> {
  refresh: true;
  saved?: T;
  /** No answer came: there may be nothing new. */
  isUnsure?: true;
}
