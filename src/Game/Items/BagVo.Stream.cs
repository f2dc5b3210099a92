/*
 * Turns the texts of the bag stream into records and files them in the lists of BagVo. A whole bag
 * and a single change both pass through Pieces, HeadField and Row, then reach AddGoods,
 * UpdateGoods or DeleteGoods. SetGoodsClassify is the one place that files a record, and Unfile
 * and TakeOffSpirit undo its work, so a new list has to be handled on both sides. The UUID is the
 * key throughout, except for spirit slots.
 */
namespace Lantern.Game.Items;

// The bag stream: "head@item@item@", fields parted by blanks.
public partial class BagVo
{
    private const int SpiritSlots = 3;

    /// <summary>Takes in the whole content of one bag. Records that it does not list stay.</summary>
    public void PackUpdate(object? o)
    {
        // The bag's number is the second field of the head here, but the first in IncrementUpdate.
        // An unreadable reply changes nothing, yet the update is still announced.
        if (Pieces(o) is [var head, .. var items] && HeadField(head, 1) is { } bagType) SetGoodsInfo(items, bagType);
        AnnounceChange();
    }

    /// <summary>Takes in the change of one item.</summary>
    public void IncrementUpdate(object? o)
    {
        if (Pieces(o) is [var head, var item, ..] && HeadField(head, 0) is { } bagType) SetChangeInfo(Row(item), bagType);
        AnnounceChange();
    }

    public void SetGoodsInfo(IEnumerable<string> list, int bagType)
    {
        foreach (var piece in list) AddGoods(Row(piece), bagType);
    }

    /// <summary>Applies one changed row; goods id 0 deletes the record.</summary>
    public void SetChangeInfo(List<string> list, int bagType)
    {
        if (list.Count == 0 || !int.TryParse(list[0], out var goodsId) || goodsId < 0) return;
        // Row has cut the two fields behind the UUID, so it stands last, also in a row that
        // deletes.
        var uuid = list[^1];
        if (goodsId == 0) DeleteGoods(uuid);
        else if (HasGoodsVO(uuid)) UpdateGoods(bagType, uuid, list);
        else AddGoods(list, bagType);
    }

    public void AddGoods(List<string> list, int bagType)
    {
        if (!GoodsVO.IsWholeRow(list) || !int.TryParse(list[0], out var goodsId) || CreateGoods(goodsId, 1) is not { } goods) return;
        // Gives the record its UUID, which the lines below use as key.
        goods.InitFromServer(list);
        // Must come before filing, after which HasGoodsVO would be true for a new gift too.
        if (goods.goodsSubType == GoodsSubType.PartnerThreeChooseOne && !HasGoodsVO(goods.UUID)) SelectPanel.Wanted = goodsId;
        SetGoodsClassify(goods, bagType);
        // Comes after filing, because it counts the gifts that lie in the bag.
        OnGetThreeChooseOneGift();
    }

    public void UpdateGoods(int bagType, string UUID, List<string> list)
    {
        if (GetGoodsVO(UUID) is not { } goods) return;
        // Fills the existing object, so those who hold it see the new values.
        goods.InitFromServer(list);
        SetGoodsClassify(goods, bagType);
    }

    /// <summary>Files a record under one bag, taking it out of the bag it was in before.</summary>
    public void SetGoodsClassify(GoodsVO gvo, int bagType)
    {
        // After UpdateGoods, former and gvo are the same object, so the old bag must be compared
        // before bagType is overwritten.
        if (GetGoodsVO(gvo.UUID) is { } former && former.bagType != bagType) Unfile(gvo.UUID);
        gvo.bagType = bagType;
        _allGoodsVO[gvo.UUID] = gvo;
        if (!_allGoodsVOClassify.TryGetValue(bagType, out var bag)) _allGoodsVOClassify[bagType] = bag = [];
        bag[gvo.UUID] = gvo;
        if ((BagType)bagType is BagType.Equip or BagType.EquipPutOn) _equipSlotVOList[gvo.UUID] = gvo;
        if (gvo is SoulVo soul && bagType == (int)BagType.WeaponSoul) WeaponSoulVo.Instance.UpdateSoulList(soul);
        if ((BagType)bagType == BagType.Adventure) AdventureVo.Instance.OnUpdateRewards(gvo.UUID, gvo);
        if ((BagType)bagType == BagType.Partner) PartnerBagVo.Instance.OnUpdatePartnerList(gvo.UUID, gvo);

        FileForDiscovery(gvo);
        // Clears the old slot first: a spirit moving from slot 1 to 3 would otherwise stay in
        // both. One with slot 0 is just taken off.
        TakeOffSpirit(gvo.UUID);
        if (gvo is SpiritVO { equipSlotID: >= 1 and <= SpiritSlots } spirit)
        {
            m_SpiritPutOnList[spirit.UUID] = spirit;
            m_SpiritSlotVOList[spirit.equipSlotID] = spirit;
        }
    }

    public void DeleteGoods(string UUID)
    {
        Unfile(UUID);
        TakeOffSpirit(UUID);
        _allGoodsVO.Remove(UUID);
    }

    private void Unfile(string uuid)
    {
        // Searches all the bags, so the caller need not know which one held the record.
        // _allGoodsVO is left alone, since a move keeps the record.
        foreach (var bag in _allGoodsVOClassify.Values) bag.Remove(uuid);
        _equipSlotVOList.Remove(uuid);
        foreach (var list in DiscoveryLists) list.Remove(uuid);
        PartnerBagVo.Instance.OnUpdatePartnerList(uuid, null);
        AdventureVo.Instance.OnUpdateRewards(uuid, null);
    }

    private void FileForDiscovery(GoodsVO goods)
    {
        if (goods.bagType == (int)BagType.Adventure) return;
        if (ConfigManager.Instance.getExploretItemByItemId(goods.goodsID) != null) m_HangUpItemPutOnList[goods.UUID] = goods;
        if (ConfigManager.Instance.GetArtifactDBNodeByEquipmentId(goods.goodsID) == null) return;
        m_ArtifactPutOnList[goods.UUID] = goods;
        // An update within the same bag does not run Unfile, so an artifact that was taken off has
        // to be removed here.
        if (goods.equipSlotID > 0) m_ArtifactEquipPutOnList[goods.UUID] = goods;
        else m_ArtifactEquipPutOnList.Remove(goods.UUID);
    }

    private void TakeOffSpirit(string uuid)
    {
        if (!m_SpiritPutOnList.Remove(uuid, out var spirit)) return;
        for (var slot = 1; slot <= SpiritSlots; slot++)
        {
            // Compares the record, not just the slot: if another spirit has taken the slot
            // meanwhile, that one stays.
            if (GetSpiritSlotVO(slot) == spirit) m_SpiritSlotVOList.Remove(slot);
        }
    }

    /// <summary>
    /// The text ends with "@", so the last piece is dropped: "h@a@b@" gives h, a, b. Other replies
    /// give an empty array, which the callers' patterns reject.
    /// </summary>
    internal static string[] Pieces(object? reply) => reply is List<object> and [string text, ..] ? text.Split('@')[..^1] : [];

    internal static int? HeadField(string head, int position) =>
        int.TryParse(head.Split(' ').ElementAtOrDefault(position), out var value) ? value : null;

    /// <summary>
    /// Drops the first field and the last two: "x 7 3 u y z" gives 7, 3, u, with the goods id first
    /// and the UUID last. Three fields or fewer give an empty row.
    /// </summary>
    internal static List<string> Row(string piece) => [.. piece.Split(' ').Skip(1).SkipLast(2)];
}
