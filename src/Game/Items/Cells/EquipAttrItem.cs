namespace Lantern.Game.Items;

/// <summary>One line of a piece's attributes: a base attribute, the attack range or a random tag.</summary>
public class EquipAttrItem : Component
{
    public const string LeastAttack = "AtMin", MostAttack = "AtMax";
    public const int AttackText = 20300003;

    [Bound] public Picture? spriteQuality;
    [Bound] public Label labelAttrName = null!, labelAttrValue = null!;

    public static double ValueOf(List<FinalAttrInfo> attrs, string field) => attrs.Find(attr => attr.fieldName == field).value;

    /// <summary>Makes one line for each attribute; the two ends of the attack range share one.</summary>
    public static void RefreshBaseAttrs(List<FinalAttrInfo> attrs, Node parent, EquipAttrItem template)
    {
        foreach (var attr in attrs.Where(attr => attr.fieldName != MostAttack))
        {
            if (attr.fieldName == LeastAttack) template.CopyTo(parent).InitBaseAttrForAtk(attrs);
            else template.CopyTo(parent).InitBaseAttr(attr);
        }
    }

    /// <summary>The ribbon that tells a tag's quality, and its texts.</summary>
    public static (string Sprite, string Name, string Value) GetRandomAttrParam(int randomTag, string attrNameFormat)
    {
        var config = ConfigManager.Instance;
        if (config.GetEquipPlusDBNode(randomTag) is not { } tag || config.GetRoleAttrDBNode(tag.AttributeID) is not { } kind)
            return ("", "", "");
        var value = AttributeText.ValueText(EquipBagVo.WholeValue(tag.AttributeID, tag.AttributeValue), kind.isPercentageAttr == 1);
        return (config.GetDescQualityDBNode(tag.Quality)?.icon ?? "", string.Format(attrNameFormat, kind.GetText(kind.attrNameID)), value);
    }

    /// <summary>A shown copy of this line, which serves as the pattern.</summary>
    public EquipAttrItem CopyTo(Node parent)
    {
        var copy = Node.Copy(parent);
        copy.Shown = true;
        return copy.Get<EquipAttrItem>()!;
    }

    public void InitBaseAttr(FinalAttrInfo attr)
    {
        if (ConfigManager.Instance.GetRoleAttrDBNode(attr.fieldName) is not { } kind) return;
        labelAttrName.SetText(kind.attrNameID);
        labelAttrValue.Text = AttributeText.ValueText(attr.value, kind.isPercentageAttr == 1);
    }

    public void InitBaseAttrForAtk(List<FinalAttrInfo> attrs)
    {
        labelAttrName.SetText(AttackText);
        var (least, most) = ($"{ValueOf(attrs, LeastAttack)}", $"{ValueOf(attrs, MostAttack)}");
        labelAttrValue.Text = least == most ? least : $"{least}~{most}";
    }

    public void InitRandomAttr(int randomTag, string attrNameFormat)
    {
        (var sprite, labelAttrName.Text, labelAttrValue.Text) = GetRandomAttrParam(randomTag, attrNameFormat);
        spriteQuality?.Name = sprite;
    }

    /// <summary>Writes value and name into the one label.</summary>
    public void InitRandomAttrForRebuild(int randomTag, string attrNameFormat)
    {
        InitRandomAttr(randomTag, attrNameFormat);
        (labelAttrName.Text, labelAttrValue.Text) = ($"{labelAttrValue.Text} {labelAttrName.Text}", "");
    }
}
