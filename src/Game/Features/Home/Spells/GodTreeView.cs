namespace Lantern.Game.Features.Home;

/// <summary>The older view of the tree of spells: the three trees side by side, and each by itself with what its spells take.</summary>
public class GodTreeView : UIBaseView
{
    public const string Template = "GodTreeView@01";

    [Bound] public Picture SpriteBG = null!;
    [Bound] public Node WholeTree = null!, StartTree = null!, GoodTree = null!, EvilTree = null!;
    [Bound] public Grid ConsumeGrid = null!;
    [Bound] public List<Label> spells = [];

    public GodTreeType TreeType;
    public Dictionary<GodTreeType, Node> TreeDict = [];

    [Op] public void ClickStart() => Open(GodTreeType.Start, GodTreeSkillType.Start1);
    [Op] public void ClickGood() => Open(GodTreeType.Good, GodTreeSkillType.Good1);
    [Op] public void ClickEvil() => Open(GodTreeType.Evil, GodTreeSkillType.Evil1);

    [Op]
    public void ClickBack()
    {
        if (TreeType == GodTreeType.Whole) Node.Destroy();
        else ShowTree(GodTreeType.Whole);
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.SoulSystem;

    protected override void OnInit() => InitUI();

    private void InitUI() =>
        TreeDict = new() { [GodTreeType.Start] = StartTree, [GodTreeType.Good] = GoodTree, [GodTreeType.Evil] = EvilTree };

    private void ShowTree(GodTreeType type)
    {
        TreeType = type;
        foreach (var (branch, tree) in TreeDict) tree.Shown = branch == type;
        (WholeTree.Shown, ConsumeGrid.Node.Shown) = (type == GodTreeType.Whole, type != GodTreeType.Whole);
        SpriteBG.Color = type == GodTreeType.Whole ? Color.White : new Color(0.75f, 0.75f, 0.85f);
    }

    private void Open(GodTreeType type, GodTreeSkillType first)
    {
        ShowTree(type);
        var branch = Enum.GetValues<GodTreeSkillType>().Where(spell => (int)spell / 1000 == (int)first / 1000);
        foreach (var (label, spell) in spells.Zip(branch))
        {
            var node = EntityManager.getInstance().getSkillTreeNodeByItemId((int)spell);
            var skill = SkillSystem.getInstance.getSkillDBNodeBySkillId(node?.skillID ?? 0);
            label.Text = skill == null ? "" : $"{SkillIcon.NameOf(skill)}  {skill.CostMP}";
        }
    }
}
