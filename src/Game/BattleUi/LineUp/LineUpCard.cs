namespace Lantern.Game.BattleUi;

/// <summary>A unit as an upright card or a round portrait; a tap opens its details.</summary>
public class LineUpCard : Component
{
    private const int KindsOfFoeText = 10000008;

    [Bound] public Picture frame = null!, head = null!;
    [Bound] public Picture? rim, tag;

    /// <summary>Behind a foe on its large card, which is framed by its kind.</summary>
    [Bound] public Picture? ground;

    [Bound] public Label? nameLabel, levelLabel, hpLabel, tagLabel;

    public FightCardVo CardVo { get; private set; } = null!;

    public static LineUpCard Make(Node parent, FightCardVo unit, bool round = false) =>
        Make(round ? "LineUpPortrait@01" : "LineUpCard@01", parent, unit);

    public static LineUpCard MakeLarge(Node parent, FightCardVo foe) => Make("FoeCard@01", parent, foe);

    /// <summary>Fills a grid with the foes of a level, the front one first.</summary>
    public static void RefreshMonster(Grid grid, LevelDBNode level)
    {
        foreach (var foe in FightCardVo.FoesOf(level)) Make(grid.Node, foe);
        grid.LayOut();
    }

    public void Show(FightCardVo unit)
    {
        CardVo = unit;
        frame.Name = rim == null ? BattleQueueItemframe.Of(unit.quality) : $"avatar_{unit.quality}";
        rim?.Name = $"avatar_{unit.quality}_rim";
        head.Pack = unit.IsMonster ? UIConfig.monsterAvatar_Common : rim == null ? UIConfig.hero_midicon : UIConfig.hero_smallicon;
        head.Name = $"{unit.iconID}";
        if (ground != null) ShowFoe(unit);
        nameLabel?.Markup = false;
        nameLabel?.Text = unit.name;
        levelLabel?.Text = $"{unit.lv}";
        hpLabel?.Text = unit.CanBeHit ? $"{MathF.Ceiling(unit.maxLife):0}" : "";
        hpLabel?.Node.Parent!.Shown = unit.CanBeHit;

        var (kind, colour) = unit.vocation switch
        {
            FoeDBNode.Vocation_Type.captain => (this.GetText(KindsOfFoeText, 1), "plum"),
            FoeDBNode.Vocation_Type.elite => (this.GetText(KindsOfFoeText, 2), "blue"),
            FoeDBNode.Vocation_Type.boss => (this.GetText(KindsOfFoeText, 3), "red"),
            FoeDBNode.Vocation_Type.summon => (this.GetText(KindsOfFoeText, 4), "grey"),
            _ when unit.CardType == CardType.Player => (DisplayLanguage.Pick("主角", "You"), "jade"),
            _ => ("", "grey"),
        };
        tagLabel?.Text = kind;
        tag?.Name = "tag_" + colour;
        tag?.Node.Shown = kind != "";
    }

    [Op]
    public void OnClick() => BattleDetail.Open(CardVo);

    private static LineUpCard Make(string template, Node parent, FightCardVo unit)
    {
        var card = GoodsLook.Make<LineUpCard>(template, parent);
        card.Show(unit);
        return card;
    }

    private void ShowFoe(FightCardVo foe)
    {
        ground!.Name = BattleViewUtility.MONSTERBG;
        (head.Pack, head.Name) = (UIConfig.MonsterImg, $"{foe.CardID}");
        frame.Name = foe.vocation switch
        {
            FoeDBNode.Vocation_Type.monsterSkill => BattleViewUtility.SKILLMONSTERFRAME,
            FoeDBNode.Vocation_Type.elite => BattleViewUtility.ELITEMONSTERFRAME,
            FoeDBNode.Vocation_Type.captain => BattleViewUtility.CAPTAINMONSTERFRAME,
            FoeDBNode.Vocation_Type.boss => "frame-boss",
            _ => BattleViewUtility.NORMALMONSTERFRAME,
        };
    }
}
