namespace Lantern.Game.BattleUi;

// The strip of the army's heads at the left, and that of its passive skills at the right.
public partial class BattleUIPVE
{
    private const float FirstSlideAfter = 2, ItemSlideSeconds = 1.2f;
    private const float HeadSize = 0.44f, FullSizedHeads = 4;
    private const int BeginnersRow = 134, LastBeginnersLevel = 1002;

    /// <summary>True if the next tap on a strip's button hides the strip.</summary>
    [Lasts(One.Fight)] public static bool NotshowHeadIcon = true, NotshowRightIcon = true;

    /// <summary>The right strip is hidden. It comes back when the tutorial's tips close.</summary>
    [Lasts(One.Fight)] public static bool s_NotshowRightIcon = true;

    [Bound] public FoldingStrip m_HeadItemScrollView = null!, m_ItemScrollView = null!;
    [Bound] public Grid m_iconGrid = null!;

    /// <summary>The head of each unit, by its id.</summary>
    public readonly Dictionary<long, BattleUIHero> itemMap = [];

    public static IEnumerable<Role> GetMyTeamRole() => BattleUITeams.GetTeamByRole(RoleProbe.Instance.mTeam1);

    [Op]
    public void OnClickHide()
    {
        m_HeadItemScrollView.Fold(away: NotshowHeadIcon);
        ShowLives(overHeads: NotshowHeadIcon);
        NotshowHeadIcon = !NotshowHeadIcon;
    }

    [Op]
    public void OnClickHideItem()
    {
        m_ItemScrollView.Fold(away: NotshowRightIcon);
        m_ItemScrollView.Lock(ItemSlideSeconds);
        (s_NotshowRightIcon, NotshowRightIcon) = (NotshowRightIcon, !NotshowRightIcon);
    }

    public void CreateIcons(object? _)
    {
        // A head that is in the grid already would keep its place, so all are taken out first, then put back in the army's order.
        var icons = GetMyTeamRole().Select(unit => CreateSingleIcon(unit).Node).ToList();
        icons.ForEach(icon => icon.Put(Node));
        icons.ForEach(icon => icon.Put(m_iconGrid.Node));
        m_iconGrid.LayOut();
        // Foes who have come over make the army larger, but the strip must end above the speed slider.
        m_iconGrid.Node.Scale = new Vector3(HeadSize * Math.Min(1, FullSizedHeads / Math.Max(icons.Count, 1)));
    }

    public void UpdateHeadBlood(object? payload)
    {
        if (payload is BloodParam life) itemMap.GetValueOrDefault(life.key)?.SetBlood(life.bloodPercent);
    }

    private BattleUIHero CreateSingleIcon(Role unit)
    {
        var entity = unit.mEntity!;
        if (!itemMap.TryGetValue(entity.getUnitID(), out var icon))
        {
            icon = (BattleUIHero)ChatHeroItem.Make(entity is HeroEntity ? "BattleUIHero@01" : "BattleUINpc@01", m_iconGrid, entity);
            icon.Clicked = BattleUITeams.OnClickItem;
            itemMap[entity.getUnitID()] = icon;
            // A foe that has changed sides is still shown as that foe.
            if (unit.foeControl?.foeData?.basic_FoeData is { } foe) BattleViewUtility.LoadTexture($"{foe.IconID}", icon.Face);
        }
        icon.SetBlood(unit.foeControl?.foeData?.attribute_FoeData.GetLifePercent() ?? 1);
        return icon;
    }

    private static void ShowLives(bool overHeads)
    {
        LifeBars.StripIsAway = overHeads;
        foreach (var unit in GetMyTeamRole().Where(unit => !unit.isDead()))
        {
            unit.mBlood?.Shown = LifeBars.ShowOwn;
            unit.updateBloodPos();
        }
    }

    // Both strips are shown at first. Soon the heads are hidden, and in a beginner's levels the skills; with the classic drums both stay.
    private void StartStrips()
    {
        var lastForBeginners = ConfigManager.Instance.GetConfigureNode(BeginnersRow)?.AsInt ?? LastBeginnersLevel;
        NotshowHeadIcon = GameMusicSpace.Static_IsPlayNewSound;
        NotshowRightIcon = s_NotshowRightIcon = NotshowHeadIcon && LevelSelectModelVo.Instance.getCurrentLevelId() <= lastForBeginners;
        ShowLives(overHeads: false);
        Run(FirstSlide());
    }

    private IEnumerator<Rest> FirstSlide()
    {
        yield return Rest.Until(() => FightManager.Current is { isFighting: true });
        CreateIcons(null);
        yield return Rest.Real(FirstSlideAfter);
        OnClickHide();
        OnClickHideItem();
    }

    /// <param name="away">Hides the heads, unless it is false.</param>
    private void UpdateButtonImage(object? away)
    {
        NotshowHeadIcon = away is not false;
        OnClickHide();
    }

    // With the classic drums the heads stay shown, as at the start of a fight.
    private void OnMusicChosen(object? isChosenAnew)
    {
        if (isChosenAnew is true) UpdateButtonImage(GameMusicSpace.Static_IsPlayNewSound);
    }

    private void UpdateButtonIconImage(object? _)
    {
        NotshowRightIcon = true;
        OnClickHideItem();
    }

    private void OnTipsClosed(object? _)
    {
        if (s_NotshowRightIcon) OnClickHideItem();
    }
}
