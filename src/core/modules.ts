import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { mapErrors } from './errors';
import { getData, mngmtHttp } from './http';
import { type AbilitySubject, AbilitySubjects, type AppAbility, ability, useAbility } from './permissions';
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

export type CompanyModule = { id: number; is_active: string; subject?: AbilitySubject };

const modulesKey = ['MODULES'];

/** Gives or takes the right to view what belongs to the modules that are on or off. */
function foldIntoRules(modules: CompanyModule[], named: Set<string>) {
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

  const { data: modules } = useQuery({
    queryKey: modulesKey,
    queryFn: async () =>
      (await getData<CompanyModule[]>(mngmtHttp, 'rf/modules')).map(module => ({
        ...module,
        subject: subjects[module.id],
      })),
  });

  // The rules are rebuilt with every change of the user record, and the modules folded in again after it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of the rules is what asks for another run
  useEffect(() => {
    if (modules) foldIntoRules(modules, new Set(permissions?.map(({ subject }) => subject)));
  }, [modules, permissions, rules]);

  const flip = (id: number) =>
    client.setQueryData<CompanyModule[]>(modulesKey, list =>
      list?.map(module =>
        module.id === id ? { ...module, is_active: module.is_active === '1' ? '0' : '1' } : module,
      ),
    );

  const { mutateAsync } = useMutation({
    mutationFn: (id: number) => mngmtHttp.post(`rf/modules/change-status/${id}`),
    onMutate: flip,
    onError: (failure, id) => {
      flip(id);
      mapErrors(failure);
    },
    onSuccess: () => client.invalidateQueries({ queryKey: modulesKey }),
  });

  return {
    modules,
    isModuleEnabled: (id: Modules) => modules?.find(module => module.id === id)?.is_active === '1',
    /** Tells by its answer whether the platform agreed. */
    toggleModule: async (id: Modules) => {
      if (!modules?.some(module => module.id === id)) return false;
      return mutateAsync(id).then(
        () => true,
        () => false,
      );
    },
  };
}
