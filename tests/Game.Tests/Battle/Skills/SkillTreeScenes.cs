namespace Lantern.Game.Tests;

public class SkillTreeScene : TestScene
{
    protected static SkillTreeModel Screen => (SkillTreeModel)UIManager.Instance.GetPanel(SkillTreeModel.Template)!;

    protected static void Answer(int evil) => DispatchMethod.dispatchEvent(SkillsEvents.SkillTree_SC_OpenUI_Ret, new List<object>
    {
        1.0,
        "{unlockSkill={[1]=3007,[2]=3006},canLearnSkill={[1]=3004,[2]=3005,[3]=1005},"
        + $"activeSkill={{{{skillID=6000101,startTime={GodTreeModule.getSeverTime() - 10}}}}},"
        + $"heroInfo={{Evil={evil},EvilMax=20,EvilMin=-20,MP=60,MPMax=100,ComparingAbility=9,LanguageAbility=2}}}}\0",
    });

    [Fact]
    public void ANaughtyCompanionShutsTheKindTree()
    {
        Answer(evil: -5);
        Assert.Equal(55, Screen.ValuePanel.EvilSprite.Width);
        Screen.changeTree(GodTreeType.Good);
        Tap("Good1");
        Assert.False(Visible("SkillDialog"));
        Screen.changeTree(GodTreeType.Evil);
        Play(0.4f);
        Tap("Evil1");
        Assert.Equal("打嗝", TextOf("SkillName"));
    }

    protected override void Open()
    {
        SystemTime.time = 1_800_000_000;
        Show(SkillTreeModel.Template);
        Answer(evil: 8);
    }
}

public class SkillTreePageScene : SkillTreeScene
{
    [Fact]
    public void TheDialogShowsCoolDownAndChangedPrices()
    {
        Tap("Start1");
        Assert.Equal(2 / 3f, Screen.SkillDialog.IconGray.Amount, 0.04f);
        Assert.False(Visible("LevelUpAnim"));

        DispatchMethod.dispatchEvent(SkillsEvents.Buff_UnLock_Skill, (1, 0.5f));
        Tap("Start4");
        Assert.Equal(["0/3", "9/7", "2/4"], Find("cells").Below<Label>().Select(label => Label.Plain(label.Text)));
    }

    [Fact]
    public void TheAnswerAboutOneSpellLeavesTheCardOfTheNextOpen()
    {
        Tap("Start4");
        Tap("UnlockButton");
        Tap("Start1");
        Answer(evil: 8);
        Assert.Equal((int)GodTreeSkillType.Start1, Screen.SkillDialog.currSkillID);
        Assert.True(Visible("SkillDialog"));
    }

    protected override void Open()
    {
        base.Open();
        Screen.changeTree(GodTreeType.Start);
        Stage.Frame();
    }
}

public class SkillItemsScene : TestScene
{
    private readonly List<SkillItem> _items = [];

    [Fact]
    public void OneItemAtMostShowsItsMark()
    {
        Tap(_items[0].Node);
        Tap(_items[1].Node);
        Assert.Equal([false, true, false, false], _items.Select(item => item.m_IconSelect!.Node.Shown));
        Tap(_items[2].Node);
        Assert.False(Visible("m_IconSelect"));
        _items[3].SetSelectState(false);
        Assert.True(Visible("m_IconSelect") && Visible("m_IconTriangle"));
    }

    [Fact]
    public void TabsShowThePlayersOrThePartnersSkills()
    {
        TestTemplates.Add("SkillTabs@01", """
            <node at="0 200">
              <SkillView/>
              <use template="Tab@01" bind="playerSkill" group="1" change="OnPlayerTab"/>
              <use template="Tab@01" bind="partnerSkill" at="110 0" group="1" change="OnPartnerTab"/>
              <node bind="playerDes"/>
              <node bind="partnerDes"/>
            </node>
            """);
        Show("SkillTabs@01");
        Assert.True(Visible("playerDes") && !Visible("partnerDes"));
        Tap("partnerSkill");
        Assert.True(!Visible("playerDes") && Visible("partnerDes"));
    }

    protected override void Open()
    {
        foreach (var (place, skill) in new[] { 6000101, 6000102, 7, 6000107 }.Index())
        {
            var item = ResourcesManager.Load(place == 3 ? SpecialSkillItem.ITEM_SPECIALSKILL : SkillItem.ITEM_PATH)!.Get<SkillItem>()!;
            item.Node.Put(UIManager.Instance.UIRoot);
            (item.Node.Position, item.quality) = (new Vector3(120 * place - 180, 0, 0), place + 2);
            item.SetData(skill);
            _items.Add(item);
        }
        _items[3].OnClick();
        Stage.Frame();
    }
}

/// <summary>From the city to a learnt spell, with the local server.</summary>
public class SkillTreeLearningTests : BattlePlayThrough
{
    private const int DrumScore = 400011;

    [Fact]
    public void ASpellIsLearntOnceInOrderAndForItsPrice()
    {
        NewRoleInTheWorld();
        OpenLevel(2001);
        Reboot();
        ReturnToTheWorld();
        UntilInTheCity();
        TapWhenShown("openNavigation");
        TapWhenShown("btnTree");
        TapWhenShown("StartButton/ribbon");
        Play(0.5f);
        Learn("Start1");
        UntilToast("鼓谱不够");
        Assert.True(Visible("UnlockButton"));

        OnServer(player => player.Bag.Add(DrumScore, 5));
        Learn("Start2");
        UntilToast("先学会");
        Learn("Start1");
        Assert.True(Visible("Start1/LevelUpAnim") && Visible("Start1/LightSprite") && !Visible("Start2/OpenSprite"));
        Assert.True(Visible("btnWords") && !Visible("UnlockButton"));
        Learn("Start2");
        UntilToast("还没学到");
        DispatchMethod.dispatchEvent(SkillsEvents.User_Unlock_Skill, (int)GodTreeSkillType.Start1);
        Settle();
        Assert.Equal(3, BagVo.Instance.GetGoodsNum(DrumScore));

        Tap("Start1");
        Tap("btnWords");
        Play(0.3f);
        Assert.StartsWith("Sun, sun", TextOf("TipsTeacher@0(Clone)"));
        Tap("goOn");
        for (var page = 0; page < 2; page++)
        {
            Play(0.5f);
            Tap("SkillTreeView@01(Clone)/FullScreen@01/close");
        }
        Frame();
        Assert.Null(UIManager.Instance.GetPanel(SkillTreeModel.Template));
        Assert.False(ShieldRay.isShield);
        Assert.Empty(Errors);
    }

    private void Learn(string spell)
    {
        Tap(spell);
        Tap("UnlockButton");
        Settle();
        Play(0.2f);
    }
}
