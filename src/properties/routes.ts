import { defineRoutes } from '@/core/navigation';
import type { MapPosition } from '@/data/position';
import type { CommunityOrBuildingKind, CommunityOrBuildingRecord } from './data/communityOrBuilding';
import type { PropertiesKind, PropertyListRecord } from './data/propertiesList';
import type { PropertyDocument, UnitDetailsModel } from './data/unitDetails';
import type { UnitEntryKind } from './data/unitEntries';
import type { UnitForm } from './data/unitForm';

/** The map picker adds the chosen position to the parameters of the form that opened it. */
type Positioned = { position?: MapPosition };

export type PropertyRoutes = {
  PropertiesCommunityOrBuildingDetails: { type: CommunityOrBuildingKind; ID: number };
  /** What stands in a community, or in a building. */
  PropertiesBuildingsUnitsList: {
    type: CommunityOrBuildingKind;
    community?: PropertyListRecord;
    building?: PropertyListRecord;
    title?: string;
  };
  PropertiesUnitDetails: { unitID: number };
  DocumentsList: { documents?: PropertyDocument[] | null } | undefined;
  OwnerOnboarding: { unitId: number };
  PropertiesListOnMarketplace: { unitID: number; unitData: UnitDetailsModel } | undefined;
  /** Edits the community in `prevData`, or adds one. */
  PropertiesAddCommunity: (Positioned & { prevData?: CommunityOrBuildingRecord }) | undefined;
  /** Edits the building in `prevData`, or adds one, to the given community if there is one. */
  PropertiesAddBuilding:
    | (Positioned & { prevData?: CommunityOrBuildingRecord; community?: PropertyListRecord })
    | undefined;
  /** Edits the unit in `editData`, or adds one, to the given building or community if there is one. */
  PropertiesAddUnit:
    | (Positioned & {
        editData?: UnitDetailsModel;
        community?: PropertyListRecord;
        building?: PropertyListRecord;
      })
    | undefined;
  // These three edit parts of the unit's form, which is handed over as it is.
  PropertiesAddUnitAddAdditional: { type: UnitEntryKind; form: UnitForm } | undefined;
  /** Without an index it adds an entry. */
  PropertiesAddUnitAddAdditionalDetails: { type: UnitEntryKind; form: UnitForm; index?: number } | undefined;
  PropertiesUnitFeaturesAndAmenities: { form: UnitForm } | undefined;
};

type PropertiesStackRoutes = Pick<PropertyRoutes, 'DocumentsList'> & {
  PropertiesList: { activeTab?: PropertiesKind } | undefined;
};

const DocumentsList = () => import('./screens/DocumentsList');

export const propertyRoutes = defineRoutes<PropertyRoutes>({
  PropertiesAddUnit: () => import('./screens/PropertiesAddUnit'),
  PropertiesCommunityOrBuildingDetails: () => import('./screens/PropertiesCommunityOrBuildingDetails'),
  PropertiesAddUnitAddAdditionalDetails: () => import('./screens/PropertiesAddUnitAddAdditionalDetails'),
  PropertiesUnitFeaturesAndAmenities: () => import('./screens/PropertiesUnitFeaturesAndAmenities'),
  PropertiesAddUnitAddAdditional: () => import('./screens/PropertiesAddUnitAddAdditional'),
  DocumentsList,
  OwnerOnboarding: () => import('./screens/OwnerOnboarding'),
  PropertiesUnitDetails: () => import('./screens/PropertiesUnitDetails'),
  PropertiesListOnMarketplace: () => import('./screens/PropertiesListOnMarketplace'),
  PropertiesAddCommunity: () => import('./screens/PropertiesAddCommunity'),
  PropertiesAddBuilding: () => import('./screens/PropertiesAddBuilding'),
  PropertiesBuildingsUnitsList: () => import('./screens/PropertiesBuildingsUnitsList'),
});

/** Inside the tab "propertiesTab". */
export const propertiesStackRoutes = defineRoutes<PropertiesStackRoutes>({
  PropertiesList: () => import('./screens/PropertiesList'),
  DocumentsList,
});

declare global {
  namespace ReactNavigation {
    interface RootParamList extends PropertyRoutes, PropertiesStackRoutes {}
  }
}
