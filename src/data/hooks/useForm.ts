import { useRef, useState } from 'react';
import { isEveryFieldValid, type ValidityMap } from '@/data/forms/validation';

type Validators<Values> = { [Field in keyof Values]?: (value: Values[Field], values: Values) => boolean };

export interface FormOptions<Values extends object> {
  initialValues: Values;
  /** Returns whether a field is valid. The first invalid field in this order gets the focus. */
  validators: Validators<Values>;
  /** Less strict checks for when a field loses focus, for example because it may still be empty. */
  validatorsOnBlur?: Validators<Values>;
}

/** Why a field was validated: it has lost focus, the form was submitted, or the server has rejected the value. */
type ValidationTrigger = 'blur' | 'submit' | 'rejection';

/** Props of a field. Text fields accept all of them. */
interface FormField<Value> {
  value: Value;
  isValid: boolean;
  onChange(value: Value): void;
  onBlur: () => void;
  ref: (input: { focus: () => void } | null) => void;
}

/**
 * Sections that several forms share accept any `Form` with the fields they need. TypeScript only allows this because of
 * `out` and the method syntax.
 */
export interface Form<out Values extends object> {
  values: Values;
  /** Returns the current values, even if the caller has an outdated `Form`. */
  getValues(): Values;
  isValid: boolean;
  getFieldProps<Name extends keyof Values & string>(name: Name): FormField<Values[Name]>;
  getSelectProps<Name extends keyof Values & string>(
    name: Name,
  ): { selected: Values[Name]; isValid: boolean; onChange(value: Values[Name]): void };
  getSwitchProps<Name extends keyof Values & string>(
    name: Name,
  ): { isChecked: Values[Name]; onChange(value: Values[Name]): void };
  /** Changes values, and hides the errors of their fields. */
  setValues(changes: Partial<Values>): void;
  /** Validates all fields. Focuses the first invalid one. */
  validate(): boolean;
  /** Marks a field whose value the server has rejected. */
  markInvalid(name: keyof Values & string): void;
}

/**
 * State and validation of a form. Fields are validated when they lose focus, and all of them on submit. A field's error
 * is hidden while the user edits it. Errors also depend on other fields: hiding a field can make it valid.
 */
export function useForm<Values extends object>({
  initialValues: initial,
  validators,
  validatorsOnBlur,
}: FormOptions<Values>): Form<Values> {
  type Field = keyof Values & string;
  const [values, setValues] = useState(initial);
  const [triggers, setTriggers] = useState<{ [Name in Field]?: ValidationTrigger }>({});
  const inputs = useRef<{ [Name in Field]?: { focus: () => void } | null }>({});
  const latest = useRef(initial);
  const getValues = () => latest.current;

  const isValid = <Name extends Field>(name: Name): boolean => {
    if (triggers[name] === 'rejection') return false;
    const isPassing = (triggers[name] === 'blur' && validatorsOnBlur?.[name]) || validators[name];
    return !triggers[name] || !isPassing || isPassing(values[name], values);
  };
  const validities: ValidityMap = Object.fromEntries(
    Object.keys(triggers).map((name) => [name, isValid(name as Field)]),
  );

  const change = (changes: Partial<Values>) => {
    latest.current = { ...latest.current, ...changes };
    setValues(latest.current);
    setTriggers((current) => ({ ...current, ...Object.fromEntries(Object.keys(changes).map((name) => [name])) }));
  };

  const getFieldProps = <Name extends Field>(name: Name): FormField<Values[Name]> => ({
    value: values[name],
    isValid: isValid(name),
    onChange: (value) => change({ [name]: value } as object as Partial<Values>),
    // Keep the `submit` trigger, because validation is stricter on submit.
    onBlur: () => setTriggers((current) => ({ ...current, [name]: current[name] ?? 'blur' })),
    ref: (input) => {
      inputs.current[name] = input;
    },
  });

  const getSelectProps = <Name extends Field>(name: Name) => {
    const { value, isValid, onChange } = getFieldProps(name);
    return { selected: value, isValid, onChange };
  };

  const getSwitchProps = <Name extends Field>(name: Name) => {
    const { value, onChange } = getFieldProps(name);
    return { isChecked: value, onChange };
  };

  const validate = (): boolean => {
    const names = Object.keys(validators) as Field[];
    const invalid = names.find((name) => !validators[name]?.(getValues()[name], getValues()));
    setTriggers(Object.fromEntries(names.map((name) => [name, 'submit'])) as { [Name in Field]: ValidationTrigger });
    if (invalid) inputs.current[invalid]?.focus();
    return !invalid;
  };

  const markInvalid = (name: Field) => {
    setTriggers((current) => ({ ...current, [name]: 'rejection' }));
    inputs.current[name]?.focus();
  };

  return {
    values,
    getValues,
    isValid: isEveryFieldValid(validities),
    getFieldProps,
    getSelectProps,
    getSwitchProps,
    setValues: change,
    validate,
    markInvalid,
  };
}
