namespace Lantern.Game.BattleUi;

/// <summary>
/// The page about one unit: its puppet on a stage, its description, its numbers and its skills.
/// Its data is a <see cref="BattleBaseDetail"/>.
/// </summary>
public class BattleDetail : UIBaseView
{
    private const int AttributeNamesText = 10000004, LevelText = 10000101, RaceText = 10000102;
    private const float RoomForSoul = 180, UnderAbout = 18;

    /// <summary>On the stage: the unit's kind, and whether it can be hit.</summary>
    [Bound] public LineUpCard card = null!;
    [Bound] public StageFigure figure = null!;
    [Bound] public Picture quality = null!;
    [Bound] public Label name = null!, lv = null!, race = null!, about = null!;

    /// <summary>The first of its numbers, which are always shown; the others are shown only if they are not 0.</summary>
    [Bound] public List<AttributeItem> numbers = [];
    [Bound] public Grid attributeGrid = null!, skillPartTable = null!;

    /// <summary>Everything below the text about the unit.</summary>
    [Bound] public Node below = null!;
    [Bound] public Scroller describeScroll = null!;

    /// <summary>Stands beside the page of a player who carries a weapon; the page then makes room.</summary>
    [Bound] public BattleSoulPartTip soulTip = null!;
    [Bound] public Node panelBg = null!;

    private BattleBaseDetail _detail => (BattleBaseDetail)_data!;

    /// <summary>Null for a foe.</summary>
    private PartnerDetail? _detailP => _data as PartnerDetail;

    public static void Open(BattleBaseDetail? unit)
    {
        if (unit != null) UIManager.Instance.OpenPanel(UIConfig.BattleMonsterDetail, unit);
    }

    public static string[] GetAttributeInfo(BattleBaseDetail unit)
    {
        var row = unit.attributeData;
        float[] shares =
        [
            row.DamageAdd, row.DefAdd, row.PhyRes, row.FirRes, row.IceRes, row.LigRes, row.DarRes,
            row.Cri, row.Parry, row.Dodge, row.CriAdd, row.ParryPower,
        ];
        return
        [
            unit is { CanBeHit: true, maxLife: > 0 } ? CommonFunction.ChangeNumber((long)MathF.Ceiling(unit.maxLife)) : "—",
            $"{unit.shields ?? row.Shields:0}", $"{row.AtMin}~{row.AtMax}", $"{row.Df:0}",
            .. shares.Select(share => $"{share * 100:0.##}%"),
        ];
    }

    public override bool ClosesWithTheFight => true;

    [Op] public void OnClick() => UIManager.Instance.ClosePanel(UIConfig.BattleMonsterDetail);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.TipsBattleDetail;

    protected override void OnInit()
    {
        ShowWeapon();
        RefreshTop();
        RefreshBottom();
    }

    private void ShowWeapon()
    {
        if (_detailP?.soulSkillInfo is { } soul) soulTip.Node.Shown = soulTip.Init(SoulVo.Of(soul.soulID), soul.isFulll) > 0;
        else soulTip.Node.Shown = _detailP?.Weapon != null;
        if (_detailP?.Weapon is { } weapon) soulTip.Init(weapon);
        if (soulTip.Node.Shown) panelBg.Position = new Vector3(-RoomForSoul, 0, 0);
    }

    private void RefreshTop()
    {
        card.Show(_detail);
        figure.Show(_detail.Figure);
        quality.Name = $"quality-{Math.Clamp(_detail.quality, 1, 5)}";
        (name.Markup, name.Text, about.Text) = (false, _detail.name, _detail.About);
        lv.Text = $"{this.GetText(LevelText)}{DisplayLanguage.Pick("：", ": ")}{_detail.lv}";
        if (_detailP is { race: > 0 and var id } && ConfigManager.Instance.GetCharacterRaceDBNode(id) is { } people)
            race.Text = $"{this.GetText(RaceText)}{DisplayLanguage.Pick("：", ": ")}{this.GetText(people.name)}";
        below.Position = about.Node.Position with { X = 0 } - Vector3.UnitY * (about.TextHeight + UnderAbout);
        foreach (var (index, value) in GetAttributeInfo(_detail).Index())
        {
            var attribute = this.GetText(AttributeNamesText, index);
            if (index < numbers.Count) numbers[index].SetDisPlay(attribute, value);
            else if (value != AttributeItem.NoShare) AttributeItem.Make(attributeGrid.Node, attribute, value, "UnitAttribute@01");
        }
        attributeGrid.LayOut();
        var lines = (attributeGrid.Node.Children.Count + attributeGrid.PerLine - 1) / attributeGrid.PerLine;
        skillPartTable.Node.Position -= Vector3.UnitY * lines * attributeGrid.Cell.Y;
    }

    private void RefreshBottom()
    {
        foreach (var (place, skill) in _detail.skillDataList.Index())
        {
            var line = SkillIcon.Make(skillPartTable.Node, skill.Id, "UnitSkillLine@01");
            if (place == 0) line.SetSkillCD(_detail.skillCD);
        }
        skillPartTable.LayOut();
        describeScroll.ToStart();
        describeScroll.Bar!.Node.Shown = describeScroll.Bar.Share < 1;
    }
}

/// <summary>A name and its number. A zero is faint, so that the other numbers stand out.</summary>
public class AttributeItem : Component
{
    public const string NoShare = "0%";

    private const float FaintAlpha = 0.45f;

    [Bound] public Label nameLabel = null!, numLabel = null!;

    public static void Make(Node parent, string name, string num, string template = "AttributeItem@01")
    {
        var item = ResourcesManager.Load(template)!;
        item.Put(parent);
        item.Get<AttributeItem>()!.SetDisPlay(name, num);
    }

    public void SetDisPlay(string name, string num)
    {
        (nameLabel.Text, numLabel.Text) = (name, num);
        if (num is "0" or NoShare) nameLabel.Alpha = numLabel.Alpha = FaintAlpha;
    }
}
