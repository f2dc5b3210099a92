namespace Lantern.Game.Features.SoulMaster;

/// <summary>The soul that a page presents; <paramref name="isShow"/> is false when it was just cast.</summary>
public readonly record struct ShowSoulSkill(int id, bool isShow);

/// <summary>Writes what the server says of soul weapons into their store, and opens the pages that celebrate it.</summary>
public class WeaponSoulModule : ModuleBase
{
    private static WeaponSoulVo Vo => WeaponSoulVo.Instance;

    private static bool IsOpen => !LockFunction.Instance.IsLock(ModuleType.WeaponSoulModule);

    private static bool CouldCastAny => Vo.SoulBuild.Values.Any(souls => souls.Exists(soul => soul.CanBeCast));

    public override void addEvents()
    {
        Badge(RedPointType.WeaponSoulItemEntry, soul => soul is SoulVo { CanBeCast: true } && IsOpen);
        Badge(RedPointType.WeaponSoulCastOrAttachEntry, soul => IsOpen && (soul is SoulVo one ? one.CanBeCast : CouldCastAny));
        Badge(RedPointType.WeaponSoulStarUpEntry, _ => IsOpen && Vo.CanStarUp);
        Badge(RedPointType.WeaponSoulEntry, _ =>
            RedPointManager.IsLit(RedPointType.WeaponSoulCastOrAttachEntry, RedPointType.WeaponSoulStarUpEntry));
        Listen(NetEvents.CC_GET_DATA, OnGetData);
        Listen(NetEvents.CC_SYNC_DATA, SetEnableSoulRet);
        OnPush(SoulMasterEvents.SC_SOUL_WEAPON_STAR, push => Vo.SystemStar = push.Int("star"));
        OnReply(SoulMasterEvents.SC_SOUL_WEAPON_MAKE, SetCastSoulRet);
        OnReply(SoulMasterEvents.SC_SOUL_WEAPON_UP_STAR, OnStarUpRet);
    }

    private static void OnGetData(object? payload)
    {
        if (payload is not GetDataaram { source: DataSyncSource.WeaponSoul } data) return;
        Vo.AllEnableSoul(data.content);
        DispatchMethod.dispatchEvent(SoulMasterEvents.CC_UPDATA_VIEW_SOUL_STATE);
    }

    private static void SetEnableSoulRet(object? payload)
    {
        if (payload is not SyncDataParam { source: DataSyncSource.WeaponSoul } sync) return;
        if (sync.retCode == 0) DispatchMethod.dispatchEvent(SoulMasterEvents.CC_WEAPON_SOUL_SYNC_DATA);
        else MyDebug.LogError($"SetEnableSoulRet error {sync.retCode} {sync.source}");
    }

    private static void SetCastSoulRet(Reply reply)
    {
        var id = reply.Int("soulWeaponID");
        if (ConfigManager.Instance.GetWeaponSoulBaseDBNode(id) == null) return;
        SDKDataManager.weaSold_casting(id);
        UIManager.Instance.OpenPanel(UIConfig.WeaponSoulSuccessControl, new ShowSoulSkill(id, isShow: false));
        DispatchMethod.dispatchEvent(SoulMasterEvents.CC_UPDATA_VIEW_SOUL, id);
    }

    private static void OnStarUpRet(Reply reply)
    {
        Vo.SystemStar = reply.Int("newStar");
        DispatchMethod.dispatchEvent(SoulMasterEvents.CC_UPDATA_VIEW_SOUL);
        UIManager.Instance.OpenPanel(UIConfig.WeaponSoulSuccessStarUp, Vo.CurSoulStarID);
        SDKDataManager.weaSold_starup();
    }
}
