namespace Lantern.Game.BattleUi;

/// <summary>The page about one unit: who it is, its sixteen numbers and its skills. Its data is a <see cref="BattleBaseDetail"/>.</summary>
public class BattleDetail : UIBaseView
{
    private const int AttributeNamesText = 10000004, LevelText = 10000101, RaceText = 10000102;
    private const float RoomForSoul = 180;

    [Bound] public Node roleTexture = null!;
    [Bound] public Label name = null!, lv = null!, race = null!, about = null!;
    [Bound] public Grid attributeGrid = null!, skillPartTable = null!;
    [Bound] public Scroller describeScroll = null!;

    /// <summary>Stands beside the page of a player who carries a weapon; the page then makes room.</summary>
    [Bound] public BattleSoulPartTip soulTip = null!;
    [Bound] public Node panelBg = null!;

    private BattleBaseDetail _detail => (BattleBaseDetail)_data!;

    /// <summary>None for a foe.</summary>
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
            unit.CanBeHit ? CommonFunction.ChangeNumber((long)MathF.Ceiling(unit.maxLife)) : "—", $"{unit.shields ?? row.Shields:0}", $"{row.AtMin}~{row.AtMax}", $"{row.Df:0}",
            .. shares.Select(share => $"{share * 100:0.##}%"),
        ];
    }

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
        LineUpCard.Make(roleTexture, _detail).Node.Get<Box>()!.Enabled = false;
        (name.Markup, name.Text, about.Text) = (false, _detail.name, _detail.About);
        lv.Text = $"{this.GetText(LevelText)}: {_detail.lv}";
        if (_detailP is { race: > 0 and var id } && ConfigManager.Instance.GetCharacterRaceDBNode(id) is { } people)
            race.Text = $"{this.GetText(RaceText)}: {this.GetText(people.name)}";
        foreach (var (index, value) in GetAttributeInfo(_detail).Index())
            AttributeItem.Make(attributeGrid.Node, this.GetText(AttributeNamesText, index), value);
        attributeGrid.LayOut();
    }

    private void RefreshBottom()
    {
        foreach (var (place, skill) in _detail.skillDataList.Index())
        {
            var line = SkillIcon.Make(skillPartTable.Node, skill.Id, "SkillLine@01");
            if (place == 0) line.SetSkillCD(_detail.skillCD);
        }
        skillPartTable.LayOut();
        describeScroll.ToStart();
        describeScroll.Bar!.Node.Shown = describeScroll.Bar.Share < 1;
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
