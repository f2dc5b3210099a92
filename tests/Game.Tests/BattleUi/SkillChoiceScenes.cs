namespace Lantern.Game.Tests;

public class UltimateChoiceScene : ArmyScene
{
    private static readonly int[] Skills = [100101, 100201, 100301];

    [Fact]
    public void ThePresentUltimateIsMarkedAndAnotherIsSentOnUse()
    {
        Assert.Contains(NameOf(Skills[2]), TextOf("m_LabelDesTitle"));
        Tap("SpecialSkillItem_1");
        Assert.Contains(NameOf(Skills[1]), TextOf("m_LabelDesTitle"));
        Tap("btnUse");
        Play(0.5f);
        Assert.Equal(Skills[1], Assert.Single(Sent("CS_SetBigSkill")).Values[^1]);
        Assert.Null(UIManager.Instance.GetPanel(SpecialSkillView.PATH));
    }

    protected override void OpenScreen()
    {
        World.Update(TestWorld.PlayerId, ("ROLE_SKILL", string.Join(',', Skills)), ("PLAYER_BIG_SKILL", Skills[2]));
        Show(SpecialSkillView.PATH);
    }

    private static string NameOf(int skill) => SkillIcon.NameOf(SkillSystem.getInstance.getSkillDBNodeBySkillId(skill)!);
}

/// <summary>The ultimate of the player's own people, beside the three that are won from bosses.</summary>
public class WonUltimatesScene : ArmyScene
{
    private const int Own = 100108;

    [Fact]
    public void EachCardShowsWhatItsUltimateDoes()
    {
        var scenes = Find("m_UIGrid").Below<SpecialSkillItem>().Select(card => card.m_Scene.Children.Single().Name).ToList();
        Assert.Equal(4, scenes.Distinct().Count());
        Assert.All(scenes, scene => Assert.StartsWith("Scene_Skill_ultimate", scene));
    }

    protected override void OpenScreen()
    {
        World.Update(TestWorld.PlayerId, ("ROLE_SKILL", ""), ("PLAYER_BIG_SKILL", Own), ("PLAYER_ULTIMATES", "110108,110208,110308"));
        Show(SpecialSkillView.PATH);
    }
}

public class PassiveOfferScene : ArmyScene
{
    private const int Offered = 301101;

    private readonly List<object?> _answers = [];

    [Fact]
    public void OnlyTheLastOfferIsAnsweredAndTheMapIsFreeAfterIt()
    {
        DispatchMethod.registerEvent(BattleUiEvents.User_Emply_Skill, _answers.Add);
        Play(0.1f);
        Assert.True(ShieldRay.isShield);
        Tap("btnAccept");
        Play(0.1f);
        Assert.Equal([(Offered, true), true], _answers);
        Assert.Equal((null, false), (ChoosePassiveSkill.CurrDialog, ShieldRay.isShield));
    }

    protected override void OpenScreen()
    {
        ChoosePassiveSkill.Create(Offered + 100, _ => _answers.Add("the first offer"));
        ChoosePassiveSkill.Create(Offered, accepted => _answers.Add(accepted));
    }
}
