namespace Lantern.Game.Items;

public enum SoulMasterSkillOperationType { Equip = 1, Uninstall = 2, Exchange = 3 }

/// <summary>One change of a row of slots, which count from 1; <paramref name="targetPos"/> is the other side of an exchange.</summary>
public readonly record struct SoulMasterSkillOperationParam(
    SoulMasterSkillOperationType operation, int slotID, bool isMainSkill, string UUID = "", int skillIndex = 0, int targetPos = 0);

/// <summary>The partner for a link slot; an empty UUID frees the slot.</summary>
public readonly record struct SoulMasterLinkPartnerParam(int slotID, string UUID);

// The build: links and the two rows of skills. It is kept on the device at once, and sent to the server when it is needed there.
public partial class SoulMasterVo
{
    private const int FirstSoldier = 2001, LastSoldier = 2999;

    private SyncData _syncData = new(), _cached = new();

    // What the server has not confirmed yet; the confirmations come in the same order.
    [Lasts(One.Run, "a broken line takes the answers along")] private readonly Queue<string> _sent = [];

    /// <summary>The partner whose link the server has just given to another; "" for none.</summary>
    public string MadeRoom { get; private set; } = "";

    public List<SoulMasterLinkedPartnerInfo> linkedPartnerInfos => _syncData.linkedPartnerInfos;
    public List<SoulMasterSkillInfo> mainSkills => _syncData.mainSkillInfos;
    public List<SoulMasterSkillInfo> passiveSkills => _syncData.passiveSkillInfos;

    /// <summary>The units whose skills can be put into the rows: the linked partners, then one soldier of each kind.</summary>
    public List<string> OnCall =>
    [
        .. linkedPartnerInfos.Select(link => link.UUID).Where(BagVo.Instance.HasGoodsVO),
        .. BagVo.Instance.GetGoodsVOList(GoodsType.Partner).Where(unit => IsSoldier(unit.goodsID))
            .Select(unit => (unit.UUID, Kind: unit.goodsID, Power: BattleQueueVo.Instance.Find(unit.UUID)?.power ?? 0))
            .OrderByDescending(unit => mainSkills.Concat(passiveSkills).Any(slot => slot.UUID == unit.UUID))
            .ThenByDescending(unit => unit.Power).DistinctBy(unit => unit.Kind)
            .OrderByDescending(unit => unit.Power).ThenBy(unit => unit.Kind).Select(unit => unit.UUID),
    ];

    /// <summary>Those on call who stand in none of the places on the stage.</summary>
    public List<string> OnTheBench => OnCall.FindAll(uuid => !mainSkills.Exists(slot => slot.UUID == uuid));

    /// <summary>Soldiers fight without a link.</summary>
    public static bool IsSoldier(int goodsId) => goodsId is >= FirstSoldier and <= LastSoldier;

    /// <summary>The goods id of a partner or soldier; 0 for one that the player does not own.</summary>
    public static int KindOf(string UUID) => BagVo.Instance.GetGoodsVO(UUID)?.goodsID ?? 0;

    /// <summary>The level at which a partner or soldier fights. A partner without a link would have that of the next one.</summary>
    public static int LevelOf(string UUID)
    {
        if (IsSoldier(KindOf(UUID))) return BattleQueueVo.Instance.Find(UUID)?.level ?? Instance.level;
        var link = Instance.GetPartnerLinkedSlotID(UUID) is > 0 and var own ? own : Instance.NextLink();
        return Math.Max(PartnerBagVo.Instance.GetSlotLevel(link), 1);
    }

    /// <summary>The row with the skills of a partner or soldier at its level.</summary>
    public static PartnerLevelUpDBNode? LevelRowOf(string UUID)
    {
        var rowId = KindOf(UUID) * 1000 + LevelOf(UUID);
        var row = ConfigManager.Instance.GetPartnerLevelUpDBNode(rowId);
        if (row == null) MyDebug.LogError("GetPartnerLevelUpDBNode failed " + rowId);
        return row;
    }

    public SoulMasterLinkedPartnerInfo? GetSoulMasterLinkedPartnerInfo(int slotPos) =>
        linkedPartnerInfos.Find(link => link.slotID == slotPos);

    /// <summary>0 for none.</summary>
    public int GetPartnerLinkedSlotID(string UUID) => UUID == "" ? 0 : linkedPartnerInfos.Find(link => link.UUID == UUID)?.slotID ?? 0;

    public bool IsPartnerLinked(string UUID) => GetPartnerLinkedSlotID(UUID) != 0;

    public bool IsOnCall(string UUID) => IsPartnerLinked(UUID) || IsSoldier(KindOf(UUID));

    /// <summary>The first open and free link slot; 0 for none.</summary>
    public int GetAvailabelLinkSlotID() => linkedPartnerInfos.Find(link => link is { UUID: "", isLocked: false })?.slotID ?? 0;

    /// <summary>The link slot for one more partner: a free one or, while only one is open, that one. 0 for none.</summary>
    public int FreeOrOnlyLink() => GetAvailabelLinkSlotID() is > 0 and var free ? free
        : linkedPartnerInfos.FindAll(link => !link.isLocked) is [var only] ? only.slotID : 0;

    /// <summary>
    /// The link slot for a partner who is to come along. While all are taken, somebody has to make room: if possible one who is not on the
    /// stage and has no passive skill in use, or else the one whose place the newcomer takes. If he has no place yet and the line-up is
    /// full, it is one on the stage, who leaves him his. 0 while no link is open.
    /// </summary>
    public int NextLink(SoulMasterSkillInfo? place = null)
    {
        if (FreeOrOnlyLink() is > 0 and var free) return free;
        var needsPlace = place == null && GetEmptyPartnerSkillSlotID(isMainSkill: true) == 0;
        return linkedPartnerInfos.FindAll(link => !link.isLocked).MinBy(link => (
            mainSkills.Exists(slot => slot.UUID == link.UUID) == needsPlace ? 0 : link.UUID == place?.UUID ? 1 : 2,
            passiveSkills.Exists(slot => slot.UUID == link.UUID),
            PartnerBagVo.Instance.GetPartnerInfo(link.UUID).qualqtyID))?.slotID ?? 0;
    }

    /// <summary>Whether a partner who waits on the bench could come along at once.</summary>
    public bool CouldComeAlong(string UUID) => !IsPartnerLinked(UUID) && !IsRepeatLinked(UUID) && NextLink() > 0;

    /// <summary>Whether another copy of the same partner is linked.</summary>
    public bool IsRepeatLinked(string UUID) =>
        !IsPartnerLinked(UUID) && linkedPartnerInfos.Exists(link => link.UUID != "" && !link.isLocked && KindOf(link.UUID) == KindOf(UUID));

    public void SetPartnerLinked(SoulMasterLinkPartnerParam param)
    {
        if (GetSoulMasterLinkedPartnerInfo(param.slotID) is not { isLocked: false } link) return;
        link.UUID = param.UUID;
        SetDirty();
    }

    public List<SoulMasterSkillInfo> Row(bool isMainSkill) => isMainSkill ? mainSkills : passiveSkills;

    public SoulMasterSkillInfo? GetSoulMasterSkillInfo(int slotPos, bool isMainSkill) =>
        Row(isMainSkill).Find(slot => slot.slotID == slotPos);

    /// <summary>The level that opens an empty place of the main row; places at the back open last. 0 for a place that is open.</summary>
    public int OpensAt(SoulMasterSkillInfo slot)
    {
        var empty = mainSkills.FindAll(place => place is { UUID: "", sourceType: SoulMasterSkillSourceType.Partner });
        var (index, levels) = (empty.IndexOf(slot), BattleQueueVo.Instance.GetQueueLimit().Levels);
        return index < 0 || levels.Count == 0 ? 0 : levels.ElementAtOrDefault(index - Math.Max(empty.Count - levels.Count, 0));
    }

    /// <summary>The slot that holds the same skill; 0 for none.</summary>
    public int GetSkillEquipSlotID(SoulMasterSkillInfo skill) => mainSkills.Concat(passiveSkills)
        .FirstOrDefault(slot => slot.UUID == skill.UUID && slot.skillIndex == skill.skillIndex)?.slotID ?? 0;

    public int GetEmptyPartnerSkillSlotID(bool isMainSkill) =>
        Row(isMainSkill).Find(slot => slot is { UUID: "", isLocked: false, sourceType: SoulMasterSkillSourceType.Partner })?.slotID ?? 0;

    /// <summary>Applies a change that <see cref="SoulMasterChecks.CanOperateSoulMasterSkill"/> has allowed.</summary>
    public void OperateSkill(SoulMasterSkillOperationParam param)
    {
        if (GetSoulMasterSkillInfo(param.slotID, param.isMainSkill) is not { } slot)
        {
            MyDebug.LogError("OperateSkill skillInfo error");
            return;
        }
        switch (param.operation)
        {
            case SoulMasterSkillOperationType.Exchange:
                if (GetSoulMasterSkillInfo(param.targetPos, param.isMainSkill) is not { } target)
                {
                    MyDebug.LogError("OperateSkill targetSkillInfo error");
                    return;
                }
                (slot.UUID, target.UUID) = (target.UUID, slot.UUID);
                (slot.skillIndex, target.skillIndex) = (target.skillIndex, slot.skillIndex);
                (slot.sourceType, target.sourceType) = (target.sourceType, slot.sourceType);
                break;
            case SoulMasterSkillOperationType.Uninstall when slot.sourceType != SoulMasterSkillSourceType.Role:
                (slot.UUID, slot.skillIndex) = ("", 0);
                break;
            case SoulMasterSkillOperationType.Equip when slot.sourceType != SoulMasterSkillSourceType.Role:
                // A soul weapon moves aside to the first free slot.
                GetSoulMasterSkillInfo(GetEmptyPartnerSkillSlotID(param.isMainSkill), param.isMainSkill)?.sourceType = slot.sourceType;
                (slot.UUID, slot.skillIndex, slot.sourceType) = (param.UUID, param.skillIndex, SoulMasterSkillSourceType.Partner);
                break;
        }
        SetDirty();
    }

    /// <summary>Remembers the build as it is before the links are edited.</summary>
    public void CacheData() => _cached = _syncData.Clone();

    /// <summary>The link slots that differ from the remembered ones.</summary>
    public List<SoulMasterLinkedPartnerInfo> CheckLinkPartnerChanged() =>
        [.. linkedPartnerInfos.Zip(_cached.linkedPartnerInfos).Where(pair => pair.First != pair.Second).Select(pair => pair.First)];

    /// <summary>Goes back to the remembered build.</summary>
    public void RecoverData()
    {
        foreach (var (link, former) in linkedPartnerInfos.Zip(_cached.linkedPartnerInfos)) link.CopyFrom(former);
        foreach (var (slot, former) in mainSkills.Zip(_cached.mainSkillInfos).Concat(passiveSkills.Zip(_cached.passiveSkillInfos)))
            slot.CopyFrom(former);
        SaveToLocal();
        SyncToServer();
    }

    // The build that the server was last known to have.
    private static string Known
    {
        get => LocalDateManager.GetString(KnownKey);
        set => LocalDateManager.SetString(KnownKey, value);
    }

    private static string KnownKey => DataSyncModule.Instance.GetSyncKey(DataSyncSource.SoulMaster) + "Known";

    /// <summary>
    /// Takes the server's copy, unless the device holds unsent changes and nothing was changed since on another computer. The device's copy
    /// is ignored if it has units that the role doesn't own: it belongs to a role of the same number on another server.
    /// </summary>
    public void OnGetData(string content, bool forceMode)
    {
        var former = linkedPartnerInfos.ConvertAll(link => link.UUID);
        _syncData = SyncData.ResolveFromServerData(content);
        if (forceMode) MadeRoom = former.Find(uuid => uuid != "" && !IsPartnerLinked(uuid)) ?? "";
        var (servers, stored) = (_syncData.Serialize(),
            SyncData.ResolveFromLocalData(DataSyncModule.Instance.GetFromLocal(DataSyncSource.SoulMaster)));
        var isAsKnown = Known == "" || servers == Known || _sent.Contains(servers);
        _sent.Clear();
        if (!forceMode && isAsKnown && stored != null && stored.Units.All(BagVo.Instance.HasGoodsVO)
            && stored.Serialize() is var own && own != servers && own != Known)
        {
            _syncData = stored;
            _syncData.isDirty = true;
        }
        else Known = servers;
        SaveToLocal();
        SyncToServer();
    }

    /// <summary>Sends the build if it has changed.</summary>
    public void SyncToServer()
    {
        if (!_syncData.isDirty) return;
        _syncData.isDirty = false;
        _sent.Enqueue(_syncData.Serialize());
        DataSyncModule.Instance.SyncToServer(DataSyncSource.SoulMaster, _sent.Last());
    }

    /// <summary>The server has stored the oldest build that it had not answered yet.</summary>
    public void OnStored()
    {
        if (_sent.TryDequeue(out var stored)) Known = stored;
    }

    /// <summary>Sends a request that the server judges by its own copy of the build, so changes of that go first.</summary>
    public static void SendInSync(string request, object argument)
    {
        Instance.SyncToServer();
        RoleManager.Request(request, argument);
    }

    private void SetDirty()
    {
        _syncData.isDirty = true;
        SaveToLocal();
    }

    private void SaveToLocal() => DataSyncModule.Instance.SaveToLocal(DataSyncSource.SoulMaster, _syncData.Serialize());
}
