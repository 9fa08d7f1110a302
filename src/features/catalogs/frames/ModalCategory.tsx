import { useIntl } from 'react-intl';
import { isStringFilled } from '@/data/forms/validation';
import type { CatalogCategory, CatalogItem } from '@/data/selectors/catalogs';
import { useAppDispatch } from '@/data/store/hooks';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import { MiddlewareLoginRequired } from '@/ui/pages/MiddlewareLoginRequired';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import type { CatalogDefinition } from '../catalog';

interface ModalCategoryProps<Item extends CatalogItem> {
  catalog: CatalogDefinition<Item>;
  /** The location of a new category. */
  organizationId?: string;
  category?: CatalogCategory;
}

/** The form to create or rename a category. */
export function ModalCategory<Item extends CatalogItem>(props: ModalCategoryProps<Item>) {
  return (
    <MiddlewareLoginRequired>
      <CategoryForm {...props} />
    </MiddlewareLoginRequired>
  );
}

function CategoryForm<Item extends CatalogItem>({ catalog, organizationId, category }: ModalCategoryProps<Item>) {
  const { calls, texts } = catalog;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { form, submit } = useRecordForm({
    record: category,
    initialValues: { title: category?.title ?? '' },
    validators: { title: isStringFilled },
    getFields: (values) => ({ organizationRef: category?.organizationRef ?? organizationId, ...values }),
    save: (edit) =>
      dispatch(
        category
          ? calls.editCategory({ id: category.id, organizationId: category.organizationRef, ...edit })
          : calls.createCategory(edit),
      ),
  });
  const label = intl.formatMessage({ id: 'name-title', defaultMessage: 'Name' });

  return (
    <ModalForm
      title={intl.formatMessage(category ? texts.editCategory : texts.newCategory)}
      form={form}
      submit={submit}
    >
      <SectionGroup>
        <TextInputAndroid
          {...form.getFieldProps('title')}
          isRequired
          autoFocus={!category}
          autoCapitalize="sentences"
          label={label}
          placeholder={label}
          textError={intl.formatMessage({ defaultMessage: 'Type a {label}.' }, { label })}
        />
      </SectionGroup>
    </ModalForm>
  );
}
