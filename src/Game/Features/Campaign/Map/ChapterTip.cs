namespace Lantern.Game.Features.Campaign;

/// <summary>A land's picture, its trouble and its goods. It is opened with the chapter's row.</summary>
public class ChapterTip : UIBaseView
{
    [Bound] public Label m_TitleLable = null!, m_description = null!, m_shut = null!;
    [Bound] public Picture m_SceneTexture = null!;
    [Bound] public Node m_EnterButton = null!;
    [Bound] public Grid m_Rewards = null!;
    public ChapterDBNode curChapterDB = null!;

    [Op] public void OnEnterButton() => MiniMapPanel.TravelTo(curChapterDB.id);

    [Op] public override void OnClose() => Node.Destroy();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.ChapterTip;

    protected override void OnInit()
    {
        if (_data is not ChapterDBNode chapter) return;
        curChapterDB = chapter;
        m_TitleLable.SetText(chapter.nameID);
        m_description.SetText(CommonTool.ToInt32(chapter._description));
        m_SceneTexture.Name = $"Chapter{chapter.id}";
        m_EnterButton.Shown = chapter.id <= ChapterItem.NextChapter;
        m_shut.Text = m_EnterButton.Shown ? "" : LevelSelectPanel.ShutReason(chapter.id) ?? "";
        ChapterItem.ShowNewRewards(m_Rewards, chapter.id);
    }
}
