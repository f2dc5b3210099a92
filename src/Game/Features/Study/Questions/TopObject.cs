namespace Lantern.Game.Features.Study;

/// <summary>The standing of a series: misses still allowed, progress, and the streak from its fourth answer on.</summary>
public class TopObject : Component
{
    private const int BlueStreak = 4, PurpleStreak = 8;

    [Bound] public Slider LeftProgress = null!;
    [Bound] public Label LeftNum = null!, progressText = null!, NumSprite = null!;
    [Bound] public Picture BgSprite = null!;

    public void refresh(int left, int right, int sum) =>
        (LeftProgress.Value, LeftNum.Text, progressText.Text) = ((float)right / Math.Max(1, sum), $"{left}", $"{right}/{sum}");

    public void setSerail(int run)
    {
        BgSprite.Node.Shown = run >= BlueStreak;
        if (run < BlueStreak) return;
        BgSprite.Name = run >= PurpleStreak ? "ribbon_plum" : "ribbon_blue";
        NumSprite.Text = DisplayLanguage.Pick($"连对 {run} 题", $"{run} in a row");
        BgSprite.Node.Scale = new Vector3(1.5f);
        BgSprite.Node.ScaleTo(Vector3.One, 0.5f, Ease.OutBack);
        if (run is BlueStreak or PurpleStreak)
            GameMusicSpace.Static_PlayAudioByName(run == BlueStreak ? "4Quadra_streak" : "8Holy_streak", MusicSpaceType.questionAudioClip);
    }
}
