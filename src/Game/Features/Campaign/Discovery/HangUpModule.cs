namespace Lantern.Game.Features.Campaign;

/// <summary>Opens the discovery's screen and carries its requests and their answers.</summary>
public class HangUpModule : ModuleBase
{
    /// <summary>The events that open and close the screen.</summary>
    public const string ADD = "HangUpModule_add", REMOVE = "HangUpModule_move";

    /// <summary>Raised when a part of the screen has something new to show.</summary>
    public const string
        UI_Artifac = "HangUpModuleUI_Artifac",
        UI_EquipItem = "HangUpModuleUI_EquipItem",
        UI_EventScript = "HangUpModuleUI_EventScript",
        UI_Exploret = "HangUpModuleUI_Exploret",
        UI_ExtraBuff = "HangUpModuleUI_ExtraBuff",
        UI_Map = "HangUpModuleUI_Map";

    /// <summary>The text which says that the party is back and its finds wait.</summary>
    public const int BackText = 66063;

    private const int BusyText = 66071, AwayText = 66074, NotReadyText = 66075, CollectFirstText = 66076;
    private const int ReturnBadge = 127;

    private static HangUpModeleVo Store => HangUpModeleVo.Instance;

    public override void addEvents()
    {
        Screen(HangUpPanel.Item_Path, ADD, REMOVE);
        Badge(ReturnBadge, () => Store.IsBack);
        TaskJump.WhyAway = () => Store.IsBack ? CollectFirstText : Store.IsDisConvey ? AwayText : 0;
        // The store is only made when the message comes: it reads tables, which an update may still bring at this point.
        Listen(CampaignEvents.SC_OwnerDiscoveryMapRet, maps => Store.ResolveMapList(maps));
        Listen(SocialEvents.SC_GetServerInfo_Ret, _ => AskForTheParty());
        Listen(ItemsEvents.CC_BAG_UPDATE_DATA, _ => OnBag());
        OnPush(CampaignEvents.SC_UpdateDiscoveryPosRet, OnParty);
        Listen(CampaignEvents.SC_StartDiscoveryRet, OnStarted);
        Listen(CampaignEvents.SC_CancelDiscoveryRet, _ => RoleManager.Request(CampaignEvents.CS_OwnerDiscoveryMap));
        OnPush(CampaignEvents.SC_GetDiscoveryRewardRet, OnCollected);
        Listen(CampaignEvents.SC_DiscoveryDoneRewardRet, OnDiary);
        Listen(CampaignEvents.SC_DiscoveryUseMaterialRet, OnLuck);
    }

    // The party travels on while the machine sleeps. Afterwards the server sends its time again, and the maps are requested anew.
    private static void AskForTheParty()
    {
        if (Store.IsDisConvey) RoleManager.Request(CampaignEvents.CS_OwnerDiscoveryMap);
    }

    private static void OnBag()
    {
        var bag = BagVo.Instance;
        Store.UpdateArtifactInfo(bag.m_ArtifactPutOnList, bag.m_ArtifactEquipPutOnList);
        Store.UpdateExploretInfo(bag.m_HangUpItemPutOnList.Values);
    }

    private static void OnParty(Reply reply)
    {
        if (reply.Int(0) == 1) BattleQueueVo.Instance.SaveDiscoveryQueue();
    }

    private void OnStarted(object? reply)
    {
        if (reply is List<object> and [0.0, double code]) Tips.CreateTipsText(this.GetText(code == 0 ? BusyText : NotReadyText));
        RoleManager.Request(CampaignEvents.CS_OwnerDiscoveryMap);
    }

    private static void OnCollected(Reply reply)
    {
        RewardList.Announce(reply.Items("rewards"));
        RoleManager.Request(CampaignEvents.CS_OwnerDiscoveryMap);
    }

    private static void OnDiary(object? reply)
    {
        if (reply is List<object> and [string script, ..]) Store.DiscoveryDoneReward(script);
    }

    private static void OnLuck(object? reply)
    {
        if (reply is List<object> and [double id, ..]) Store.ResolveExtraBuff((int)id);
    }
}
