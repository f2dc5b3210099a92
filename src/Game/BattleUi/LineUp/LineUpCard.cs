namespace Lantern.Game.BattleUi;

/// <summary>A unit as an upright card, a round portrait or a figure on the boards; a tap opens its details.</summary>
public class LineUpCard : Component
{
    private const int KindsOfFoeText = 10000008, FirstCloseView = 6000, CloseViews = 1000;

    /// <summary>Of a round portrait, in place of frame and head.</summary>
    [Bound] public BattleHeadIcon? headIcon;

    [Bound] public Picture? frame, head, tag;

    /// <summary>Behind a foe on its large card, which is framed by its kind.</summary>
    [Bound] public Picture? ground;

    /// <summary>On the boards, an own unit stands as a puppet, a foe as a picture.</summary>
    [Bound] public StageFigure? figure;
    [Bound] public Node? standing;

    [Bound] public Label? nameLabel, levelLabel, hpLabel, tagLabel;

    /// <summary>Shown in place of the life of a unit that cannot be hit.</summary>
    [Bound] public Node? safe;

    /// <summary>The greatest width of the name: a longer one is squeezed. 0 means no limit.</summary>
    public float nameRoom;

    public BattleBaseDetail CardVo { get; private set; } = null!;

    public static LineUpCard Make(Node parent, BattleBaseDetail unit, bool round = false) =>
        Make(round ? "LineUpPortrait@01" : "LineUpCard@01", parent, unit);

    public static LineUpCard MakeStanding(Node parent, BattleBaseDetail unit) =>
        Make(unit is MonsterDetail ? "LineUpFoe@01" : "LineUpFigure@01", parent, unit);

    public static LineUpCard MakeLarge(Node parent, MonsterDetail foe) => Make("FoeCard@01", parent, foe);

    /// <summary>Only its picture, for where its name stands beside it.</summary>
    public static LineUpCard MakeOnStage(Node parent, MonsterDetail foe) => Make("FoeOnStage@01", parent, foe);

    /// <summary>Fills a grid with the foes of a level, the front one first.</summary>
    public static void RefreshMonster(Grid grid, LevelDBNode level, bool standing = false)
    {
        foreach (var foe in FightCardVo.FoesOf(level)) _ = standing ? MakeStanding(grid.Node, foe) : Make(grid.Node, foe);
        grid.LayOut();
    }

    public void Show(BattleBaseDetail unit)
    {
        CardVo = unit;
        headIcon?.Init($"{unit.iconID}", unit.quality);
        frame?.Name = BattleQueueItemframe.Of(unit.quality);
        head?.Pack = unit is MonsterDetail ? UIConfig.monsterAvatar_Common : UIConfig.hero_midicon;
        head?.Name = $"{unit.iconID}";
        if (unit is MonsterDetail foe && (ground != null || standing != null)) ShowFoe(foe);
        else figure?.Show(CommonTool.getRoleResID(unit.iconID));
        nameLabel?.Markup = false;
        nameLabel?.Text = unit.name;
        if (nameRoom > 0) nameLabel!.Node.Scale = new Vector3(Math.Min(nameRoom / Math.Max(nameLabel.TextWidth, 1), 1), 1, 1);
        levelLabel?.Text = $"{unit.lv}";
        SetHpLabelBeforeFight();
        ShowKind();
    }

    [Op]
    public void OnClick() => BattleDetail.Open(CardVo);

    private static LineUpCard Make(string template, Node parent, BattleBaseDetail unit)
    {
        var card = GoodsLook.Make<LineUpCard>(template, parent);
        card.Show(unit);
        return card;
    }

    private void SetHpLabelBeforeFight()
    {
        var showsLife = CardVo is { CanBeHit: true, maxLife: > 0 };
        hpLabel?.Text = showsLife ? CommonFunction.ChangeNumber((long)MathF.Ceiling(CardVo.maxLife)) : "";
        hpLabel?.Node.Parent!.Shown = showsLife;
        safe?.Shown = !CardVo.CanBeHit;
    }

    private void ShowKind()
    {
        var (kind, colour) = (CardVo as MonsterDetail)?.vocation switch
        {
            FoeDBNode.Vocation_Type.captain => (this.GetText(KindsOfFoeText, 1), "plum"),
            FoeDBNode.Vocation_Type.elite => (this.GetText(KindsOfFoeText, 2), "blue"),
            FoeDBNode.Vocation_Type.boss => (this.GetText(KindsOfFoeText, 3), "red"),
            FoeDBNode.Vocation_Type.summon => (this.GetText(KindsOfFoeText, 4), "grey"),
            _ when CardVo is PartnerDetail { IsPlayer: true } => (DisplayLanguage.Pick("主角", "You"), "jade"),
            _ => ("", "grey"),
        };
        tagLabel?.Text = kind;
        tag?.Name = "tag_" + colour;
        tag?.Node.Shown = kind != "";
    }

    private void ShowFoe(MonsterDetail foe)
    {
        // A caster's close-up is cut for the card's window; on the boards the whole figure is shown.
        var isCloseView = foe.foeDB.CardID >= FirstCloseView && ground == null;
        (head!.Pack, head.Name) = (UIConfig.MonsterImg, $"{foe.foeDB.CardID - (isCloseView ? CloseViews : 0)}");
        if (ground == null) return;
        ground.Name = BattleViewUtility.MONSTERBG;
        frame!.Name = foe.vocation switch
        {
            FoeDBNode.Vocation_Type.monsterSkill => BattleViewUtility.SKILLMONSTERFRAME,
            FoeDBNode.Vocation_Type.elite => BattleViewUtility.ELITEMONSTERFRAME,
            FoeDBNode.Vocation_Type.captain => BattleViewUtility.CAPTAINMONSTERFRAME,
            FoeDBNode.Vocation_Type.boss => "frame-boss",
            _ => BattleViewUtility.NORMALMONSTERFRAME,
        };
    }
}
