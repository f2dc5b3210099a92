namespace Lantern.Game.Ui;

/// <summary>One item of a summary, in the frame of its quality.</summary>
public class TipsItemSlot : Component
{
    public const string ITEM_PATH = "TipsItemSlot@0";

    [Bound] public Picture itemImageShow = null!, itemValue = null!, itemValueEffect = null!;
    [Bound] public Picture itemCell = null!, itemLight = null!;
    [Bound] public Label itemCountLabel = null!, itemName = null!;

    public int itemCount;

    public void RefreshItemSlot(ItemDBNode? row, int count)
    {
        itemCount = count;
        if (row == null) return;
        itemImageShow.Name = $"{row.iconID}";
        itemCountLabel.Text = count.ToString();
        itemName.Text = this.GetText(row.nameID);
        itemCell.Name = $"item{Math.Clamp(row.quality, 1, 5) - 1}";
        itemLight.Name = RewardLight.Of(row.quality);
        (itemValue.Name, itemValueEffect.Name) = row.quality switch
        {
            1 => ("Scabrous", ""),
            2 => ("Inelegant", ""),
            3 => ("Outstanding", ""),
            4 => ("Excellence", "ExcellenceEffect"),
            5 => ("Legendary", "LegendaryEffect"),
            _ => ("", ""),
        };
    }
}
