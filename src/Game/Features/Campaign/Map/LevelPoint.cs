namespace Lantern.Game.Features.Campaign;

/// <summary>A level on the chapter map: a drum on which its foe stands until the level is won, and then its stars.</summary>
public class LevelPoint : Component
{
    private const int WayShutText = 170033;
    private const float BossSize = 1.5f, LeaderSize = 1.15f;

    private static readonly Color Shade = new(0.42f, 0.33f, 0.58f);

    public enum LockType { Lock, Unlock, Select }

    [Bound] public List<Picture> m_starSps = [];
    [Bound] public Label m_nameTf = null!;
    [Bound] public Picture m_pointSp = null!, m_foe = null!, m_head = null!;
    [Bound] public Node m_stars = null!, m_CircleEffect = null!, m_traveller = null!, m_stand = null!;
    [Bound] public Particles m_ClickEffect = null!;

    public int serverStar;
    public LockType curLockType;
    public LevelData? levelData;

    private int _number;

    private static LevelSelectModelVo Campaign => LevelSelectModelVo.Instance;

    public void InitPointNumber(int m) => (_number, Node.Name) = (m, $"LevelPoint{m}");

    public void ResetUI(LevelData record)
    {
        var level = record.levelNode!;
        (levelData, serverStar) = (record, record.levelStarMap.Count);
        curLockType = record.isWon || serverStar > 0 ? LockType.Unlock
            : Campaign.CheckLevelOpen(record.levelId) ? LockType.Select : LockType.Lock;

        m_nameTf.Text = $"{level.AreaID}-{_number}";
        m_pointSp.Name = record.levelType switch
        {
            LevelSelectModelVo.LevelType.Elitist => "level_elitist_point_",
            LevelSelectModelVo.LevelType.Hell => "level_hell_point_",
            LevelSelectModelVo.LevelType.Player => "level_player_point_",
            _ => "level_point_",
        } + (curLockType == LockType.Lock ? "lock" : "normal");
        m_stars.Shown = curLockType == LockType.Unlock;
        foreach (var (place, star) in m_starSps.Index()) star.Name = place < serverStar ? "star_bright" : "star_dark";
        m_CircleEffect.Shown = m_traveller.Shown = curLockType == LockType.Select && Campaign.CheckCurPoint(_number);
        if (m_traveller.Shown) m_head.Name = $"{FightCardVo.GetPlayerDetail().iconID}";
        ShowFoe(record);
    }

    [Op]
    public void OnClick()
    {
        if (levelData == null) return;
        m_ClickEffect.Play();
        if (curLockType == LockType.Lock)
        {
            Tips.CreateTipsText(LevelSelectPanel.ShutReason(levelData.chapterId) ?? this.GetText(WayShutText));
            return;
        }
        Campaign.curPoint = _number;
        DispatchMethod.dispatchEvent(CampaignEvents.UI_SHOWDETAILPANEL);
    }

    // On locked levels only elites and the boss are shown, the elites as shadows.
    private void ShowFoe(LevelData record)
    {
        var isBoss = record.Is(LevelDBNode.LevelType.boss);
        m_stand.Shown =
            curLockType == LockType.Select || (curLockType == LockType.Lock && (isBoss || record.Is(LevelDBNode.LevelType.elite)));
        if (!m_stand.Shown) return;
        m_foe.Name = LevelTexts.CreatHeadIcon(record.levelNode!);
        m_foe.Color = curLockType == LockType.Lock && !isBoss ? Shade : Color.White;
        m_stand.Scale = new Vector3(isBoss ? BossSize : record.Is(LevelDBNode.LevelType.normal) ? 1 : LeaderSize);
    }
}
