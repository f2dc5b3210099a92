namespace Lantern.Game.Items;

public enum SoulState { Default, Not, Cast, Use }

/// <summary>A soul weapon: the bag's record of an owned one, or one made from its row to list it.</summary>
public class SoulVo : GoodsVO
{
    public WeaponSoulBaseDBNode? soulDB;

    public int soulID => soulDB?.id ?? 0;
    public int weaponType => soulDB?.Type ?? -1;
    public string Name => soulDB == null ? "" : this.GetText(soulDB.Name);

    public SoulState soulState =>
        WeaponSoulVo.Instance.IsSoulEnable(weaponType, soulID) ? SoulState.Use
        : WeaponSoulVo.Instance.IsSoulCast(weaponType, soulID) ? SoulState.Cast
        : SoulState.Not;

    /// <summary>The material that it is cast from.</summary>
    public GoodsVO ConsumeGood => Of(CastCost.id, 1);

    /// <summary>How much of that material the player has.</summary>
    public int CastConsumeAll => BagVo.Instance.GetGoodsNum(CastCost.id);

    public int CastConsumeNum => CastCost.num;
    public bool CanBeCast => soulState == SoulState.Not && CastCost.isEnough;

    /// <summary>The partners that go well with it.</summary>
    public List<int> PartnersID => ColumnText.Ints(soulDB?.Partner ?? "", ",");

    private ItemInfo CastCost => ItemInfo.ListOf(soulDB?.CastConsume).FirstOrDefault();

    /// <summary>A soul made from its row.</summary>
    public static SoulVo Of(int soulId)
    {
        var soul = new SoulVo();
        soul.Init(soulId, 1);
        return soul;
    }

    public override void InitConfig(int ID)
    {
        base.InitConfig(ID);
        soulDB = ConfigManager.Instance.GetWeaponSoulBaseDBNode(ID);
    }

    public override void ResolveMsgFromServer(AttrClassifyType classifyType, int index, List<string> dataList) { }
}
