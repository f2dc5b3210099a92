using Pad = Lantern.Game.Tests.BattlePlayThrough.Pad;

namespace Lantern.Game.Tests;

/// <summary>Hints in a fight stay for as long as the player does what they warn of.</summary>
public class LastingHintTests : BattlePlayThrough
{
    private const float Long = 60, Longer = 90;

    private static string Strip => Node.Named("notes")?.Get<StageNotes>() is { Node.Alpha: > 0.5f } strip ? strip.lessonLabel.Text : "";

    [Theory]
    [InlineData(4005, Pad.Attack, "先破防", "闪避")]
    [InlineData(4005, Pad.Defend, "也要进攻", "闪避")]
    [InlineData(4005, Pad.Attack + Pad.Attack + Pad.Defend, "先破防", "闪避")]
    [InlineData(4005, "", "每轮敲一个口令", "闪避")]
    [InlineData(8001, Pad.Defend, "行军", "行军")]
    public void TheStripStillSaysWhatWouldHelpAfterAMinute(int level, string command, string first, string second)
    {
        GrownRoleInTheWorld(level / 100, wonThrough: level);
        new Quartermaster(this).LineUp(withCare: true);
        EnterLevel(level);
        var said = new HashSet<string>();
        while (Fight.elapsedTime < Longer)
        {
            if (command == "") Play(1);
            else Drum(command);
            HealEverybody();
            if (Fight.elapsedTime > Long) said.Add(Strip);
        }
        Assert.Contains(said, line => line.Contains(first));
        Assert.Contains(said, line => line.Contains(second));
        Assert.Empty(Errors);
    }

    /// <summary>Automatic drums heed no hint. The player may still read that they bring no fever.</summary>
    [Fact]
    public void WhoeverHandsOverTheDrumsIsNoLongerToldHowToDrum()
    {
        GrownRoleInTheWorld(40, wonThrough: 4005);
        new Quartermaster(this).LineUp(withCare: true);
        EnterLevel(4005);
        Play(8);
        for (var tap = 0; tap < 20; tap++)
        {
            Stage.Press(Pad.Attack);
            Play(0.23f);
            HealEverybody();
        }
        DispatchMethod.dispatchEvent(UIAutoFightProc.mStartAutoFight);
        Play(1);
        Assert.True(BattleUIView.isAutoFight);
        while (Fight.elapsedTime < Longer)
        {
            Play(1);
            HealEverybody();
            Assert.DoesNotContain("每轮敲一个口令", Strip);
            Assert.DoesNotContain("（K）", Strip);
            if (Fight.elapsedTime > Long) Assert.True(Strip is "" or "自动敲不出热场：关掉它，自己敲", Strip);
        }
    }

    [Fact]
    public void WhoStrikesAtNobodyIsToldToMarchHoweverOftenItHappens()
    {
        GrownRoleInTheWorld(40, wonThrough: 5006);
        new Quartermaster(this).LineUp(withCare: false);
        EnterLevel(5007);
        for (var (bar, silent) = (1, 0); Verdict == null && bar < 80; bar++)
        {
            Drum(bar % 4 == 0 ? Pad.March : Pad.Attack);
            // What only helps waits while a great blow threatens.
            silent = Strip == "" && Prompter.IsQuiet && RoleProbe.Instance.mTeam1.Exists(own => own.IsOutOfReach) ? silent + 1 : 0;
            Assert.True(silent < 2, $"Nothing is said in bar {bar}.");         // the strip takes a moment to open
            foreach (var own in Fight.mys.ToList()) Heal(own);
            foreach (var foe in Fight.enemys.Where(foe => foe.foeControl!.IsInPlay).ToList())
                if (LifeOf(foe) is { } life && bar % 3 == 0) life.ChangeLife(-life.maxLife / 2);
        }
        Assert.True(Verdict);
        Assert.Empty(Errors);

        static FoeAttributeData? LifeOf(Role role) => role.foeControl?.foeData?.attribute_FoeData;
        static void Heal(Role role)
        {
            if (LifeOf(role) is { } life) life.foeAttribute.Hp = life.maxLife;
        }
    }

    [Fact]
    public void EveryFeverThatABlowEndsIsExplained()
    {
        GrownRoleInTheWorld(40, wonThrough: 4005);
        new Quartermaster(this).LineUp(withCare: true);
        EnterLevel(4005);
        for (var fever = 1; fever <= 8; fever++)
        {
            for (var bar = 0; !GameData.pianoController!.isFever || Prompter.IsAsking || Strip != ""; bar++)
            {
                Assert.InRange(bar, 0, 60);
                Drum(bar % 2 == 0 ? Pad.Attack : Pad.Break);
                HealEverybody();
            }
            DispatchMethod.dispatchEvent(StageEvents.GREAT_BLOW_FALLS, false);
            Until(() => Strip.Contains("热场没了"), 4, $"fever {fever} is explained");
            Until(() => !Strip.Contains("热场没了"), 10);
        }
    }

    private static void HealEverybody()
    {
        foreach (var life in Fight.mys.Concat(Fight.enemys).Select(unit => unit.foeControl?.foeData?.attribute_FoeData))
            if (life != null) life.foeAttribute.Hp = life.maxLife;
    }
}
