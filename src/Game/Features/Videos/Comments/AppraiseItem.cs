namespace Lantern.Game.Features.Videos;

/// <summary>One comment of the list, with like and dislike; the player's own can be changed and deleted.</summary>
public class AppraiseItem : PoolItemBase
{
    private const int DeleteQuestion = 3013, PlayerCard = 2;

    [Bound] public Label m_nameTf = null!, m_levelTf = null!, m_contentTf = null!, m_time = null!;
    [Bound] public Label m_praiseNumTf = null!, m_praiseNumTf2 = null!;
    [Bound] public Picture m_headIcon = null!, paper = null!, like = null!, dislike = null!;
    [Bound] public Node Reset = null!, Delete = null!, StartVideoBtn = null!, UpLoading = null!;

    public AppraiseInfo appraiseInfo = new();

    protected virtual int Question => DeleteQuestion;

    public override void SetInit(object obj)
    {
        if (Find((long)obj) is not { } info) return;
        appraiseInfo = info;
        Contenders.ShowName(m_nameTf, info.name, info.roleID);
        (m_headIcon.Name, m_levelTf.Text) = (Contenders.Portrait(info.pictureID), Contenders.Level(info.level));
        (m_contentTf.Text, m_time.Text) = (info.Words, info.Time);
        (m_praiseNumTf.Text, m_praiseNumTf2.Text) = ($"{info.praiseCnt}", $"{info.DisLikeCnt}");
        paper.Name = info.IsMyItem ? "row_own" : "row";
        Reset.Shown = Delete.Shown = info.IsMyItem;
        (StartVideoBtn.Shown, UpLoading.Shown) = (info.IsHasVideo, info.IsMyItem && !info.IsHasVideo);
        ShowMark(like, info.havePraise, info.havePraise2, "small_primary");
        ShowMark(dislike, info.havePraise2, info.havePraise, "small_blue");
    }

    [Op]
    public void OnClickHeadIcon() =>
        DispatchMethod.dispatchEvent(CompetitionEvents.CS_LookRankInfo, new[] { PlayerCard, appraiseInfo.roleID });

    [Op] public void OnClickPraiseIcon() => Mark(AppraiseVO.Like, appraiseInfo.havePraise, appraiseInfo.havePraise2);

    [Op] public void OnClickDisLikePraiseIcon() => Mark(AppraiseVO.Dislike, appraiseInfo.havePraise2, appraiseInfo.havePraise);

    [Op] public void OnStartVideoBtn() => VideoModule.Watch(appraiseInfo);

    /// <summary>Adds a film to the player's own comment.</summary>
    [Op]
    public void OnUpLoading()
    {
        var info = appraiseInfo;
        FilmPicker.Choose(path => FilmPicker.Upload(path, address => AppraiseModule.RequestFilm(info, address)));
    }

    [Op] public void OnReset() => UIManager.Instance.OpenPanel(AppraiseEdit.Template, appraiseInfo);

    [Op]
    public void OnDeleta()
    {
        var info = appraiseInfo;
        Tips.CreateTipsBox(() => AppraiseModule.RequestDelete(info), this.GetText(Question));
    }

    protected virtual AppraiseInfo? Find(long uuid) => AppraiseVO.Instance.GetOpinionInfoByUUID(uuid);

    private static void ShowMark(Picture button, bool isSet, bool isBlocked, string setArt) =>
        button.Name = isSet ? setArt : isBlocked ? "small_disabled" : "small_secondary";

    // One mark for each player: the other has to be taken back first.
    private void Mark(int kind, bool isSet, bool isBlocked)
    {
        var request = isSet ? VideosEvents.CS_UndoPraise : VideosEvents.CS_Praise;
        if (!isBlocked) RoleManager.Request(request, appraiseInfo.evaluate, appraiseInfo.index, kind);
    }
}
