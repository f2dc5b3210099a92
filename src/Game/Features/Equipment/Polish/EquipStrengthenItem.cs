namespace Lantern.Game.Features.Equipment;

/// <summary>One attribute as it is now, and what the next level adds.</summary>
public class EquipStrengthenItem : Component
{
    [Bound] public Label labelAttrName = null!, labelCurValue = null!, labelValueChanged = null!;

    /// <summary>The mark of a gain at the next level, and the mark of the last level.</summary>
    [Bound] public Node nodeChangedFlag = null!, nodeChangedFlag2 = null!;

    [Bound] public Tween equipAttrChangedEffect = null!;

    public bool IsAttrChanged { get; private set; }

    /// <summary>Gives each attribute a row and hides the rest. With the effect, the rows that had promised a gain flash.</summary>
    public static void Compare(
        List<EquipStrengthenItem> rows, List<FinalAttrInfo> oldAttrs, List<FinalAttrInfo> newAttrs, bool isMaxLevel, bool playEffect)
    {
        var listed = newAttrs.FindAll(attr => attr.fieldName != EquipAttrItem.MostAttack);
        foreach (var (place, row) in rows.Index())
        {
            row.Node.Shown = place < listed.Count;
            if (!row.Node.Shown) continue;
            if (playEffect) row.PlayEffect();
            row.nodeChangedFlag2.Shown = isMaxLevel;
            var field = listed[place].fieldName;
            if (field == EquipAttrItem.LeastAttack) row.InitAtk(oldAttrs, newAttrs);
            else row.Init(ConfigManager.Instance.GetRoleAttrDBNode(field), EquipAttrItem.ValueOf(oldAttrs, field), listed[place].value);
        }
    }

    public void Init(RoleAttrDBNode? attrConfig, double oldValue, double newValue)
    {
        if (attrConfig != null) Init(this.GetText(attrConfig.attrNameID), oldValue, newValue, attrConfig.isPercentageAttr == 1);
    }

    public void Init(string name, double oldValue, double newValue, bool isPercentage) => Show(name + ":",
        AttributeText.ValueText(oldValue, isPercentage), AttributeText.ValueText(newValue - oldValue, isPercentage), newValue != oldValue);

    public void InitAtk(List<FinalAttrInfo> oldAttrs, List<FinalAttrInfo> newAttrs)
    {
        var (now, next) = (RangeOf(oldAttrs), RangeOf(newAttrs));
        Show(this.GetText(EquipAttrItem.AttackText) + ":", Range(now.Min, now.Max),
            Range(next.Min - now.Min, next.Max - now.Max), now != next);

        static string Range(double least, double most) => least == most ? $"{least}" : $"{least}~{most}";

        static (double Min, double Max) RangeOf(List<FinalAttrInfo> attrs) =>
            (EquipAttrItem.ValueOf(attrs, EquipAttrItem.LeastAttack), EquipAttrItem.ValueOf(attrs, EquipAttrItem.MostAttack));
    }

    public void PlayEffect()
    {
        if (IsAttrChanged) equipAttrChangedEffect.Restart();
        IsAttrChanged = false;
    }

    private void Show(string name, string value, string gain, bool isChanged)
    {
        (labelAttrName.Text, labelCurValue.Text, labelValueChanged.Text) = (name, value, "+" + gain);
        labelValueChanged.Node.Shown = nodeChangedFlag.Shown = IsAttrChanged = isChanged;
    }
}
