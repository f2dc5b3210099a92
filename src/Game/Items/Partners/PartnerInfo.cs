namespace Lantern.Game.Items;

/// <summary>The goods record of a partner; its item id is also the id of its monster row.</summary>
public class PartnerInfo : GoodsVO
{
    public int star, qualqtyID;

    /// <summary>The level of a preview; -1 takes it from the resonance slot.</summary>
    public int _level = -1;

    public int partnerID => goodsID;
    public bool IsValid => goodsID != 0;

    /// <summary>The link slot that holds the partner; 0 for none.</summary>
    public int slotPos => UUID == "" ? 0 : SoulMasterVo.Instance.GetPartnerLinkedSlotID(UUID);

    public bool isLinked => slotPos != 0;
    public int level => _level > 0 ? _level : slotPos is var slot and not 0 ? PartnerBagVo.Instance.GetSlotLevel(slot) : 1;
    public override int quality => qualqtyID != 0 ? qualqtyID : base.quality;

    /// <summary>A star-up, a decompose or a return may use it up.</summary>
    public bool canBeStarUpMaterial => !isLock && !isLinked && !IsInPreset && !IsAway;

    /// <summary>On a discovery, or back from one whose finds the player has not collected yet.</summary>
    public bool IsAway => TaskJump.IsPartyAway && BattleQueueVo.Instance.DiscoveryListDate.Any(unit => unit.UUID == UUID);

    public bool IsInPreset => GetBuildConfigInfo() != null;
    public int Race => Row?.race ?? 0;
    public string Name => this.GetText(Row?.nameID ?? 0);
    public MonsterDBNode? Row => ConfigManager.Instance.GetMonsterDBNode(goodsID);
    public UpStarPartnerDBNode? StarRow => ConfigManager.Instance.GetUpStarPartnerDBNode(GetStarUpConfigID());

    /// <summary>A partner that the player need not own.</summary>
    public static PartnerInfo Preview(int partnerId, int level = 1, int star = 0)
    {
        var preview = new PartnerInfo { goodsID = partnerId, _level = level, star = star };
        preview.Init();
        return preview;
    }

    public int GetLevelConfigID() => goodsID * 1000 + level;
    public int GetStarUpConfigID() => goodsID * 100 + star;
    public int GetAttrConfigID() => (Row?.attrConfigID ?? 0) * 1000 + level;

    /// <summary>The row of the present level, or of the level that many steps above it.</summary>
    public PartnerLevelUpDBNode? LevelRow(int steps = 0) => ConfigManager.Instance.GetPartnerLevelUpDBNode(GetLevelConfigID() + steps);

    public void Init() => qualqtyID = StarRow?.qualityID ?? Row?.initQuality ?? 0;

    public void Init(int partnerId, int level, int qualityId)
    {
        (goodsID, _level, qualqtyID) = (partnerId, level, qualityId);
        if (Row is { } row) star = qualityId - row.initQuality;
    }

    public override void ResolveMsgFromServer(AttrClassifyType classifyType, int index, List<string> dataList)
    {
        if (classifyType == AttrClassifyType.Partner && BlockValues(dataList, index) is [var first, ..]) star = first;
    }

    /// <summary>The active preset holds a partner only while it is linked.</summary>
    public override List<BuildConfigInfo>? GetBuildConfigInfo()
    {
        var presets = base.GetBuildConfigInfo()?.FindAll(preset => isLinked || preset.configID != BuildConfigVo.Instance.activedConfigID);
        return presets is [] ? null : presets;
    }

    /// <summary>The partner as he fights or, without a link, as he would.</summary>
    public PartnerInfo InTheArmy()
    {
        if (_level > 0 || UUID == "") return this;
        var fighter = Copy();
        fighter._level = SoulMasterVo.LevelOf(UUID);
        return fighter;
    }

    /// <summary>The same partner, as it is or with more stars.</summary>
    public PartnerInfo Copy(int moreStars = 0)
    {
        var copy = new PartnerInfo { goodsID = goodsID, UUID = UUID, star = star + moreStars, isLock = isLock };
        copy.Init();
        return copy;
    }
}
