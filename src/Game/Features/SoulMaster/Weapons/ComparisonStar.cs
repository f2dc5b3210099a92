namespace Lantern.Game.Features.SoulMaster;

/// <summary>Compares one star of the soul weapons with the next, line by line.</summary>
public class ComparisonStar : Component
{
    private const int LevelsText = 11500058;

    [Bound] public Label m_OldStar = null!, m_NewStar = null!;
    [Bound] public Grid m_AttList = null!;

    public int soulID;

    /// <summary>Shows what the player's present star has changed for a soul.</summary>
    public virtual void SetData(int id)
    {
        soulID = id;
        InitView(WeaponSoulVo.Instance.SystemStar - 1, WeaponSoulVo.Instance.SystemStar);
    }

    protected void InitView(int starOld, int starNew)
    {
        var souls = WeaponSoulVo.Instance;
        (m_OldStar.Text, m_NewStar.Text) = ($"{starOld}", $"{starNew}");
        if (souls.GetStarInfo(soulID, starOld) is not { } old || souls.GetStarInfo(soulID, starNew) is not { } next) return;

        var formerly = old.AllArrDic ?? [];
        foreach (var (name, value) in (next.AllArrDic ?? []).Where(line => line.Value != formerly.GetValueOrDefault(line.Key)))
            CreateItem(name, formerly.GetValueOrDefault(name, "0"), value);
        CreateItem(this.GetText(LevelsText, 0), $"{old.AttLv}", $"{next.AttLv}");
        CreateItem(this.GetText(LevelsText, 1), $"{old.SkillAttLv}", $"{next.SkillAttLv}");
        CreateItem(this.GetText(LevelsText, 2), $"{old.ArrStampID.Count}", $"{next.ArrStampID.Count}");
        m_AttList.LayOut();
    }

    private void CreateItem(string name, string before, string after)
    {
        if (before != after) GoodsLook.Make<WeaponSoulAttrUp>(WeaponSoulAttrUp.Template, m_AttList.Node).SetText(name, before, after);
    }
}

/// <summary>What the next star would bring, and its price.</summary>
public class AscentStar : ComparisonStar
{
    [Bound] public Grid m_Consume = null!;

    public override void SetData(int id)
    {
        soulID = id;
        InitView(WeaponSoulVo.Instance.SystemStar, WeaponSoulVo.Instance.SystemStar + 1);
        foreach (var cost in WeaponSoulVo.Instance.NextStarCost ?? []) ItemIcon.Create(m_Consume.Node).ShowCost(cost);
        m_Consume.LayOut();
    }
}

/// <summary>One value before and after.</summary>
public class WeaponSoulAttrUp : Component
{
    public const string Template = "WeaponSoulAttrUp@01";

    [Bound] public Label m_AttrName = null!, m_Before = null!, m_After = null!;

    public void SetText(string name, string before, string after) => (m_AttrName.Text, m_Before.Text, m_After.Text) = (name, before, after);
}
