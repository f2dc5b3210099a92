using System.Globalization;

namespace Lantern.Game.Features.Partners;

/// <summary>A line that shows an attribute before and after.</summary>
public class PartnerChangedAttrItem : Component
{
    [Bound] public Label labelName = null!, labelBefore = null!, labelAfter = null!;

    /// <summary>Adds a line for each change; the two ends of the attack share one.</summary>
    public static void Fill(Grid grid, List<PartnerAttrInfo> changes, string template)
    {
        foreach (var change in changes)
        {
            if (change.attrConfig is not { fieldName: not PartnerAttrItem.AtMax } attribute) continue;
            var line = GoodsLook.Make<PartnerChangedAttrItem>(template, grid.Node);
            if (attribute.fieldName == PartnerAttrItem.AtMin) line.InitAtk(changes);
            else line.Init(change);
        }
        grid.LayOut();
    }

    public void Init(PartnerAttrInfo change) => Init(this.GetText(change.attrConfig?.attrNameID ?? 0), change);

    public void Init(string name, PartnerAttrInfo change)
    {
        (labelName.Text, labelBefore.Text, labelAfter.Text) = (name, Written(change.oldValue), Written(change.curValue));

        string Written(float value) => value.ToString(change.isPercentage ? "0.00'%'" : "G", CultureInfo.InvariantCulture);
    }

    public void Init(string name, int amount) => (labelName.Text, labelAfter.Text) = (name, $"+{amount}");

    public void InitAtk(List<PartnerAttrInfo> changes)
    {
        var (least, most) = (Of(PartnerAttrItem.AtMin), Of(PartnerAttrItem.AtMax));
        labelName.Text = this.GetText(PartnerAttrItem.AttackText);
        (labelBefore.Text, labelAfter.Text) = ($"{least.oldValue}~{most.oldValue}", $"{least.curValue}~{most.curValue}");

        PartnerAttrInfo Of(string fieldName) => changes.Find(change => change.attrConfig?.fieldName == fieldName);
    }
}
