namespace Lantern.Game.Features.Partners;

public enum PartnerSkillChangedState { New, LevelUp, None }

/// <summary>What a level or a star changes, and a partner's whole sheet.</summary>
public static partial class PartnerViewUtility
{
    private const int SectionsText = 11000111, Sections = 3;

    private static ConfigManager Tables => ConfigManager.Instance;

    private static IEnumerable<PartnerAttrDBNode> ShownAttributes =>
        (Tables.GetAllPartnerAttrDBNode() ?? []).Where(attribute => attribute.attrType != 0);

    /// <summary>Compares the skill ids of two level rows, and names the first pair that differs.</summary>
    public static PartnerSkillChangedState GetSkillChangedState(string before, string after, out int idBefore, out int idAfter)
    {
        (idBefore, idAfter) = ColumnText.Ints(before, ",").Zip(ColumnText.Ints(after, ",")).FirstOrDefault(ids => ids.First != ids.Second);
        return idBefore == idAfter ? PartnerSkillChangedState.None
            : idBefore == 0 ? PartnerSkillChangedState.New
            : PartnerSkillChangedState.LevelUp;
    }

    /// <summary>What the partner's last level has changed; the attack includes the bonus of the partner's stars.</summary>
    public static List<PartnerAttrInfo> GetLevelUpAttrs(PartnerInfo partner)
    {
        var (changes, level) = (new List<PartnerAttrInfo>(), partner.GetAttrConfigID());
        if (Tables.GetRoleAttributesDBNode(level - 1) is not { } old || Tables.GetRoleAttributesDBNode(level) is not { } now)
            return changes;
        foreach (var attribute in ShownAttributes)
        {
            if (old.GetValue(attribute.fieldName) is not { } before || now.GetValue(attribute.fieldName) is not { } after)
            {
                Log.Write(Log.Error, "GetLevelUpAttrs error " + attribute.fieldName);
                continue;
            }
            if (attribute.fieldName is PartnerAttrItem.AtMin or PartnerAttrItem.AtMax)
                (before, after) = (WithStars(partner, before), WithStars(partner, after));
            if (MathF.Round(before * 1000) == MathF.Round(after * 1000)) continue;
            var percent = attribute.isPercentageAttr == 1;
            changes.Add(new PartnerAttrInfo(attribute.id, percent ? before * 100 : before, percent ? after * 100 : after, percent));
        }
        return changes;
    }

    /// <summary>The bonuses that differ between two star rows, which list them in the same order.</summary>
    public static List<PartnerAttrInfo> GetStarUpAttrs(int partnerId, int oldStarId, int newStarId)
    {
        if (Tables.GetUpStarPartnerDBNode(oldStarId) is not { } old || Tables.GetUpStarPartnerDBNode(newStarId) is not { } now) return [];
        return [.. Changes(old.attrFixedValue, now.attrFixedValue, false), .. Changes(old.attrPercentage, now.attrPercentage, true)];

        IEnumerable<PartnerAttrInfo> Changes(string oldColumn, string newColumn, bool percent)
        {
            var (before, after, unit) = (Bonuses(oldColumn), Bonuses(newColumn), percent ? 10_000 : 1);
            if (before.Count != after.Count) Log.Write(Log.Error, $"GetStarUpAttrs config error {partnerId} {oldStarId}");
            foreach (var (was, becomes) in before.Zip(after).Where(pair => pair.First.value != pair.Second.value))
            {
                if (Tables.GetPartnerAttrDBNode(was.key) is { } attribute)
                    yield return new PartnerAttrInfo(attribute.id, SizeOf(was) / unit, SizeOf(becomes) / unit, percent);
            }
        }
    }

    /// <summary>The attributes of a partner's level, with what its stars add.</summary>
    public static FinalAttrSummary GetFinalAttrs(PartnerInfo partner)
    {
        var summary = new FinalAttrSummary();
        if (Tables.GetRoleAttributesDBNode(partner.GetAttrConfigID()) is not { } numbers || partner.StarRow is not { } stars)
            return summary;
        for (var section = 0; section < Sections; section++) summary.AddTitle(partner.GetText(SectionsText, section));

        var (amounts, shares) = (Bonuses(stars.attrFixedValue), Bonuses(stars.attrPercentage));
        foreach (var attribute in ShownAttributes)
        {
            var (name, percent) = (attribute.fieldName, attribute.isPercentageAttr == 1);
            if (numbers.GetValue(name) is not { } value)
            {
                Log.Write(Log.Error, "attrConfig fieldName error " + name);
                continue;
            }
            value += amounts.Where(bonus => bonus.key == name).Sum(SizeOf) + shares.Where(bonus => bonus.key == name).Sum(SizeOf) / 1e6f;
            var shown = Math.Round(value * 10_000d) / (percent ? 100 : 10_000);
            summary.AddAttr(attribute.attrType - 1, new(name, partner.GetText(attribute.attrNameID), shown, percent, attribute.des, false));
        }
        return summary;
    }

    /// <summary>The lowest and the highest attack of a partner, with the bonus of its stars.</summary>
    public static string AttackOf(PartnerInfo partner)
    {
        if (Tables.GetRoleAttributesDBNode(partner.GetAttrConfigID()) is not { } numbers) return "";
        return $"{WithStars(partner, numbers.AtMin)}~{WithStars(partner, numbers.AtMax)}";
    }

    private static float WithStars(PartnerInfo partner, double attack)
    {
        var bonus = Bonuses(partner.StarRow?.attrPercentage ?? "")
            .Where(share => share.key == nameof(RoleAttributesDBNode.AtkAdd)).Sum(SizeOf) / 1e6;
        return (float)Math.Round(attack * (1 + bonus));
    }

    private static List<StringKeyValue> Bonuses(string column) =>
        ColumnText.Texts(column, "|").ConvertAll(pair => new StringKeyValue(pair.Split(',')[0], pair.Split(',')[1]));

    private static float SizeOf(StringKeyValue bonus) => CommonTool.getFloatByString(bonus.value);
}
