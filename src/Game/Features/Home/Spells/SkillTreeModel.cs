namespace Lantern.Game.Features.Home;

/// <summary>The screen of the companion's spells: an overview and three trees. The server says what is learnt.</summary>
public partial class SkillTreeModel : UIBaseView
{
    public const string Template = "SkillTreeView@01";

    private const float HalfSwitchSeconds = 0.15f;

    [Bound] public Node WholeTree = null!, GoodButton = null!, GoodSprite = null!, EvilButton = null!, EvilSprite = null!;
    [Bound] public SkillTree StartTree = null!, GoodTree = null!, EvilTree = null!;
    [Bound] public TopPanel TopPanel = null!;
    [Bound] public ValuePanel ValuePanel = null!;
    [Bound] public SkillDialog SkillDialog = null!;

    /// <summary>The cloth that closes and opens again between two pages.</summary>
    [Bound] public Picture curtain = null!;

    /// <summary>By skill id: when its cool-down began, in the server's seconds.</summary>
    public readonly Dictionary<int, long> startDict = [];
    public readonly List<int> unlockSkill = [], canLearnSkill = [];

    /// <summary>The page shown, and the one that follows the curtain.</summary>
    public GodTreeType TreeType, WillType;
    public float role_evil, role_mp;

    /// <summary>What changes the price of learning: mode 1 multiplies by the value, mode 2 adds it.</summary>
    public (int Mode, float Value) BuffPair;

    private (float Evil, float Mana)? _heroValues;

    // The spell that the server has been asked to teach. Its card is hidden until the answer comes.
    private int _asked;

    private SkillTree[] Trees => [StartTree, GoodTree, EvilTree];

    [Op] public void ClickStart() => changeTree(GodTreeType.Start, isBeg: false);
    [Op] public void ClickGood() => changeTree(GodTreeType.Good, isBeg: false);
    [Op] public void ClickEvil() => changeTree(GodTreeType.Evil, isBeg: false);

    [Op]
    public void ClickBack()
    {
        if (TreeType == GodTreeType.Whole) Node.Destroy();
        else changeTree(GodTreeType.Whole, isBeg: false);
    }

    public void changeTree(GodTreeType type, bool isBeg = true)
    {
        WillType = type;
        if (isBeg) ShowPage(type);
        else if (!curtain.Node.Shown) Run(SwitchPage());
    }

    public void OpenSkill(int id)
    {
        _asked = 0;
        SkillDialog.Node.Shown = EntityManager.getInstance().getSkillTreeNodeByItemId(id) is { Lock: 1 };
        if (!SkillDialog.Node.Shown)
        {
            DisplayLanguage.Tip("技能还在开发中，敬请期待！", "This spell is not written yet.");
            return;
        }
        SkillDialog.bindStartDict(startDict);
        SkillDialog.refresh(id, BuffPair);
        SkillDialog.setIsLearn(unlockSkill.Contains(id));
    }

    // If the player has opened another spell's card meanwhile, that one stays, with the goods that are left.
    private void ShowAsked()
    {
        if (_asked != 0) OpenSkill(_asked);
        else if (SkillDialog.Node.Shown) OpenSkill(SkillDialog.currSkillID);
    }

    protected override void OnShown()
    {
        ShieldRay.CoverMap(true);
        foreach (var (name, handler) in Handlers()) DispatchMethod.registerEvent(name, handler);
    }

    protected override void OnHidden()
    {
        ShieldRay.CoverMap(false);
        foreach (var (name, handler) in Handlers()) DispatchMethod.removeEvent(name, handler);
    }

    protected override void OnInit()
    {
        ShowTreeValues();
        RoleManager.Request(SkillsEvents.SkillTree_CS_OpenUI);
    }

    // While the companion is on the map, his unit's values are newer than the tree's.
    protected override void OnFrame()
    {
        if (RoleManager.Instance.getHeroEntity() is not { } hero) return;
        var values = (hero.GetFloat("ROLE_EVIL"), hero.GetFloat("ROLE_MP"));
        if (values == _heroValues) return;
        _heroValues = values;
        ShowAlignment(values.Item1, hero.GetFloat("ROLE_EVIL_MAX"), hero.GetFloat("ROLE_EVIL_MIN"));
        TopPanel.setProgress(role_mp = values.Item2, hero.GetFloat("ROLE_MP_MAX"));
    }

    private void ShowTreeValues()
    {
        ShowAlignment(GodTreeModule.GetProp("Evil"), GodTreeModule.GetProp("EvilMax"), GodTreeModule.GetProp("EvilMin"));
        TopPanel.setProgress(role_mp = GodTreeModule.GetProp("MP"), GodTreeModule.GetProp("MPMax"));
    }

    private void ShowAlignment(float evil, float max, float min)
    {
        var isGood = evil >= 0;
        GoodButton.Shown = EvilSprite.Shown = isGood;
        GoodSprite.Shown = EvilButton.Shown = !isGood;
        StartTree.setLight(true);
        GoodTree.setLight(isGood);
        EvilTree.setLight(!isGood);
        ValuePanel.setProgress(role_evil = evil, max, min);
    }

    private void ShowPage(GodTreeType type)
    {
        if (type == TreeType) return;
        (TreeType, _asked) = (type, 0);
        WholeTree.Shown = ValuePanel.Node.Shown = type == GodTreeType.Whole;
        SkillDialog.Node.Shown = false;
        foreach (var (place, tree) in Trees.Index())
        {
            tree.Node.Shown = type == GodTreeType.Start + place;
            tree.reset();
        }
    }

    private IEnumerator<Rest> SwitchPage()
    {
        (curtain.Node.Shown, curtain.Alpha) = (true, 0);
        curtain.Node.FadeTo(1, HalfSwitchSeconds);
        yield return Rest.Seconds(HalfSwitchSeconds);
        ShowPage(WillType);
        curtain.Node.FadeTo(0, HalfSwitchSeconds);
        yield return Rest.Seconds(HalfSwitchSeconds);
        curtain.Node.Shown = false;
    }
}
