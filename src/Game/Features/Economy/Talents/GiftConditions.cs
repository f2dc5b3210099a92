namespace Lantern.Game.Features.Economy;

/// <summary>What opens a locked talent: the player's level, and up to three talents that come before it.</summary>
public class GiftConditions : GiftPage
{
    private const int NeedsLevelText = 110001;

    [Bound] public Label Condition1 = null!, Condition2 = null!, Condition3 = null!, Condition4 = null!;

    public override void Init(TalentTable talent)
    {
        base.Init(talent);
        var conditions = ConditionsOf(talent).ToList();
        foreach (var (index, label) in new[] { Condition1, Condition2, Condition3, Condition4 }.Index())
            label.Text = conditions.ElementAtOrDefault(index) ?? "";
    }

    private IEnumerable<string> ConditionsOf(TalentTable talent)
    {
        var level = talent.OpenCondition[0];
        yield return Judged(this.GetText(NeedsLevelText) + level, RoleManager.Instance.GetLevel() >= level);
        foreach (var id in talent.OpenCondition.Skip(1))
            yield return Judged($"{TalentTable.RowOf(id).name} {id % 100}/{talent.Row.maxLev}", GiftModuleVo.Instance.IsReached(id));

        static string Judged(string condition, bool isMet) => $"[{(isMet ? "3FBF8A" : "FF8A6A")}]{condition}[-]";
    }
}
