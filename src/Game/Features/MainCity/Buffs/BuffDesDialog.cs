/*
 * Fills a panel with a buff's name and description, plays its sound, and rewrites the remaining
 * time frame by frame. refresh stores the end time and goes through Explain, which can also be
 * called alone with other text; close hides the panel and stops the sound.
 */
namespace Lantern.Game.Features.MainCity;

/// <summary>Says what a buff does and counts down its time.</summary>
public class BuffDesDialog : UIBasePanel
{
    private const float Margin = 18;

    [Bound] public Label title = null!, des = null!;
    [Bound] public Label? time;
    public long endTime;

    private long? _secondsShown;

    private bool haveTime => endTime > GodTreeModule.getSeverTime();

    /// <summary>Hours, minutes and seconds that are left; parts of 0 are not named.</summary>
    public static string Remaining(long seconds)
    {
        // 3725 seconds give 1 h, 2 min and 5 s; 3605 give 1 h and 5 s, and 0 leaves just the
        // prefix.
        return DisplayLanguage.Pick("剩余", "Left:") + Part(seconds / 3600, "小时", "h") + Part(seconds % 3600 / 60, "分钟", "min")
            + Part(seconds % 60, "秒", "s");

        static string Part(long count, string chinese, string english) =>
            count < 1 ? "" : DisplayLanguage.Pick(count + chinese, $" {count} {english}");
    }

    public void refresh(BuffDBNode row, long endTime)
    {
        // Must come before haveTime is read below, which compares this field with the server's
        // time.
        this.endTime = endTime;
        Explain(this.GetText(row.NameID), this.GetText(row.DescID));
        time?.Node.Shown = haveTime;
        GameMusicSpace.Static_PlayAudioByName(row.DesBgm, MusicSpaceType.commonTipsAudioClip);
    }

    /// <summary>Opens with any heading and text.</summary>
    public void Explain(string heading, string text)
    {
        (Node.Shown, title.Text, des.Text) = (true, heading, text.Replace(@"\n", "\n"));
        Node.Get<Picture>()?.Height = des.TextHeight - des.Node.Position.Y + Margin;
    }

    [Op]
    public void close()
    {
        Node.Shown = false;
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.commonTipsAudioClip);
    }

    protected override void OnFrame()
    {
        var left = Math.Max(endTime - GodTreeModule.getSeverTime(), 0);
        // The label is rewritten only when the second changes; past the end, left stays 0.
        if (left != _secondsShown) time?.Text = Remaining((long)(_secondsShown = left));
    }
}
