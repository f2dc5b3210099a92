using static Lantern.Game.Battle.Actors.RoleMotionType;

namespace Lantern.Game.Tests;

public class FrameAnimTests : GameTest
{
    private readonly RoleFrameAnim _set;
    private int _finished;

    public FrameAnimTests()
    {
        var items = Item(daze_idle_normal) + Item(daze_eat_beg, """next="daze_eat_loop" """) + Item(daze_eat_loop, """repeat_num="3" """)
            + Item(daze_click_stage1) + Item(daze_death);
        _set = Content.Make(TestTemplates.Add("FlipBook@01", $"<node><RoleFrameAnim/>{items}</node>"))!.Get<RoleFrameAnim>()!;

        static string Item(RoleMotionType type, string settings = "") =>
            $"""<puppet bind="anims"><RoleFrameAnimItem type="{type}" {settings}/><motion name="{type}" length="1"/></puppet>""";
    }

    [Theory]
    [InlineData(daze_eat_beg, false, 3.9f, daze_eat_loop, 0)]
    [InlineData(daze_eat_beg, false, 4.5f, daze_idle_normal, 1)]
    [InlineData(daze_eat_loop, true, 9, daze_eat_loop, 0)]
    [InlineData(daze_death, false, 3, daze_death, 1)]
    [InlineData(daze_click_stage1, false, 0.1f, frame_none, 1)]
    public void ASetRunsFromMotionToMotion(RoleMotionType first, bool loop, float seconds, RoleMotionType shown, int finished)
    {
        _set.PlayAnim(first, loop, () => _finished++);
        Play(seconds);
        Assert.Equal((shown, finished), (_set.curr, _finished));
    }
}
