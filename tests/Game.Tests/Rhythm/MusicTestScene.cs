/*
 * Tapping a mode must set the static type and show its name; attack is then tapped without a
 * further check.
 */
namespace Lantern.Game.Tests;

public class MusicTestScene : TestScene
{
    [Fact]
    public void TheChosenModeIsNamed()
    {
        Tap("mode3");
        Assert.Equal((MusictestType.新音乐播放器播放旧音效, "新音乐播放器播放旧音效"), (Musictest.type, TextOf("tips")));
        Tap("attack");
    }

    protected override void Open() => Show(Musictest.Template);
}
