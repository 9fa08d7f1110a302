import { useEffect, useRef, useState } from 'react';
import { getFieldValidity, isEveryFieldValid, isFieldValid, type ValidityMap } from '@/data/helpers/validation';

type Checks<Values> = { [Field in keyof Values]?: (value: Values[Field], values: Values) => boolean };

export interface FormOptions<Values extends object> {
  /** What the fields hold at first. */
  values: Values;
  /** When a field is valid; in the order in which the focus looks for one that isn't. */
  checks: Checks<Values>;
  /** Milder checks, for fields that may still be blank when they are left. */
  checksOnBlur?: Checks<Values>;
}

/** What a field needs of its form; a text field takes it as it is. */
interface FormField<Value> {
  value: Value;
  isValid: boolean;
  onChange(value: Value): void;
  onBlur: () => void;
  ref: (input: { focus: () => void } | null) => void;
}

/**
 * A section that several forms have takes a `Form` with at least its fields. "out", and methods in place of function
 * members, let a form with more fields pass for one.
 */
export interface Form<out Values extends object> {
  values: Values;
  /** What the fields hold by now, for work that had to wait while people typed on. */
  getValues(): Values;
  isValid: boolean;
  field<Name extends keyof Values & string>(name: Name): FormField<Values[Name]>;
  /** The same for a field that offers a choice. */
  choice<Name extends keyof Values & string>(
    name: Name,
  ): { selected: Values[Name]; isValid: boolean; onChange(value: Values[Name]): void };
  /** The same for a switch. */
  toggle<Name extends keyof Values & string>(
    name: Name,
  ): { isChecked: Values[Name]; onChange(value: Values[Name]): void };
  /** Takes new values; their fields count as valid again. */
  change(changes: Partial<Values>): void;
  /** Judges every field before the form is sent. The first invalid one takes the focus. */
  check(): boolean;
  /** Marks a value that only the server could judge. */
  refuse(name: keyof Values & string): void;
}

/**
 * The fields of a form and what is known of their validity. An error hides while its field is being changed;
 * a field is judged when it is left, and all of them when the form is sent.
 */
export function useForm<Values extends object>({
  values: initial,
  checks,
  checksOnBlur,
}: FormOptions<Values>): Form<Values> {
  type Field = keyof Values & string;
  const [{ values, validities }, setForm] = useState({ values: initial, validities: {} as ValidityMap<Field> });
  const inputs = useRef<{ [Name in Field]?: { focus: () => void } | null }>({});
  const latest = useRef(initial);

  useEffect(() => {
    latest.current = values;
  }, [values]);

  const mark = (judge: (values: Values) => ValidityMap<Field>) =>
    setForm((form) => ({ ...form, validities: { ...form.validities, ...judge(form.values) } }));

  const change = (changes: Partial<Values>) => {
    setForm((form) => ({ ...form, values: { ...form.values, ...changes } }));
    mark(() => Object.fromEntries(Object.keys(changes).map((name) => [name, true])) as ValidityMap<Field>);
  };

  const field = <Name extends Field>(name: Name): FormField<Values[Name]> => ({
    value: values[name],
    isValid: isFieldValid(validities[name]),
    onChange: (value) => change({ [name]: value } as object as Partial<Values>),
    onBlur: () => {
      const isValid = checksOnBlur?.[name] ?? checks[name];
      if (isValid) mark((current) => getFieldValidity<Field>(name, isValid(current[name], current)));
    },
    ref: (input) => {
      inputs.current[name] = input;
    },
  });

  const choice = <Name extends Field>(name: Name) => {
    const { value, isValid, onChange } = field(name);
    return { selected: value, isValid, onChange };
  };

  const toggle = <Name extends Field>(name: Name) => {
    const { value, onChange } = field(name);
    return { isChecked: value, onChange };
  };

  const getValues = () => latest.current;

  const check = (): boolean => {
    const names = Object.keys(checks) as Field[];
    const invalid = names.filter((name) => !checks[name]?.(values[name], values));
    mark(() => Object.fromEntries(names.map((name) => [name, !invalid.includes(name)])) as ValidityMap<Field>);
    if (invalid[0]) inputs.current[invalid[0]]?.focus();
    return invalid.length === 0;
  };

  const refuse = (name: Field) => {
    mark(() => getFieldValidity(name, false));
    inputs.current[name]?.focus();
  };

  return { values, getValues, isValid: isEveryFieldValid(validities), field, choice, toggle, change, check, refuse };
}
