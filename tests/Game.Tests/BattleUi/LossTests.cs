namespace Lantern.Game.Tests;

/// <summary>Stage and page both say how a level was lost.</summary>
public class LossTests : BattlePlayThrough
{
    private const int SoulShard = 500003, SoulPrice = 30;
    private const string Fell = "鼓手一倒，大幕就落了", Late = "时间到了";

    private static FoeAttributeData DrummersLife => LifeOf(Fight.mys.First(own => own.IsPlayerUnit));

    private float FoesBar => Stage.Root.Below<ChiefFoeBar>()[0].life.Amount;

    [Theory, InlineData(false, Fell), InlineData(true, Late)]
    public void WhoLosesIsToldWhy(bool byTime, string reason)
    {
        NewRoleInTheWorld();
        EnterLevel(1001);
        Play(11);
        DrummersLife.ChangeLife(-0.8f * DrummersLife.maxLife);
        Assert.True(RoleProbe.Instance.ccLeader!.mBlood!.Shown);
        Play(1);
        Assert.Equal("鼓手快撑不住了！鼓手一倒就输，快防御！", Strip);           // the player has no Dodge yet
        Shoot("danger", after: 0.5f);

        if (byTime) foreach (var unit in Fight.mys.Concat(Fight.enemys)) LifeOf(unit).foeAttribute.Hp = LifeOf(unit).maxLife *= 1000;
        foreach (var foe in Fight.enemys) LifeOf(foe).foeAttribute.Hp = 0.155f * LifeOf(foe).maxLife;
        if (!byTime) DrummersLife.ChangeLife(-DrummersLife.maxLife);
        Until(() => Verdict == false, seconds: 200);
        Play(1);
        Assert.Equal(reason, Strip);
        UntilReported();
        Play(1);
        Shoot("page" + byTime);
        var page = Stage.Root.Below<BattleDefeatPage>()[0];
        Assert.Equal((reason, "差一点！所有对手加起来，只剩15%的生命。"), (page.reason.Text, page.near.Text));
        Assert.Contains("好多拍子空着", page.tips.Text);

        // The next try begins without the message.
        Tap("btnAgain");
        TapWhenShown("btnStart");
        UntilTheFightBegins();
        Play(1);
        Assert.NotEqual(reason, Strip);
        Assert.InRange(FoesBar, 0.8f, 1);
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhenTimeIsUpTheBarShowsWhatIsLeftOfTheFoes()
    {
        GrownRoleInTheWorld(39, wonThrough: 5001);
        EnterLevel(5001);
        Play(5);
        var first = Fight.enemys[0];
        LifeOf(first).ChangeLife(-LifeOf(first).maxLife);
        while (Verdict == null)
        {
            foreach (var unit in Fight.mys.Concat(Fight.enemys)) if (unit != first) LifeOf(unit).foeAttribute.Hp = LifeOf(unit).maxLife;
            Play(0.5f);
        }
        Assert.False(Verdict);
        Shoot("late", after: 0.5f);
        Assert.InRange(FoesBar, 0.5f, 1);
    }

    /// <summary>On one key the taps lie beside the beat; on two drums they lie on it, but make no command.</summary>
    [Theory, InlineData(true, "没敲在拍子上", "红菱形"), InlineData(false, "没连成口令", "圆点")]
    public void WhoDrumsInVainIsNotCalledSilent(bool oneButton, string told, string hint)
    {
        NewRoleInTheWorld();
        PianoInputVo.ChooseLayout(oneButton);
        GuideIds.setGuideIDs((int)GuideOccasion.TwoDrums, -1);
        EnterLevel(1001);
        for (var bar = 0; bar < 8; bar++)
        {
            if (!oneButton) Drum("FFFF");
            else Until(() => TryPress(Pad.Attack, late: PianoInputController.intervalTime / 2));
            Play(1.5f);
        }
        Assert.Contains(StageNote.Shown, note => note.text.Contains(hint));
        DrummersLife.ChangeLife(-DrummersLife.maxLife);
        UntilReported();
        Play(1);
        Shoot("beside");
        Assert.Contains(told, Stage.Root.Below<BattleDefeatPage>()[0].tips.Text);
        Assert.Empty(Errors);
    }

    /// <summary>Every command is on the beat, but one that begins two beats too late begins a new combo.</summary>
    [Theory, InlineData(1, false), InlineData(2, true)]
    public void WhoKeepsComingInTooLateReadsWhatKeepsACombo(int beats, bool isTold)
    {
        NewRoleInTheWorld();
        PianoInputVo.ChooseLayout(oneButton: false);
        EnterLevel(1001);
        foreach (var foe in Fight.enemys) LifeOf(foe).foeAttribute.Hp = LifeOf(foe).maxLife *= 1000;
        for (var command = 0; command < 6; command++)
        {
            Until(() => Beat.IsPlayers(0));
            Play(beats * PianoInputController.intervalTime);
            Drum("JJFJ");
        }
        Assert.Equal(isTold, IsTold());
        Drum("JJFJ");
        Play(1);
        Assert.False(IsTold());

        static bool IsTold() => StageNote.Shown.Exists(note => note.text.Contains("连击才不断"));
    }

    [Fact]
    public void WhoDrumsWellBeforeThereIsAnythingToTrainIsRemindedOfTheLesson()
    {
        GrownRoleInTheWorld(3, wonThrough: 1001);
        PianoInputVo.ChooseLayout(oneButton: false);
        GuideIds.setGuideIDs((int)GuideOccasion.TwoDrums, -1);
        EnterLevel(1002);
        foreach (var foe in Fight.enemys) LifeOf(foe).foeAttribute.Hp = LifeOf(foe).maxLife *= 1000;
        foreach (var command in new[] { "FJFJ", "JJFJ", "FJFJ", "FJJJ", "FJFJ", "FJFJ" }) Drum(command);
        Fight.endTimer = Fight.fightTime + 1;
        UntilReported();
        Play(2);
        Shoot("lesson");
        Assert.StartsWith("铃仔总会回来", Stage.Root.Below<BattleDefeatPage>()[0].tips.Text);
        Assert.Equal((false, false, true), (Visible("btnSoldiers"), Visible("btnEquipment"), Visible("btnLesson")));
        Assert.Empty(Errors);
    }

    [Theory, InlineData(Pad.Attack, true), InlineData(Pad.Break, false)]
    public void WhoNeverAnswersARiddleIsRemindedOfIt(string command, bool isReminded)
    {
        GrownRoleInTheWorld(45, wonThrough: 5007);
        EnterLevel(5008);
        for (var bar = 0; bar < 14; bar++)
        {
            foreach (var unit in Fight.mys.Concat(Fight.enemys)) LifeOf(unit).foeAttribute.Hp = LifeOf(unit).maxLife;
            Drum(command);
        }
        DrummersLife.ChangeLife(-DrummersLife.maxLife);
        UntilReported();
        Play(1);
        Assert.Equal(isReminded, Stage.Root.Below<BattleDefeatPage>()[0].tips.Text.Contains("灯笼一问"));
    }

    /// <summary>The chief wants a Break for six seconds, but somebody else has the turn for the first three.</summary>
    [Fact]
    public void ARequestThatIsSoonOverIsNotWhyAFightWasLost()
    {
        GrownRoleInTheWorld(60, wonThrough: 8004);
        EnterLevel(8005);
        var chief = LifeOf(Fight.Target!);
        chief.foeAttribute.Hp = chief.maxLife * 0.6f;
        for (var frame = 0; frame < 3 * 60; frame++)
        {
            Prompter.Ask(this);
            Frame();
        }
        for (var bar = 0; bar < 8; bar++)
        {
            foreach (var own in Fight.mys) LifeOf(own).foeAttribute.Hp = LifeOf(own).maxLife;
            chief.foeAttribute.Hp = chief.maxLife * 0.6f;
            Drum(bar % 2 == 0 ? Pad.Break : Pad.Attack);
        }
        DrummersLife.ChangeLife(-DrummersLife.maxLife);
        UntilReported();
        Play(1);
        Assert.DoesNotContain("叹气", Stage.Root.Below<BattleDefeatPage>()[0].tips.Text);
    }

    /// <summary>Time runs out in the middle of a fight, which a weak army might have won with better soldiers.</summary>
    [Theory, InlineData(9, "走得不够远"), InlineData(0, "练练士兵")]
    public void WhoeverLongStruckAtNobodyIsToldToMarchFirst(int blowsAtNobody, string told)
    {
        GrownRoleInTheWorld(39, wonThrough: 2008);
        EnterLevel(3001);
        foreach (var foe in Fight.enemys) LifeOf(foe).foeAttribute.Hp = LifeOf(foe).maxLife *= 1000;
        for (var blow = 0; blow < blowsAtNobody; blow++) Drum(Pad.Attack);
        while (!Fight.enemys.Exists(foe => foe.foeControl!.IsInPlay)) Drum(Pad.March);
        for (var blow = 0; blow < 4; blow++) Drum(Pad.Attack);
        Fight.endTimer = Fight.fightTime + 1;
        UntilReported();
        Play(1);
        Assert.Contains(told, Stage.Root.Below<BattleDefeatPage>()[0].tips.Text);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("btnSoldiers", "MercenaryView"), InlineData("btnEquipment", "CharacterPanel")]
    [InlineData("btnSoulWeapon", "WeaponSoulShow")]
    public void WhoDrumsWellBesideWeakSoldiersIsLedToWhatMakesThemStronger(string button, string page)
    {
        GrownRoleInTheWorld(39, wonThrough: 5001);
        new Quartermaster(this).LineUp(withCare: false);
        OnServer(player => player.Bag.Add(SoulShard, SoulPrice));
        EnterLevel(5002);
        for (var bar = 0; bar < 10; bar++)
        {
            foreach (var own in Fight.mys) LifeOf(own).foeAttribute.Hp = LifeOf(own).maxLife;
            Drummer.Steady.PlayBar(this, new Random(1));
        }
        DrummersLife.ChangeLife(-DrummersLife.maxLife);
        UntilReported();
        Play(2);
        Shoot("strength");
        Assert.Contains("练练士兵", Stage.Root.Below<BattleDefeatPage>()[0].tips.Text);
        Assert.False(Visible("btnLesson"));
        Assert.True(Find(button).Find("ready")!.Shown);
        Tap(button);
        Until(() => MainModule.instance!.tips.Alive());
        MainModule.instance!.tips!.Send("OnClick");
        Until(() => Stage.Root.Below<UIBaseView>().Exists(Opened));
        Play(2);
        Shoot(page);
        var isInFront = Stage.Root.Below<UIBaseView>().Find(Opened)!.StackRank > UIBaseType.MainView;
        Assert.True(isInFront || !Visible("LeftUI"), "The city's buttons lie over the page.");
        if (button == "btnSoldiers") Assert.True(Visible("m_MercenaryUpgrade"), "Nothing can be trained on this tab.");
        Assert.Empty(Errors);

        bool Opened(UIBaseView screen) => screen.GetType().Name == page;
    }

    [Fact]
    public void WhenTheLastFoeFallsRightAfterTheDrummerThePageSaysSo()
    {
        NewRoleInTheWorld();
        EnterLevel(1001);
        Play(5);
        DrummersLife.ChangeLife(-DrummersLife.maxLife);
        foreach (var foe in Fight.enemys) LifeOf(foe).ChangeLife(-LifeOf(foe).maxLife);
        UntilReported();
        Play(1);
        Assert.Contains("对手也倒了", Stage.Root.Below<BattleDefeatPage>()[0].near.Text);
    }

    private static FoeAttributeData LifeOf(Role role) => role.foeControl!.foeData!.attribute_FoeData;

    private static string Strip => Node.Named("notes")?.Get<StageNotes>()?.lessonLabel.Text ?? "";
}
