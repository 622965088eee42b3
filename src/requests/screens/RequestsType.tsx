import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { setSelectedServiceProviderData } from '@/core/store/legacy';
import { useAppDispatch } from '@/core/store/store';
import { RequestTypes } from '../components/RequestTypes';
import { showVisitorForm } from '../components/showRequests';
import { type ServiceSubcategoryRecord, useRequestsSubcategoriesData } from '../data/categories';

const VISITOR_CODE = '4';

/** The sub-categories of one category, each of which opens the form. */
export default function RequestsType({ route, navigation }: ScreenProps<'RequestsType'>) {
  const { mainRequestType, title } = route.params;
  const dispatch = useAppDispatch();
  const list = useRequestsSubcategoriesData(mainRequestType);

  // A provider that was chosen for an earlier request is not to serve this one.
  useFocusEffect(useCallback(() => () => void dispatch(setSelectedServiceProviderData({})), [dispatch]));

  function choose({ id, code }: ServiceSubcategoryRecord) {
    if (String(code) === VISITOR_CODE) return showVisitorForm();
    navigation.navigate('AddNewRequest', {
      mainRequestType,
      type: code,
      comeFrom: 'home',
      mainCategoryID: mainRequestType,
      subCategoryID: Number(id),
    });
  }

  return <RequestTypes title={title} list={list} isGrid onChoose={choose} />;
}
