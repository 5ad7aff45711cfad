import { inject, signal } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { CustomizedSettingServiceProxy } from '@api/app-services/customized-setting-service';
import type { CustomizedColumnSettingEnum } from '@api/app-services/enums';
import { KivNestedValuePipe } from './nested-value.pipe';

/** A column; its title is a localization key, and the column's id. */
export interface KivColumn {
  title: string;
  field?: string;
  type?: 'number';
  sortField?: string;
  hide?: boolean;
  agGrid?: { pinned?: unknown };
}
export interface KivColumnDefinition {
  update: string;
  columns: KivColumn[];
}

interface StoredColumn {
  title: string;
  hide?: boolean;
  pinned?: unknown;
}
interface StoredColumns {
  update?: string;
  columns?: StoredColumn[];
}
type OlderStoredColumns = StoredColumns & { columnsShow?: StoredColumn[]; columnsHide?: StoredColumn[] };

/** The customized columns by their setting, for as long as the client runs: all lists of a screen share one request. */
const $$KivAgGridCache = new Map<CustomizedColumnSettingEnum, Promise<StoredColumns>>();

/** The columns of one table in the order that the tenant or the user chose. Made by the screen that shows it. */
export class KivAgGridService {
  private readonly customizedSettingServiceProxy = inject(CustomizedSettingServiceProxy);
  private readonly kivNestedValuePipe = inject(KivNestedValuePipe);

  readonly columns = signal<KivColumn[]>([]);
  /** How the columns are summed up, by the path of their field. */
  readonly aggFns = new Map<string, (rows: object[], path: string, target: object) => void>();

  async setColumnDefs(defaults: KivColumnDefinition, setting: CustomizedColumnSettingEnum): Promise<void> {
    const { update, columns } = await this.getCustomizedColumnSetting(setting);
    try {
      this.columns.set(combineCustomizedToDefault2(defaults.columns, (update && columns) || []));
    } catch (error) {
      console.error(error); // a layout that can't be used must not keep anyone from working
      this.columns.set(combineCustomizedToDefault2(defaults.columns, []));
    }
  }

  /** Empty when nothing is customized, or when it can't be read; then the next table asks again. */
  getCustomizedColumnSetting(setting: CustomizedColumnSettingEnum, force = false): Promise<StoredColumns> {
    const known = $$KivAgGridCache.get(setting);
    if (known && !force) return known;
    const reading = firstValueFrom(this.customizedSettingServiceProxy.getCustomizedColumnSetting(setting))
      .then(processCustomizedColumnSetting)
      .catch(() => {
        if ($$KivAgGridCache.get(setting) === reading) $$KivAgGridCache.delete(setting);
        return {};
      });
    $$KivAgGridCache.set(setting, reading);
    return reading;
  }

  /** Writes the sum of the rows' values into the target; what is no number counts 0. */
  aggSum(rows: object[], path: string, target: object): void {
    const sum = rows.reduce((total, row) => total + (Number(this.kivNestedValuePipe.transform(row, path)) || 0), 0);
    this.kivNestedValuePipe.setValue(sum, path, target);
  }

  aggregate(rows: object[], target: object): void {
    for (const [path, sumUp] of this.aggFns) sumUp(rows, path, target);
  }
}

/** Reads the stored text; older ones keep shown and hidden columns in two lists. */
export function processCustomizedColumnSetting(text?: string | null): StoredColumns {
  const stored = (text ? JSON.parse(text) : null) as OlderStoredColumns | null;
  if (!stored?.columnsShow) return stored ?? {};
  const list = (columns: StoredColumn[] = [], hide: boolean): StoredColumn[] =>
    columns.map(({ title }) => ({ title, hide }));
  return { update: stored.update, columns: [...list(stored.columnsShow, false), ...list(stored.columnsHide, true)] };
}

/** The default columns in the stored order; those that it doesn't name follow. */
export function combineCustomizedToDefault2(defaults: KivColumn[], stored: StoredColumn[]): KivColumn[] {
  const left = new Map(defaults.map((column) => [column.title, column]));
  const customized = stored.flatMap(({ title, hide, pinned }) => {
    const column = left.get(title);
    left.delete(title);
    return column ? [{ ...column, hide, ...(pinned ? { agGrid: { ...column.agGrid, pinned } } : {}) }] : [];
  });
  return [...customized, ...[...left.values()].map((column) => ({ ...column }))];
}
