import { createContext, type ReactNode, useContext, useEffect, useMemo, useRef } from 'react';
import { useAppSelector } from '../../app/storeHooks';
import { setUserRole } from '../../devicelibs/boardSelection';
import { UserRole } from '../../domain/people';
import { getIsUserTechnician, getUserInfo, getUserLoggedIn } from '../auth.selectors';
import { type Action, findValueInPermissions, ROLES } from './permissions';

type RoleService = {
  isTechnician: boolean;
  /** Whether the user may perform the action in their own installation, or in that of `ownerId`. */
  canMyRole: (action: Action, ownerId?: number) => boolean;
  /**
   * Whether the last call of `canMyRole` with an `ownerId` found the user to be a final user of that owner's
   * installation.
   */
  readonly isFinalUser: boolean;
};

const RoleContext = createContext<RoleService>({ isTechnician: false, canMyRole: () => false, isFinalUser: false });

export const useRoleProvider = () => useContext(RoleContext);

export const RoleProvider = ({ children }: { children: ReactNode }) => {
  const isTechnician = useAppSelector(getIsUserTechnician);
  const userId = useAppSelector((state) => getUserInfo(state)?.id);
  const isLoggedIn = useAppSelector(getUserLoggedIn);
  // A ref and no state: screens call `canMyRole` while rendering, which must not cause another render.
  const isFinalUser = useRef(false);

  // The library may not have been ready when the role was first known, so the role is set again at each login.
  useEffect(() => {
    if (isLoggedIn || userId) setUserRole(isTechnician ? UserRole.TECHNICIAN : UserRole.USER);
  }, [isLoggedIn, isTechnician, userId]);

  const service = useMemo<RoleService>(
    () => ({
      isTechnician,
      canMyRole: (action, ownerId) => {
        const isOwner = !ownerId || ownerId === userId;
        if (ownerId) isFinalUser.current = !isTechnician && !isOwner;
        const technician = isOwner ? ROLES.TECHNICIAN.OWNER : ROLES.TECHNICIAN.SUPPORT;
        const user = isOwner ? ROLES.USER.OWNER : ROLES.USER.FINAL_USER;
        return findValueInPermissions(isTechnician ? technician : user, action) === true;
      },
      get isFinalUser() {
        return isFinalUser.current;
      },
    }),
    [isTechnician, userId],
  );

  return <RoleContext.Provider value={service}>{children}</RoleContext.Provider>;
};
