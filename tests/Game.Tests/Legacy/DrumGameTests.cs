using Lantern.Game.Legacy.Drum;

namespace Lantern.Game.Tests;

public class DrumGameTests : GameTest
{
    private const string Effect = "sound_colour1";

    [Fact]
    public void AFreshSaveOpensTheFirstLevelAndNeverOverdraws()
    {
        Assert.Equal((1, 0, -1), (ZGameClass.GetLevelUnlock(0), ZGameClass.GetLevelUnlock(1), ZGameClass.GetLastUnlockLevel()));
        Assert.Equal(("", 1, 6), (ZGameClass.GetLevelUnlock(), ZGameClass.GetPlayerLevel(2), ZGameClass.GetHavePlayerNumber()));
        ZGameClass.SetFerverUnlock(3, 1);
        Assert.Equal("00010000000000000000000000000000", Prefs.Text("FerverUnlock"));

        new Node("App").Add<GameInit>();
        Assert.Equal((false, -1, 40), (ZGameClass.ChangeGold(-1001), ZGameClass.ChangeMoney(101), ZGameClass.ChangeMoney(60)));
        Assert.Equal(("001000", "01:02:05"), (ZGameClass.GetGoldText(6), ZGameClass.IntToTimeStyle(3725, 3)));
    }

    [Fact]
    public void TheTilesShowWhatIsSaved()
    {
        ZGameClass.LastOpenLevel = 3;
        ZGameClass.setFerverLevelKeys2("2", 1);
        EntityData.creat();
        Assert.Equal([("cup", "defend1", 76f), ("hunt", "shuru", -60f), ("lock1", "shuru", -100f)],
            EntityData.getIntsance.levelEntitys[2..5].Select(tile => (tile.showpic, tile.levelnum, tile.levelpositiony_y)));
    }

    [Fact]
    public void TheLevelTablesAgree()
    {
        Assert.Equal(("Stage07_10", ""), (LevelOptation.BgName[7], LevelOptation.BgName[24]));
        Assert.All(GameOptation.GameLevel, (level, index) => Assert.Equal(index, level.levelCount));
        Assert.All(LevelOptation.EnemyLists,
            (waves, level) => Assert.Equal(LevelOptation.LevelTypes[level] == LevelType.DefendLevel, waves.Length > 0));
        Assert.Equal((26, 26, 30), (LevelOptation.playerlevel.Length, LevelOptation.enemyLevel.Length, LevelOptation.LevelTypes.Length));
    }

    [Fact]
    public void TheSoundBankIsSilentUntilATipSwitchesItOn()
    {
        var bank = new Node("Bank").Add<ZSound>();
        Assert.Equal(0, bank.PlaySound(Effect, false, SourceType.Fx, 1));
        Assert.Equal(0, bank.PlaySound(Effect, true, SourceType.Bg, 1));
        Assert.False(Assert.Single(bank.haveBgSource).Playing);
        bank.SetSourceState(SourceType.Bg, 1);
        Assert.True(bank.haveBgSource[0].Playing);
        Show("TipsWarning@0");
        Assert.Equal(0, bank.PlaySound("no such sound", false, SourceType.Fx, 1));
        Play(bank.PlaySound(Effect, false, SourceType.Fx, 1) + 0.1f);
        bank.PlaySound(Effect, false, SourceType.Fx, 1);
        Assert.True(Assert.Single(bank.haveFxSource).Playing);

        bank.SetSourceState(SourceType.Bg, 1);
        bank.PlaySound(Effect, true, SourceType.Bg, 1);
        bank.StopSound(Effect);
        Assert.Equal((false, true), (bank.haveBgSource[0].Playing, bank.haveFxSource[0].Playing));

        // Music that was started during a pause plays on after it. An intro that has ended does not play again.
        bank.PlaySound(Effect, true, SourceType.Bg, 1);
        var music = bank.haveBgSource.Find(source => source.Playing)!;
        bank.PlaySound(Effect, false, SourceType.Bg, 1);
        var opening = bank.haveBgSource.Find(source => source != music && source.Playing)!;
        Play(opening.Clip!.Length + 0.1f);
        music.Position = 0.02f;
        bank.TrySoundState(1);
        Assert.Equal((true, false), (music.Position >= 0.02f, opening.Playing));
    }

    [Theory]
    [InlineData(false, 3, 100, false), InlineData(false, 105, 0, false), InlineData(false, 106, -1, true)]
    [InlineData(true, 45, 80, false), InlineData(true, 155, 100, false)]
    public void AUnitTakesWhatPassesItsDefence(bool defends, float hit, float left, bool dies)
    {
        var unit = Make("""<node><PlayersProperty maxHp="100" defense="5" team="-1" playerType="Npc"/></node>""").Get<PlayersProperty>()!;
        unit.mIsDefending = defends;
        unit.Harm(hit);
        Play(1.1f);
        Assert.Equal((left, dies, !dies), (unit.hp, unit.isDie, unit.Node.Shown));
    }

    [Fact]
    public void ABuildingCrumblesInStagesAndFallsOnce()
    {
        var building = Make("""
            <puppet bind="ani">
              <BuildingProperty maxHp="90" haveState="3"/>
              <particles bind="dieEmit" art="colouring/brush" burst="5" shown="false"/>
              <motion name="Harm0" length="0.2"/><motion name="Harm1" length="0.2"/><motion name="Harm2" length="0.5"/>
            </puppet>
            """).Get<BuildingProperty>()!;
        var falls = 0;
        building.dieEvent += () => falls++;
        var stages = Enumerable.Range(0, 5).Select(_ => building.Harm(20) > 0 ? building.harmIndext : 9);
        Assert.Equal([-1, 0, 1, 1, 2], stages);
        building.Harm(20);
        Play(0.6f);
        Assert.Equal((1, false), (falls, building.Node.Shown));
        Assert.Single(Stage.Root.Below<Particles>());
    }

    private Node Make(string xml) => Show(TestTemplates.Add("Unit@99", xml));
}
