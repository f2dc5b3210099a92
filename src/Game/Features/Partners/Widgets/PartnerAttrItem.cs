using System.Globalization;

namespace Lantern.Game.Features.Partners;

/// <summary>One line of an attribute sheet.</summary>
public class PartnerAttrItem : Component
{
    public const string BGNAME1 = "PropertyBG1", BGNAME2 = "PropertyBG2";
    public const string AtMin = "AtMin", AtMax = "AtMax";
    public const int AttackText = 20300003;

    [Bound] public Label labelName = null!, labelValue = null!;
    [Bound] public Picture? spriteBG;

    public string fieldName = "";

    /// <summary>Writes an attribute's value as all screens show it. A bonus has a plus sign, a total has none.</summary>
    public static string GetValueStr(bool isFinal, bool isPercentage, double value, int digits = 2)
    {
        var sign = value < 0 ? "-" : isFinal ? "" : "+";
        var rounded = Math.Abs(isPercentage ? Math.Round(value, digits, MidpointRounding.AwayFromZero) : Math.Floor(value));
        return sign + rounded.ToString(isPercentage ? $"F{digits}" : "F0", CultureInfo.InvariantCulture) + (isPercentage ? "%" : "");
    }

    public void Init(FinalAttrInfo info, int index)
    {
        (fieldName, labelName.Text) = (info.fieldName, info.attrName);
        labelValue.Text = GetValueStr(info.isFinalAttr, info.isPercentage, info.value);
        SetDisPlay(index);
    }

    public void InitAtk(List<FinalAttrInfo> infos, int index)
    {
        var (least, most) = (infos.Find(info => info.fieldName == AtMin), infos.Find(info => info.fieldName == AtMax));
        (fieldName, labelName.Text) = (AtMin, this.GetText(AttackText));
        labelValue.Text = $"{GetValueStr(least.isFinalAttr, false, least.value)}~{GetValueStr(true, false, most.value)}";
        SetDisPlay(index);
    }

    public void InitIntroduce(FinalAttrInfo info)
    {
        var (name, about) = (info.fieldName == AtMin ? this.GetText(AttackText) : info.attrName, this.GetText(info.attrDescID));
        (labelName.Text, labelValue.Text) = (DisplayLanguage.Pick($"{name}：{about}", $"{name}: {about}"), "");
    }

    /// <summary>Lines alternate between two backgrounds.</summary>
    public void SetDisPlay(int index) => spriteBG?.Name = index % 2 == 0 ? BGNAME1 : BGNAME2;
}
