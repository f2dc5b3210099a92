namespace Lantern.Game.Features.Campaign;

/// <summary>Whether a row shows an artifact, or what buying or upgrading it would bring.</summary>
public enum HangUpArtifactItemMenu { Default, Buy }

/// <summary>An artifact at the stage that the player has. Quality 0 means that it is not bought yet.</summary>
public sealed record HangUpArtifactItemInfo(ArtifactDBNode Row, bool Isequipping)
{
    public HangUpArtifactItemMenu Menu { get; init; }
    public int Quality => Row.quality;
    public int Diamon => Row.needDo;
    public string DiamonDes => $"{Diamon}";
    public int EquipmentId => Row.EquipmentId;
    public int Place => Row.place;
    public int NextEquipmentId => Next?.EquipmentId ?? 0;
    public string name => this.GetText(ColumnText.IntOrZero(Row.name));
    public string ItemDes => $"{this.GetText(ColumnText.IntOrZero(Row.description))} {Share(IsUnLock ? Next! : Row)}";

    /// <summary>What the next stage adds.</summary>
    public string NextItemDes => Next == null ? "" : $"{Share(Row)} → {Share(Next)}";

    public bool IsUnLock => Quality == 0;
    public bool IsUpgrade => Quality > 0 && Next != null;
    public bool IsMax => Next == null;
    public ItemDBNode Item => ConfigManager.Instance.GetItemDBNodeByID(EquipmentId)!;

    /// <summary>The picture behind its icon.</summary>
    public string backgroundColor => IsUnLock ? "itemGray" : $"item{Quality - 1}";

    public HangUpArtifactItemInfo SetSellMenu() => this with { Menu = HangUpArtifactItemMenu.Buy };

    private ArtifactDBNode? Next => ConfigManager.Instance.GetArtifactDBNodeById(Row.promoteID);

    private static string Share(ArtifactDBNode row) => $"+{100 * (row.fightChance + row.speedChance + row.treasureChance):0}%";
}
