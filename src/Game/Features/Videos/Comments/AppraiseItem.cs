namespace Lantern.Game.Features.Videos;

/// <summary>One comment of the list, with like and dislike; the player's own can be changed and deleted.</summary>
public partial class AppraiseItem : PoolItemBase
{
    private const int DeleteQuestion = 3013, PlayerCard = 2;

    [Bound] public Label m_nameTf = null!, m_levelTf = null!, m_contentTf = null!, m_time = null!;
    [Bound] public Label m_praiseNumTf = null!, m_praiseNumTf2 = null!;
    [Bound] public Picture m_headIcon = null!, paper = null!;

    /// <summary>The looks of the two buttons: set, free, and disabled while the other one is set.</summary>
    [Bound] public Node m_solidHeart = null!, m_hollowHeart = null!, NotClickBtn = null!;
    [Bound] public Node m_solidHeart2 = null!, m_hollowHeart2 = null!, NotClickBtn2 = null!;

    [Bound] public Node? Reset, Delete;

    public AppraiseInfo appraiseInfo = new();

    public override void SetInit(object obj)
    {
        if (Find((long)obj) is not { } info) return;
        appraiseInfo = info;
        Contenders.ShowName(m_nameTf, info.name, info.roleID);
        (m_headIcon.Name, m_levelTf.Text) = (Contenders.Portrait(info.pictureID), Contenders.Level(info.level));
        (m_contentTf.Text, m_time.Text) = (info.Words, info.Time);
        (m_praiseNumTf.Text, m_praiseNumTf2.Text) = ($"{info.praiseCnt}", $"{info.DisLikeCnt}");
        paper.Name = info.IsMyItem ? "row_own" : "row";
        Reset?.Shown = info.IsMyItem;
        Delete?.Shown = info.IsMyItem;
        m_solidHeart.Shown = NotClickBtn2.Shown = info.havePraise;
        m_solidHeart2.Shown = NotClickBtn.Shown = info.havePraise2;
        m_hollowHeart.Shown = m_hollowHeart2.Shown = !info.havePraise && !info.havePraise2;
        ShowFilm();
    }

    [Op]
    public void OnClickHeadIcon() =>
        DispatchMethod.dispatchEvent(CompetitionEvents.CS_LookRankInfo, new[] { PlayerCard, appraiseInfo.roleID });

    /// <summary>The author's name leads to a talk with him.</summary>
    [Op] public void OnClickName() => DispatchMethod.dispatchEvent(VideosEvents.UI_SHOW_PLAYER_DETAIL, appraiseInfo);

    [Op] public virtual void OnClickPraiseIcon() => Mark(AppraiseVO.Like, appraiseInfo.havePraise, appraiseInfo.havePraise2);

    [Op] public void OnClickDisLikePraiseIcon() => Mark(AppraiseVO.Dislike, appraiseInfo.havePraise2, appraiseInfo.havePraise);

    [Op] public void OnReset() => UIManager.Instance.OpenPanel(AppraiseEdit.Template, appraiseInfo);

    [Op]
    public void OnDeleta()
    {
        var info = appraiseInfo;
        Tips.CreateTipsBox(() => AppraiseModule.RequestDelete(info), this.GetText(DeleteQuestion));
    }

    protected virtual AppraiseInfo? Find(long uuid) => AppraiseVO.Instance.GetOpinionInfoByUUID(uuid);

    // A player can like or dislike a comment, not both: the other mark has to be taken back first.
    private void Mark(int kind, bool isSet, bool isBlocked)
    {
        var request = isSet ? VideosEvents.CS_UndoPraise : VideosEvents.CS_Praise;
        if (!isBlocked) RoleManager.Request(request, appraiseInfo.evaluate, appraiseInfo.index, kind);
    }
}
