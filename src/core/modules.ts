import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { type Outcomes, useChange } from './change';
import { pathTo } from './client';
import { flipTo } from './flip';
import { getData, mngmtHttp } from './http';
import { type AbilitySubject, AbilitySubjects, type AppAbility, ability, useAbility } from './permissions';
import type { FromServer } from './records';
import { useAppSelector } from './store/store';

/** The company's switchable modules. */
export enum Modules {
  OFFERS = 1,
  FACILITIES = 2,
  VISITOR = 3,
  DIRECTORY = 4,
}

const subjects: Record<number, AbilitySubject | undefined> = {
  [Modules.OFFERS]: AbilitySubjects.OFFERS_SUBJECT,
  [Modules.FACILITIES]: AbilitySubjects.FACILITY_SUBJECT,
  [Modules.VISITOR]: AbilitySubjects.VISITOR_ACCESS_REQUEST_SUBJECT,
  [Modules.DIRECTORY]: AbilitySubjects.DIRECTORY,
};

type ModuleRecord = FromServer<{ id: number; is_active: string | number }>;

export type CompanyModule = { id: number; is_active: string; subject?: AbilitySubject };

export const modulesKey = ['MODULES'];

/** Where switches have been put whose answer is still to come. A list that is read meanwhile may not know of it. */
const put = new Map<number, boolean>();

const asPut = (module: CompanyModule): CompanyModule =>
  put.has(module.id) ? { ...module, is_active: put.get(module.id) ? '1' : '0' } : module;

const readModules = async () =>
  (await getData<ModuleRecord[]>(mngmtHttp, 'rf/modules')).map(
    (module): CompanyModule => ({
      ...module,
      id: Number(module.id),
      is_active: String(module.is_active),
      subject: subjects[module.id],
    }),
  );

const isOn = (modules: CompanyModule[] | undefined, id: Modules) =>
  modules?.find(module => module.id === id)?.is_active === '1';

const change = (id: Modules, to: boolean) =>
  flipTo(
    to,
    async () => isOn(await readModules(), id),
    () => mngmtHttp.post(pathTo('rf/modules/change-status', id)),
  );

/** Gives or takes the right to view what belongs to the modules that are on or off. */
function foldIntoRules(modules: CompanyModule[], named: Set<unknown>) {
  for (const { subject, is_active } of modules) {
    if (!subject) continue;
    const canView = ability.can('VIEW', subject);
    if (is_active === '0' && canView) {
      ability.update(ability.rules.filter(rule => rule.action !== 'VIEW' || rule.subject !== subject));
    } else if (is_active !== '0' && !canView && named.has(subject)) {
      ability.update([...ability.rules, { action: 'VIEW', subject } as AppAbility['rules'][number]]);
    }
  }
}

export function useModulesManagement() {
  const client = useQueryClient();
  const permissions = useAppSelector(state => state.user.data?.permissions);
  const { rules } = useAbility();

  const {
    data: modules,
    isLoadingError,
    refetch,
  } = useQuery({ queryKey: modulesKey, queryFn: async () => (await readModules()).map(asPut) });

  // A browser tells the cache of the return by itself.
  useEffect(() => {
    const listener = AppState.addEventListener('change', state => {
      if (state === 'active') void refetch({ cancelRefetch: false });
    });
    return () => listener.remove();
  }, [refetch]);

  // The rules are rebuilt with every change of the user record, and the modules folded in again after it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of the rules is what asks for another run
  useEffect(() => {
    if (modules) foldIntoRules(modules, new Set(permissions?.map(({ subject }) => subject)));
  }, [modules, permissions, rules]);

  const show = (id: Modules, to: boolean) => {
    put.set(id, to);
    client.setQueryData<CompanyModule[]>(modulesKey, list => list?.map(asPut));
  };

  const { mutate } = useChange({
    send: async ({ id, to }: { id: Modules; to: boolean }) => {
      show(id, to);
      try {
        await change(id, to);
      } catch (failure) {
        show(id, !to);
        throw failure;
      } finally {
        put.delete(id);
      }
    },
    rowOf: ({ id }) => id,
    refreshes: [modulesKey],
    mutationKey: modulesKey,
  });

  return {
    modules,
    /** It is unknown which modules are on. */
    hasFailed: isLoadingError,
    refetch,
    isModuleEnabled: (id: Modules) => isOn(modules, id),
    /** The switch moves at once, and back when the platform doesn't agree. */
    toggleModule: (
      id: Modules,
      { to = !isOn(modules, id), ...outcomes }: Outcomes & { to?: boolean } = {},
    ) => {
      if (modules?.some(module => module.id === id)) mutate({ id, to, ...outcomes });
    },
  };
}
