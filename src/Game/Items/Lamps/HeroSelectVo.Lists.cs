namespace Lantern.Game.Items;

// What a lamp is fed, what that costs, and what lamps and stones add.
public partial class HeroSelectVo
{
    private const int FullText = 120002, TypeNamesText = 9010, BestQuality = 5;
    private const int StoneLevelsRow = 1, FrameLevelsRow = 2;

    public int maxStrenthLv => 80;

    private static int PlayerLevel => RoleManager.Instance.GetLevel();

    public static EquipStrengthDBNode? StrengthRow(int slot, int level, int quality) =>
        Joined(slot, level, quality) is > 0 and var id ? Config.GetEquipStrengthDBNode(id) : null;

    public List<EquipVO> GetStrenthSlotList() => strenthList;

    /// <summary>Always null: a lamp is measured by the row of its next level.</summary>
    public EquipStrengthDBNode? GetCurStrenthNode(HeroEquipSlotInfo? slotInfo) => null;

    /// <summary>The lamp's experience, with that of all picked pieces.</summary>
    public int GetStrenthExp(HeroEquipSlotInfo? slotInfo) =>
        slotInfo == null ? 0 : slotInfo.strenthExp + strenthList.Sum(piece => piece.m_EquipDBNode?.exp ?? 0);

    /// <summary>The row of the level that the lamp grows to; the last level is its own next.</summary>
    public EquipStrengthDBNode? GetNextStrenthNode(HeroEquipSlotInfo? slotInfo) =>
        slotInfo == null ? null : StrengthRow(slotInfo.slotIndex, Math.Min(slotInfo.strenthLevel + 1, maxStrenthLv), 1);

    /// <summary>The coins for all picked pieces; with nothing picked, the price for one piece of the best quality.</summary>
    public int GetStrenthCoin()
    {
        if (curSlotInfo is not { } slot) return 0;
        var sum = strenthList.Sum(piece => CoinsAt(piece.m_EquipDBNode?.Quality ?? 0));
        return sum != 0 ? sum : CoinsAt(BestQuality);

        int CoinsAt(int quality) =>
            Config.GetEquipStrengthDBNode(slot.slotIndex, Math.Min(slot.strenthLevel + 1, maxStrenthLv), quality)?.needCoin ?? 0;
    }

    public bool AddStrenthGoods(EquipVO evo, HeroEquipSlotInfo? slotInfo)
    {
        if (slotInfo == null) return false;
        if (strenthList.Contains(evo)) return true;
        if (IsFull(slotInfo)) return false;
        strenthList.Add(evo);
        return true;
    }

    public bool RemoveStrenthGoods(EquipVO evo)
    {
        strenthList.Remove(evo);
        return false;
    }

    /// <summary>Picks a piece or puts it back, and says when the lamp has enough. True while the piece is picked.</summary>
    public bool ResetStrenthGoods(EquipVO evo, HeroEquipSlotInfo? slotInfo)
    {
        if (slotInfo == null) return false;
        if (strenthList.Contains(evo)) return RemoveStrenthGoods(evo);
        if (AddStrenthGoods(evo, slotInfo)) return true;
        if (GetNextStrenthNode(slotInfo) != null) this.CreateTipsText(FullText);
        return false;
    }

    public void ClearStrenthSlotList() => strenthList.Clear();

    public int GetStrenthCount() => curSlotInfo == null ? 0 : strenthList.Count;

    /// <summary>What a lamp adds to a piece of that quality, now and at its next level.</summary>
    public List<InstenceAttrInfo> GetInstenceAttrInfolist(HeroEquipSlotInfo slotInfo, int qualityType)
    {
        var now = StrengthRow(slotInfo.slotIndex, slotInfo.strenthLevel, qualityType);
        var next = slotInfo.strenthLevel < maxStrenthLv ? StrengthRow(slotInfo.slotIndex, slotInfo.strenthLevel + 1, qualityType) : null;
        var (before, after) = (WithStar(now, slotInfo), WithStar(next, slotInfo));
        return now != null
            ? [.. before.Select(attr => new InstenceAttrInfo(attr.Key, attr.Value, after.GetValueOrDefault(attr.Key)))]
            : [.. after.Select(attr => new InstenceAttrInfo(attr.Key, 0, attr.Value))];
    }

    /// <summary>What the lamp adds to a piece, and for comparison what it adds to the one that is worn.</summary>
    public List<InstenceAttrInfo> GetEquipCompareAttrInfolist(EquipVO? evo, HeroEquipSlotInfo? slotInfo)
    {
        if (evo?.m_EquipDBNode is not { } piece || slotInfo == null) return [];
        var offered = WithStar(StrengthRow(slotInfo.slotIndex, slotInfo.strenthLevel, piece.Quality), slotInfo);
        var worn = slotInfo.equipVo?.m_EquipDBNode ?? piece;
        var present = WithStar(StrengthRow(slotInfo.slotIndex, slotInfo.strenthLevel, worn.Quality), slotInfo);
        return [.. offered.Where(attr => present.ContainsKey(attr.Key))
            .Select(attr => new InstenceAttrInfo(attr.Key, attr.Value, present[attr.Key]))];
    }

    /// <summary>What the stones of a lamp add together; null without a lamp.</summary>
    public Dictionary<AttrType, float>? GetInlayAttrs(HeroEquipSlotInfo? slotInfo)
    {
        if (slotInfo == null) return null;
        Dictionary<AttrType, float> sums = [];
        foreach (var stone in new[] { slotInfo.inlayStoneOne, slotInfo.inlayStoneTwo }.Where(id => id != 0))
            this.DataSuperposition(ref sums, EquipVO.Of(stone).m_EquipDBNode?.attrMap ?? []);
        return sums;
    }

    /// <summary>What all lamps and stones add to the pieces that are worn now.</summary>
    public Dictionary<AttrType, float> GetMirrorAttrs()
    {
        Dictionary<AttrType, float> sums = [];
        foreach (var slot in equipSlotInfos.Where(slot => !LockFunction.Instance.IsLock(HeroEquipSlotInfo.LockOf(slot.slotIndex))))
        {
            if (slot.equipVo?.m_EquipDBNode is { } piece)
                this.DataSuperposition(ref sums, WithStar(StrengthRow(slot.slotIndex, slot.strenthLevel, piece.Quality), slot));
            this.DataSuperposition(ref sums, GetInlayAttrs(slot)!);
        }
        return sums;
    }

    /// <summary>An attribute as text; a value below 1 is a share.</summary>
    public string SetAttrFormat(AttrType type, float typeVal) => Math.Abs(typeVal) < 1
        ? string.Create(System.Globalization.CultureInfo.InvariantCulture,
            $"{GamePropName.GetAttrName(type)}{DisplayLanguage.Pick("：", ": ")}{typeVal * 100:0.00}%")
        : string.Create(System.Globalization.CultureInfo.InvariantCulture,
            $"{GamePropName.GetAttrName(type)}{DisplayLanguage.Pick("：", ": ")}{typeVal}");

    /// <summary>The highest level of a stone that the player may set.</summary>
    public int GetStoneMaxInlayLv() => (int)(Steps(StoneLevelsRow).LastOrDefault(step => step.X <= PlayerLevel).Y);

    /// <summary>Whether a lamp's place for a stone is open, from 1.</summary>
    public bool CheckInlayLevelEnough(int frame) => GetInlayLevel(frame) <= PlayerLevel;

    /// <summary>The player's level that opens a place for a stone.</summary>
    public int GetInlayLevel(int frame) =>
        Steps(FrameLevelsRow).ElementAtOrDefault(frame - 1).X is > 0 and var level ? (int)level : int.MaxValue;

    /// <summary>The name of a place of equipment, from 0.</summary>
    public string GetEquipTypeName(int num) => this.GetText(TypeNamesText, num);

    private static List<Vector2> Steps(int row) => Config.GetConfigureNode(row)?.getGemMosaicList() ?? [];

    private bool IsFull(HeroEquipSlotInfo slot) => GetNextStrenthNode(slot) is not { } next || GetStrenthExp(slot) >= next.expNeed;

    private Dictionary<AttrType, float> WithStar(EquipStrengthDBNode? row, HeroEquipSlotInfo slot)
    {
        Dictionary<AttrType, float> sums = row == null ? [] : new(row.attrMap);
        if (row != null && slot.starLevel > 0) this.DataSuperposition(ref sums, GetEquipPromoteDBNode(slot)?.attrMap ?? []);
        return sums;
    }
}
