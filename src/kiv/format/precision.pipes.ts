import { formatPercent } from '@angular/common';
import { inject, Injectable, LOCALE_ID, Pipe, type PipeTransform } from '@angular/core';
import { SettingService } from '@platform/framework/services';
import { round, type Amount } from './round';

abstract class PrecisionPipe implements PipeTransform {
  private readonly settings = inject(SettingService);
  protected abstract readonly setting: string;

  transform(value: Amount, decimals = this.settings.getInt(this.setting)): number | undefined {
    return round(value, decimals);
  }
}

/** Quantities, with as many decimals as the tenant wants. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'kivNumberPrecision' })
export class KivNumberPrecisionPipe extends PrecisionPipe implements PipeTransform {
  protected readonly setting = 'TenantSettingNames.NumberPrecision';
}

@Injectable({ providedIn: 'root' })
@Pipe({ name: 'kivUnitPricePrecision' })
export class KivUnitPricePrecisionPipe extends PrecisionPipe implements PipeTransform {
  protected readonly setting = 'TenantSettingNames.UnitPricePrecision';
}

/** Amounts of money. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'kivMonetaryPrecision' })
export class KivMonetaryPrecisionPipe extends PrecisionPipe implements PipeTransform {
  protected readonly setting = 'TenantSettingNames.MonetaryPrecision';
}

/** A fraction as a percentage, with as many decimals as the tenant wants, else two. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'kivPercentPrecision' })
export class KivPercentPrecisionPipe implements PipeTransform {
  private readonly decimals = inject(SettingService).getInt('TenantSettingNames.PercentPrecision');

  transform(value: Amount, decimals = this.decimals): string {
    const fraction = round(value, NaN);
    return fraction === undefined ? '' : round(100 * fraction, isNaN(decimals) ? 2 : decimals) + '%';
  }
}

/** A fraction as a percentage with at most two decimals, in the way of the user's language. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'kivPercent' })
export class KivPercentPipe implements PipeTransform {
  private readonly locale = inject(LOCALE_ID);

  transform(fraction: number | null | undefined): string {
    return typeof fraction === 'number' ? formatPercent(fraction, this.locale, '1.0-2') : '';
  }
}

/** An amount as it is, with the tenant's monetary unit: "12.5 元". */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'kivMoney' })
export class KivMoneyPipe implements PipeTransform {
  private readonly unit = inject(SettingService).get('TenantSettingNames.MonetaryUnit') ?? '';

  transform(amount: Amount): string {
    return typeof amount === 'number' || amount ? `${amount} ${this.unit}`.trimEnd() : '';
  }
}
