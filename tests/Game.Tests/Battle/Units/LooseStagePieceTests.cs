using Lantern.Game.Battle.Units.Tasks;

namespace Lantern.Game.Tests;

/// <summary>Pieces that no shipped level carries yet, on a bare stage.</summary>
public class LooseStagePieceTests : GameTest
{
    private int _made;

    private Node Make(string body) => Content.Make(TestTemplates.Add($"Piece@{++_made}", $"<node>{body}</node>"))!;

    [Fact]
    public void CountersAtOnePlaceFollowTheirMaster()
    {
        var counters = new[] { (Master: true, X: 0), (Master: false, X: 0), (Master: false, X: 90) }.Select(counter =>
        {
            var stone = Make($"""
                <WeatherPowerPointController masterControl="{(counter.Master ? "true" : "false")}"/>
                <Tree name="Weather">
                  <var name="PowerPoint" type="int"/><var name="IsEnableStone" type="bool" value="true"/><wait waitTime="9"/>
                </Tree>
                """);
            stone.Position = Vector3.UnitX * counter.X;
            return stone.Get<WeatherPowerPointController>()!;
        }).ToList();
        Play(0.1f);
        DispatchMethod.dispatchEvent(RhythmEvents.WeatherPowerPointControllerAddPoint);
        Assert.Equal([1, 1, 0], counters.Select(counter => counter.Count));

        DispatchMethod.dispatchEvent(counters[0].StoneEvent, false);
        DispatchMethod.dispatchEvent(RhythmEvents.WeatherPowerPointControllerAddPoint);
        Assert.Equal([2, 1, 0], counters.Select(counter => counter.Count));
    }

    [Theory]
    [InlineData(0.001f, 500, "loud"), InlineData(0.001f, 150, "faint"), InlineData(0.1f, 500, null)]
    public void HearingFindsTheLoudestWithinReach(float threshold, float reach, string? heard)
    {
        foreach (var (name, x, volume) in new[] { ("mute", 50, 0f), ("faint", 100, 0.2f), ("loud", 200, 1f) })
        {
            var thing = Make("""<Box size="20 20 20"/>""");
            (thing.Name, thing.Position) = (name, Vector3.UnitX * x);
            var voice = thing.Add<Speaker>();
            (voice.Clip, voice.Loop, voice.Volume) = (Content.Clip("coin"), true, volume);
            voice.Play();
        }
        Play(0.1f);
        Assert.Equal(heard, CustomUtility.WithinHearingRange2D(new Node("listener"), Vector3.Zero, threshold, reach, -1)?.Name);
    }

    [Theory]
    [InlineData("""count="2" state="eat" """, "eatState sleepState eatState", true)]
    [InlineData("""count="2" state="eat" """, "eatState sleepState", false)]
    [InlineData("""count="2" state="eat" isNot="true" """, "eatState", true)]
    [InlineData("""isSick="true" sick="3" """, "sickState,3", true)]
    [InlineData("""isSick="true" sick="3" """, "sickState,3 idleState", false)]
    public void ATreeFollowsTheCompanionsStates(string asked, string states, bool holds)
    {
        var tree = Make($"""
            <Tree><all><wait waitTime="0.5"/><DazeStateCondition isAwake="true" {asked}/><SetCombo Value="1"/></all></Tree>
            """).Get<Tree>()!;
        Play(0.1f);
        foreach (var state in states.Split(' '))
            DispatchMethod.dispatchEvent(WorldEvents.CC_Hero_State_ChangeInfo, state.Split(',').ToList());
        Play(1);
        Assert.Equal(holds, tree.Var<int>("IsCombo") != null);
    }

    [Fact]
    public void ATreePausesAndResumesTheCompanionWithItsWeather()
    {
        string[] events =
            [StoryEvents.CC_Hero_Daze_Pause, StudyCommand.CC_WeatherStop, StudyCommand.CC_Hero_Daze_Resume, UnitsEvents.CC_WeatherResume];
        var heard = TestWorld.Listen(events);
        Make("""
            <Tree><all>
              <DazeActionPauseAndResume/><DazeActionPauseAndResume thisStatus="Pause"/>
              <not><IsDazeAction/></not><not><IsDazeDeath/></not><DazeActionPauseAndResume thisStatus="Resume"/>
            </all></Tree>
            """);
        Play(0.5f);
        Assert.Equal(events.Length, heard.Count);
        Assert.All(events.Zip(heard), pair => Assert.StartsWith(pair.First, pair.Second));
    }

    [Theory]
    [InlineData(AngleType.Left, 50), InlineData(AngleType.Right, -50), InlineData(AngleType.Stop, 0)]
    public void TheClothDriftsByTheShareTypedIntoItsTool(AngleType way, float x)
    {
        var cloth = Make("""<BackgroundController speed="100"/><node bind="m_backObj"/>""").Get<BackgroundController>()!;
        var tool = Make("""
            <BackToolControl/>
            <node bind="backInput"><TextInput/></node>
            <node bind="midInput forgroundInput roleInput groundInput"><TextInput/></node>
            """).Get<BackToolControl>()!;
        tool.backInput.Text = "0.5";
        cloth.changeType((int)way);
        Play(1);
        Assert.Equal(x, cloth.BackObj!.Position.X, tolerance: 2f);
    }

    [Fact]
    public void TheServersChangeStatesAreKeptInOrderForTheNextReport()
    {
        static List<object> Entry(int key, int state) => ["", key, "", state];
        PVEManager.On_SC_DBChange(new List<object> { new List<object> { Entry(16, 3), Entry(11, 1), Entry(99, 7) }, 0 });
        Assert.Equal([1, 0, 0, 0, 0, 3], ThinkingDataManager.bdchangestatus);
    }
}
