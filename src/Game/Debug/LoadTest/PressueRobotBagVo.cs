namespace Lantern.Game.Debug;

/// <summary>What one robot holds. It follows the server's messages as the player's bag does, but raises no events.</summary>
public sealed class PressueRobotBagVo
{
    private readonly OrderedDictionary<string, GoodsVO> _allGoodsVO = [];

    /// <summary>All that can be worn, and what is.</summary>
    public List<GoodsVO> equipVoList =>
        [.. _allGoodsVO.Values.Where(goods => (BagType)goods.bagType is BagType.Equip or BagType.EquipPutOn)];

    public List<GoodsVO> GetGoodsVOList(BagType bag) => [.. _allGoodsVO.Values.Where(goods => goods.bagType == (int)bag)];

    public GoodsVO? GetGoodsVO(string uuid) => _allGoodsVO.GetValueOrDefault(uuid);

    /// <summary>Takes in the whole content of one bag.</summary>
    public void PackUpdate(object? payload)
    {
        if (BagVo.Pieces(payload) is not [var head, .. var items] || BagVo.HeadField(head, 1) is not { } bag) return;
        foreach (var item in items) Take(BagVo.Row(item), bag);
    }

    /// <summary>Takes in the change of one item; goods id 0 deletes it.</summary>
    public void IncrementUpdate(object? payload)
    {
        if (BagVo.Pieces(payload) is not [var head, var item, ..] || BagVo.HeadField(head, 0) is not { } bag) return;
        var row = BagVo.Row(item);
        if (row is ["0", .., var uuid]) _allGoodsVO.Remove(uuid);
        else Take(row, bag);
    }

    private void Take(List<string> row, int bag)
    {
        if (!GoodsVO.IsWholeRow(row) || !int.TryParse(row[0], out var id)) return;
        if ((GetGoodsVO(row[^1]) ?? BagVo.Instance.CreateGoods(id, 1)) is not { } goods) return;
        goods.InitFromServer(row);
        goods.bagType = bag;
        _allGoodsVO[goods.UUID] = goods;
    }
}
