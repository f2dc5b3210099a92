namespace Lantern.Game.Battle.Skills;

/// <summary>A skill that a unit uses by itself. <see cref="Needs"/> says what it takes to learn it, or nothing if it is learnt.</summary>
public record UnitKnack(int SkillId, string Needs)
{
    private const int FromStarText = 330001, FromLevelText = 330002;

    public bool IsLearnt => Needs == "";

    public static List<UnitKnack> OfSoldier(int id, int star) =>
        ByStar(step => ConfigManager.Instance.GetRoleStarDBNode(id * 100 + step)?.knacks, star);

    /// <summary>Partners without stars learn by their level.</summary>
    public static List<UnitKnack> OfPartner(int id, int star, int level) =>
        ByStar(step => ConfigManager.Instance.GetUpStarPartnerDBNode(id * 100 + step)?.knacks, star) is { Count: > 0 } knacks ? knacks
            : Find(step => ConfigManager.Instance.GetPartnerLevelUpDBNode(id * 1000 + step)?.knacks, level, FromLevelText);

    private static List<UnitKnack> ByStar(Func<int, string?> knacksAt, int star) => Find(knacksAt, star, FromStarText);

    /// <summary>The knacks of the present step or, if it has none, those of the next step that has any.</summary>
    private static List<UnitKnack> Find(Func<int, string?> knacksAt, int now, int text)
    {
        for (var step = now; knacksAt(step) is { } knacks; step++)
        {
            if (knacks == "") continue;
            var needs = step == now ? "" : knacks.GetText(text, 0, step);
            return ColumnText.Ints(knacks, ",").ConvertAll(id => new UnitKnack(id, needs));
        }
        return [];
    }
}
