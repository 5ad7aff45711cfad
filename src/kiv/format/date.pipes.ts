import { inject, Injectable, Pipe, type PipeTransform } from '@angular/core';
import { SettingService } from '@platform/framework/services';
import { formatTime, type Time } from './time';

/** A time in the tenant's own format. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'momentFormat' })
export class MomentFormatPipe implements PipeTransform {
  private readonly format = inject(SettingService).get('TenantSettingNames.MomentFormat');

  transform(value: Time, format?: string): string;
  transform<T>(value: T, format?: string): string | T;
  transform(value: Time, format = this.format): unknown {
    return value ? formatTime(value, format) : value;
  }
}

/** A time in the format given, or to the second. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'dateFormat' })
export class DateFormatPipe implements PipeTransform {
  readonly transform = formatTime;
}
