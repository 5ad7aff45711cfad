import { FormControl } from '@angular/forms';
import { TestBed } from '@angular/core/testing';
import { KivFieldParams } from '@kiv/form/field-params';
import { KivFormGroup } from '@kiv/form/form-group';
import type { RegionPath } from './region-data';
import { KivRegionFieldComponent } from './region-field.component';
import { KivRegionPicker } from './region-picker';

describe('region field', () => {
  const fields = ['Province', 'City', 'County', 'Street'].flatMap((level) => `sender${level}Code`);
  fields.push(...fields.map((name) => name.replace('Code', 'Name')));
  const chosen: RegionPath = [
    { value: '33', label: '浙江省' },
    { value: '3301', label: '杭州市' },
    { value: '330106', label: '西湖区' },
  ];

  it('opens at the present region, writes the chosen one and keeps it when the picker is left', async () => {
    const form = new KivFormGroup();
    for (const name of fields) form.addControl(name, new FormControl(null));
    let readonly = false;
    const params = { title: 'Sender', field: fields[0], fields, form, readonly: () => readonly, required: () => false };
    const choose = vi.fn<KivRegionPicker['choose']>().mockResolvedValueOnce(chosen).mockResolvedValueOnce(undefined);
    TestBed.configureTestingModule({
      providers: [
        { provide: KivFieldParams, useValue: params },
        { provide: KivRegionPicker, useValue: { choose } },
      ],
    });
    vi.useFakeTimers();
    const fixture = TestBed.createComponent(KivRegionFieldComponent);
    const element: HTMLElement = fixture.nativeElement;
    fixture.detectChanges();
    expect(element.textContent).toContain('请选择');

    for (const codes of [[], ['33', '3301', '330106']]) {
      element.querySelector('button')!.click();
      expect(choose).toHaveBeenLastCalledWith(codes);
      await vi.advanceTimersByTimeAsync(1000);
      fixture.detectChanges();
      expect(element.textContent).toContain('浙江省-杭州市-西湖区');
    }

    readonly = true;
    fixture.changeDetectorRef.markForCheck();
    fixture.detectChanges();
    expect(element.querySelector('button')).toBeNull();
    vi.useRealTimers();
  });
});
