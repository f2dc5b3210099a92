namespace Lantern.Game.BattleUi;

/// <summary>One rewarded item, ready to be shown. An unknown item has only its id and count.</summary>
public class DisCoveryRewerdItemInfo
{
    public readonly int id, count, icon;
    public readonly string countDes, name = "", border = "", iconDes = "";

    public DisCoveryRewerdItemInfo(int id, int count)
    {
        (this.id, this.count, countDes) = (id, count, $"{count}");
        if (ConfigManager.Instance.GetItemDBNodeByID(id) is not { } row) return;
        name = GameColor.Static_GetQualityColor(row.quality) + this.GetText(row.nameID);
        (border, icon, iconDes) = ($"item{row.quality - 1}", row.iconID, $"{row.iconID}");
    }
}
