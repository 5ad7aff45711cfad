import { inject, Injectable, Pipe, type PipeTransform } from '@angular/core';
import { inZone, type Dayjs } from '@platform/date';
import { SettingService } from '@platform/framework/services';

type DateValue = Dayjs | Date | string | number;

/** A time in the tenant's own format. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'momentFormat' })
export class MomentFormatPipe implements PipeTransform {
  private readonly format = inject(SettingService).get('TenantSettingNames.MomentFormat');

  transform(value: DateValue, format?: string): string;
  transform<T>(value: T, format?: string): string | T;
  transform(value: DateValue, format = this.format): unknown {
    return value ? inZone(value).format(format) : value;
  }
}

/** A time in the format given. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'dateFormat' })
export class DateFormatPipe implements PipeTransform {
  transform(value: DateValue | null | undefined, format: string): string {
    return value ? inZone(value).format(format) : '';
  }
}
