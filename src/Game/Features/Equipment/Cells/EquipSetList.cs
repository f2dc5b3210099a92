namespace Lantern.Game.Features.Equipment;

/// <summary>Lists what three, six and nine pieces of a set give, and lights what the player has reached.</summary>
public class EquipSetList : Component
{
    private const int TitleText = 11520061, BonusText = 11520062, KnackText = 330004;

    /// <summary>
    /// The colours of bonuses that work already, and of those to come: dark and light, for players who can't tell green from brown.
    /// </summary>
    public static readonly Color Reached = Color.Parse("0B4A3B"), Waiting = Color.Parse("806249");

    [Bound] public Label labelSetName = null!;
    [Bound] public List<Label> labelSetBonuses = [];

    public void Show(EquipDBNode piece)
    {
        var worn = EquipBagVo.Instance.Worn.Count(other => other.Row?.suitName == piece.suitName);
        labelSetName.SetText(TitleText, 0, this.GetText(piece.suitNameID), worn, EquipBagVo.Instance.slotInfos.Count);
        foreach (var (label, bonus) in labelSetBonuses.Zip(piece.suitBonuses.Split('|')))
        {
            if (bonus.Split(',') is not [var pieces, var field, var value]) continue;
            var name = this.GetText(ConfigManager.Instance.GetRoleAttrDBNode(field)!.attrNameID);
            label.SetText(BonusText, 0, pieces, name, EquipBagVo.WholeValue(field, value) / 100f);
            label.Color = worn >= CommonTool.ToInt32(pieces) ? Reached : Waiting;
        }
        if (SkillSystem.getInstance.getSkillDBNodeBySkillId(piece.suitKnack) is not { } knack) return;
        var whole = EquipBagVo.Instance.slotInfos.Count;
        labelSetBonuses[^1].SetText(KnackText, 0, whole, SkillIcon.DescriptionOf(knack));
        labelSetBonuses[^1].Color = worn == whole ? Reached : Waiting;
    }
}
