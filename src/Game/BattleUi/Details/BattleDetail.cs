namespace Lantern.Game.BattleUi;

/// <summary>The page about one unit: who it is, its sixteen numbers and its skills. Its data is a <see cref="UnitDetail"/>.</summary>
public class BattleDetail : UIBaseView
{
    private const int AttributeNamesText = 10000004, LevelText = 10000101, RaceText = 10000102;
    private const float RoomForSoul = 180;

    [Bound] public Node portrait = null!;
    [Bound] public Label name = null!, lv = null!, race = null!, about = null!;
    [Bound] public Grid attributeGrid = null!, skillGrid = null!;

    /// <summary>Stands beside the page of a player who carries a weapon; the page then makes room.</summary>
    [Bound] public BattleSoulPartTip soulTip = null!;
    [Bound] public Node page = null!;

    private UnitDetail Shown => (UnitDetail)_data!;

    public static void Open(UnitDetail? unit)
    {
        if (unit != null) UIManager.Instance.OpenPanel(UIConfig.BattleMonsterDetail, unit);
    }

    public static string[] GetAttributeInfo(UnitDetail unit)
    {
        var row = unit.Attributes;
        float[] shares =
        [
            row.DamageAdd, row.DefAdd, row.PhyRes, row.FirRes, row.IceRes, row.LigRes, row.DarRes,
            row.Cri, row.Parry, row.Dodge, row.CriAdd, row.ParryPower,
        ];
        return
        [
            unit.CanBeHit ? $"{unit.MaxLife:0}" : "—", $"{unit.Shields ?? row.Shields:0}", $"{row.AtMin}~{row.AtMax}", $"{row.Df:0}",
            .. shares.Select(share => $"{share * 100:0.##}%"),
        ];
    }

    [Op] public void OnClick() => UIManager.Instance.ClosePanel(UIConfig.BattleMonsterDetail);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.TipsBattleDetail;

    protected override void OnInit()
    {
        var unit = Shown;
        soulTip.Node.Shown = unit.Soul != null ? soulTip.Init(unit.Soul, unit.IsSoulFull) > 0 : unit.Weapon != null;
        if (unit is { Soul: null, Weapon: not null }) soulTip.Init(unit.Weapon);
        if (soulTip.Node.Shown) page.Position = new Vector3(-RoomForSoul, 0, 0);
        LineUpCard.Make(portrait, unit).Node.Get<Box>()!.Enabled = false;
        (name.Markup, name.Text, about.Text) = (false, unit.Name, unit.About);
        lv.Text = $"{this.GetText(LevelText)}: {unit.Level}";
        if (ConfigManager.Instance.GetCharacterRaceDBNode(unit.Race) is { } people)
            race.Text = $"{this.GetText(RaceText)}: {this.GetText(people.name)}";
        foreach (var (index, value) in GetAttributeInfo(unit).Index())
            AttributeItem.Make(attributeGrid.Node, this.GetText(AttributeNamesText, index), value);
        foreach (var (place, skill) in unit.Skills.Index())
        {
            var line = SkillIcon.Make(skillGrid.Node, skill.Id, "SkillLine@01");
            if (place == 0) line.SetSkillCD(skill.skillCD / unit.Pace);
        }
        attributeGrid.LayOut();
        skillGrid.LayOut();
    }
}

/// <summary>A name and its number. One that is nothing is faint, so that those that matter stand out.</summary>
public class AttributeItem : Component
{
    private const float FaintAlpha = 0.45f;

    [Bound] public Label nameLabel = null!, numLabel = null!;

    public static void Make(Node parent, string name, string num)
    {
        var item = ResourcesManager.Load("AttributeItem@01")!;
        item.Put(parent);
        item.Get<AttributeItem>()!.SetDisPlay(name, num);
    }

    public void SetDisPlay(string name, string num)
    {
        (nameLabel.Text, numLabel.Text) = (name, num);
        if (num is "0" or "0%") nameLabel.Alpha = numLabel.Alpha = FaintAlpha;
    }
}
