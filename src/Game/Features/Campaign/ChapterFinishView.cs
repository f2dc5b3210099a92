namespace Lantern.Game.Features.Campaign;

/// <summary>Celebrates a finished chapter. A tap closes the page and goes on to the next chapter.</summary>
public class ChapterFinishView : UIBaseView
{
    [Bound] public Label labelChapterId = null!, labelDesc = null!;
    [Bound] public Label? labelNext;
    [Bound] public Picture? land;

    [Op]
    public void OnClick()
    {
        CloseView(m_UIBaseType.ToString());
        MainModule.TravelOn();
    }

    protected override void OnAwake()
    {
        m_UIBaseType = UIBaseType.TipsChapterFinished;
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "Chapter_finish_01_001");
    }

    protected override void OnInit()
    {
        var id = LevelSelectModelVo.Instance.getCurChapterId();
        if (ConfigManager.Instance.GetChapterDBNode(id) is not { } chapter) return;
        labelChapterId.Text = DisplayLanguage.Pick($"第{id}章 ", $"Chapter {id}: ") + this.GetText(chapter.nameID);
        labelDesc.Text = this.GetText(CommonTool.ToInt32(chapter._endDescription));
        land?.Name = $"Chapter{id}";
        labelNext?.Text = ConfigManager.Instance.GetChapterDBNode(id + 1) is { } next
            ? DisplayLanguage.Pick("下一站：", "Next stop: ") + this.GetText(next.nameID) : "";
    }
}
