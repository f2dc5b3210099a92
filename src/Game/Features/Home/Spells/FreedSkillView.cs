namespace Lantern.Game.Features.Home;

/// <summary>The spells that the companion has learnt, to pick one for casting.</summary>
public class FreedSkillView : HomePiece
{
    private const int Passive = 2;
    private const float BoardHeight = 174;

    /// <summary>This list or the list of commands is open.</summary>
    [Lasts(One.Login)] public static bool isOpen;

    [Bound] public Grid SkillTable = null!;
    [Bound] public Label mana = null!;

    /// <summary>Shown while he knows no spell: leads to the tree that teaches them.</summary>
    [Bound] public Node untaught = null!;

    public void refresh()
    {
        foreach (var entry in SkillTable.Node.Children) entry.Destroy();
        foreach (var (id, castAt) in Companion.getActiveSkillList())
        {
            if (SkillSystem.getInstance.getSkillDBNodeBySkillId(id) is not { SkillType: not Passive } skill) continue;
            Content.Make("FreedSkillItem@01", SkillTable.Node)!.Get<FreedSkillItem>()!.refresh(skill, castAt, clickEmpty);
        }
        SkillTable.LayOut();
        untaught.Shown = SkillTable.Node.Children.Count == 0;
        if (!untaught.Shown) Node.Below<HangingBoard>()[0].Fit(SkillTable, BoardHeight);
        mana.Text = DisplayLanguage.Pick("法力 ", "Magic ") + $"{Companion["ROLE_MP"]}/{CompanionVo.Full}";
    }

    [Op]
    public void learn()
    {
        clickEmpty();
        GodTreeModule.showSkillTree();
    }

    [Op] public void clickEmpty() => Node.Shown = false;

    protected override void OnShown() => isOpen = true;

    protected override void OnHidden() => isOpen = false;
}

/// <summary>One spell of the list, with its cost and what is left of its cool-down.</summary>
public class FreedSkillItem : Component
{
    private const int TooLittleMana = 10003, SameWeather = 10026;

    [Bound] public Picture IconTexture = null!, GrayTexture = null!;
    [Bound] public Label SkillLabel = null!, cost = null!;

    private SkillDBNode _skill = null!;
    private Action? OnClose;
    private long _readyAt, _left = -1;

    public bool haveCool => _readyAt > GodTreeModule.getSeverTime();

    public void refresh(SkillDBNode skill, long start, Action onClose)
    {
        (_skill, _readyAt, OnClose, Node.Name) = (skill, start > 0 ? start + (long)skill.skillCD : 0, onClose, $"Spell_{skill.Id}");
        IconTexture.Name = GrayTexture.Name = $"{skill.IconId}";
        SkillLabel.Text = SkillIcon.NameOf(skill);
        OnFrame();
    }

    [Op]
    public void freedSkill()
    {
        if (haveCool)
        {
            DisplayLanguage.Tip("技能还在冷却中", "This spell is still resting.");
        }
        else if (CompanionVo.Instance["ROLE_MP"] < _skill.CostMP)
        {
            CommonTipsView.Create(TooLittleMana);
        }
        else if (GodTreeModule.IsTheWeather(_skill.Id))
        {
            CommonTipsView.Create(SameWeather);
        }
        else
        {
            UIManager.Instance.Open<FreedModel>(FreedModel.Template)!.refresh(_skill);
            OnClose?.Invoke();
        }
    }

    protected override void OnFrame()
    {
        var left = Math.Max(_readyAt - GodTreeModule.getSeverTime(), 0);
        if (left == _left) return;
        GrayTexture.Amount = (_left = left) / Math.Max(_skill.skillCD, 1);
        cost.Text = left > 0 ? $"{TimeSpan.FromSeconds(left):h\\:mm\\:ss}" : DisplayLanguage.Pick("法力 ", "Magic ") + _skill.CostMP;
    }
}
