namespace Lantern.Game.Features.SoulMaster;

/// <summary>The base of the two pages that compare one star of the soul weapons with the next.</summary>
public abstract class ComparisonStar : GrowthPage
{
    private const int LevelsText = 11500058;

    [Bound] public Label m_OldStar = null!, m_NewStar = null!;

    protected void Compare(int soulId, int newStar)
    {
        var souls = WeaponSoulVo.Instance;
        (m_OldStar.Text, m_NewStar.Text) = ($"{newStar - 1}", $"{newStar}");
        if (souls.GetStarInfo(soulId, newStar - 1) is not { } old || souls.GetStarInfo(soulId, newStar) is not { } next) return;

        var formerly = old.AllArrDic ?? [];
        foreach (var (name, value) in (next.AllArrDic ?? []).Where(line => line.Value != formerly.GetValueOrDefault(line.Key)))
        {
            var item = NewLine();
            (item.labelName.Text, item.labelBefore.Text, item.labelAfter.Text) = (name, formerly.GetValueOrDefault(name, "0"), value);
        }
        AddLine(this.GetText(LevelsText, 0), old.AttLv, next.AttLv);
        AddLine(this.GetText(LevelsText, 1), old.SkillAttLv, next.SkillAttLv);
        AddLine(this.GetText(LevelsText, 2), old.ArrStampID.Count, next.ArrStampID.Count);
        gridAttrs.LayOut();
    }
}
