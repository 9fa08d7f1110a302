import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { isStringFilled } from '@/data/forms/validation';
import type { Form } from '@/data/hooks/useForm';
import { useLoad } from '@/data/hooks/useLoad';
import type { Organization } from '@/data/records/organization';
import type { CatalogItem } from '@/data/selectors/catalogs';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { SectionGroupDescription } from '@/ui/inputs/SectionGroupDescription';
import { SectionGroupVisibility } from '@/ui/inputs/SectionGroupVisibility';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordFormWithPhoto } from '@/ui/modals/useRecordForm';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { CoverUpload } from '@/ui/photos/CoverUpload';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import type { CatalogDefinition } from '../catalog';
import { getItemToSave, getItemValues, type ItemValues } from '../rules/itemForm';
import { SectionsApplicationSettings } from '../sections/SectionsApplicationSettings';

interface ModalCatalogItemProps<Item extends CatalogItem, Own extends Partial<Item>> {
  catalog: CatalogDefinition<Item>;
  organization: Organization;
  /** Undefined to create a new item. */
  item?: Item;
  /** Initial category of a new item. */
  categoryId?: string;
  /** Initial values of the fields that only this type of item has. */
  ownValues: Own;
  /** Checks the changes against the latest version of the item. Throws to cancel saving. */
  check?: (current: Item, changed: Item) => Promise<void>;
  renderBelowTitle?: (form: Form<Own>) => ReactNode;
  renderBelowCategory?: (form: Form<Own & ItemValues>) => ReactNode;
  renderApplicationFields?: (form: Form<Own>) => ReactNode;
}

/** The form to create or edit a benefit or product. After creating one, its page opens. */
export function ModalCatalogItem<Item extends CatalogItem, Own extends Partial<Item>>({
  catalog,
  organization,
  item,
  categoryId,
  ownValues,
  check,
  renderBelowTitle,
  renderBelowCategory,
  renderApplicationFields,
}: ModalCatalogItemProps<Item, Own>) {
  const { calls, links, name, selectors, texts } = catalog;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const close = useCloseScreen();
  const organizationId = organization.id;
  const load = useLoad(calls.getCategories, { organizationId });
  const categories = useAppSelector((state) => selectors.selectCategoriesOfOrganization(state, organizationId));
  /** Returns another category if another administrator has deleted the selected one. */
  const getCategoryId = (chosen: string) => (categories.find(({ id }) => id === chosen) ?? categories[0])?.id ?? chosen;

  const { form, submit, photoArea } = useRecordFormWithPhoto<Own & ItemValues, Partial<Item>, { payload: object }>({
    record: item,
    initialValues: { ...ownValues, ...getItemValues(catalog, item, categoryId) },
    validators: { title: isStringFilled } as object,
    texts: ['description', 'templateEmail'],
    photo: { key: item?.imageKey, url: item?.coverUrl },
    fetchTarget: calls.getUploadTarget,
    getFields: (values, photoKey) =>
      getItemToSave(
        catalog,
        { ...values, categoryId: getCategoryId(values.categoryId) },
        { organization, item, photoKey },
      ),
    save: (edit) => dispatch(item ? calls.edit({ id: item.id, ...edit, check }) : calls.create(edit)),
    onSaved: ({ payload }) => {
      if (item) return close();
      const created = (payload as Record<string, Item>)[name];
      if (created) navigation.navigateHref({ href: links.item(organizationId, created.id) });
    },
  });
  const common: Form<ItemValues> = form;
  const chosenCategoryId = getCategoryId(common.values.categoryId);
  const titleLabel = intl.formatMessage({ defaultMessage: 'Title' });

  return (
    <ModalForm
      title={intl.formatMessage(item ? texts.editItem : texts.newItem)}
      form={form}
      submit={submit}
      isReady={Boolean(chosenCategoryId)}
    >
      <CoverUpload {...photoArea} />
      <SectionGroup>
        <TextInputAndroid
          {...common.getFieldProps('title')}
          isRequired
          label={titleLabel}
          placeholder={intl.formatMessage(texts.titleExample)}
          autoCapitalize="sentences"
          autoCorrect={false}
          textError={intl.formatMessage({ defaultMessage: 'Type a {label}.' }, { label: titleLabel })}
        />
        {renderBelowTitle?.(form)}
      </SectionGroup>
      <SectionGroupDescription {...common.getFieldProps('description')} />
      <SectionGroup footer={intl.formatMessage(texts.featuredNote)}>
        <ListItemSelect
          label={intl.formatMessage(texts.category)}
          items={categories.map(({ id, title }) => ({ key: id, value: id, label: title }))}
          selected={chosenCategoryId}
          onChange={common.getSelectProps('categoryId').onChange}
          isDisabled={!chosenCategoryId}
          load={categories.length === 0 ? load : undefined}
        />
        <ListItemSwitch {...common.getSwitchProps('isFeatured')} label={intl.formatMessage(texts.featured)} />
      </SectionGroup>
      {renderBelowCategory?.(form)}
      <SectionsApplicationSettings form={common} label={intl.formatMessage(texts.application)}>
        {renderApplicationFields?.(form)}
      </SectionsApplicationSettings>
      <SectionGroupVisibility
        {...common.getSelectProps('visibilityType')}
        pageVisibilityType={organization[catalog.visibilityField]}
      />
    </ModalForm>
  );
}
