namespace Lantern.Game.BattleUi;

/// <summary>
/// The defeat page: advice, buttons to what would help, and another try. A player who has kept the beat is led to what makes the army
/// stronger, the others to the land's film.
/// </summary>
public class BattleDefeatPage : UIBasePanel
{
    private const int Swords = 1001, NearlyWon = 170112, TooLate = 170118, NearlyBeatTheLeader = 170120;
    private const float Near = 0.2f;
    private const int SoldiersPractice = 32;

    private static LevelDBNode? Level => LevelSelectModelVo.Instance.GetCurrentLevelDBNode();

    // The soul weapon in use, else one that the player has or could cast at once.
    private static SoulVo? UsefulSoul
    {
        get
        {
            var souls = WeaponSoulVo.Instance;
            return souls.CurrentEnableSoul ?? souls.FindSoulCast(Swords, 0) ?? souls.SortSoul().Find(soul => soul.CanBeCast);
        }
    }

    private static bool IsSoulReady => RedPointManager.IsLit(RedPointType.WeaponSoulEntry);

    [Bound] public Label tips = null!, reason = null!, near = null!, levelName = null!, goHomeText = null!;
    [Bound] public Node lesson = null!, btnSoldiers = null!, btnEquipment = null!, btnPartners = null!, btnSoulWeapon = null!;

    /// <summary>
    /// Picks a text id from "timed out;beaten|timed out;beaten", whose second half is for foes that were buffed: the first text that the
    /// review confirms, else a random one that it does not rule out. 0 for none.
    /// </summary>
    public static int PickAdvice(string failedTips, bool isBuffed, bool isTimeOut, FightReview? review = null)
    {
        var half = failedTips.Split('|').ElementAtOrDefault(isBuffed ? 1 : 0) ?? "";
        var ids = ColumnText.Ints(half.Split(';').ElementAtOrDefault(isTimeOut ? 0 : 1) ?? "", ",");
        if (ids.Find(id => review?.Shows(id) == true) is > 0 and var missing) return missing;
        ids = ids.FindAll(id => review?.Shows(id) == null);
        return ids.Count == 0 ? 0 : ids[Chance.Int(0, ids.Count)];
    }

    [Op] public void OnClose() => BattleResultPanel.Leave(BattleUiEvents.CC_StopFight);

    [Op] public void OnReChallenge() => RoadHome.TryAgain();

    [Op]
    public void OnChangeLineup() => LeaveFor(UIConfig.SoulMasterPanel, false);

    /// <summary>Shows the collection if a soul weapon can be cast or raised there, else the story of the one that would help.</summary>
    [Op]
    public void OnPartnerPromotion()
    {
        if (IsSoulReady) LeaveFor(WeaponSoulVo.OpenPage);
        else LeaveFor(UIConfig.WeaponSoulShowStory, UsefulSoul);
    }

    [Op]
    public void OnTrainSoldiers() => LeaveFor(() => ModulesManager.Instance.CommonOpenView(SoldiersPractice));

    [Op]
    public void OnEquip() => LeaveFor(() => ModulesManager.OpenTab(UIConfig.CharacterPanel));

    protected override void OnInit()
    {
        goHomeText.Text = RoadHome.HomeText;
        btnPartners.Shown = !LockFunction.Instance.IsLock(ModuleType.SoulMasterModule);
        btnSoulWeapon.Shown = !LockFunction.Instance.IsLock(ModuleType.WeaponSoulModule) && UsefulSoul != null;
        var review = FightReview.OfTheLast();
        reason.SetText(review?.HowLost ?? FightReview.WhyLost);
        if (FightReview.FoesLife is < Near and var left)
        {
            var hasLeader = Level?.modeList.ContainsKey((int)PveWinType.KillBoss) == true;
            near.SetText(left <= 0 ? TooLate : hasLeader ? NearlyBeatTheLeader : NearlyWon, 0, Math.Max(1, (int)(100 * left)));
        }
        var advice = 0;
        if (Level is { } level)
        {
            LevelTexts.ShowTitle(levelName, level);
            var statistics = CombatStatisticsVo.Instance;
            advice = PickAdvice(level.failedTips, statistics.isBuffed, statistics.IsTimeOut, review);
            // Whoever keeps the beat but never gave a foe what it asked for needs the level's own line first; on an empty road, a march.
            if (advice == 0 || (review is { NeverAnswered: true, StoodAlone: false } && !FightReview.IsOnTheBeat(advice)))
                advice = CommonTool.ToInt32(level.endDescription);
            if (advice > 0) DrumAdvice.Show(tips, advice);
        }
        var hasKeptTheBeat = advice > 0 && !FightReview.IsOnTheBeat(advice);
        btnSoldiers.Shown = hasKeptTheBeat && !LockFunction.Instance.IsLock(ModuleType.MercenaryModule);
        btnEquipment.Shown = hasKeptTheBeat && !LockFunction.Instance.IsLock(ModuleType.EquipBagModule);
        if (btnSoldiers.Shown || btnEquipment.Shown) lesson.Destroy();
        ShowWhatIsReady(review);
    }

    private void ShowWhatIsReady(FightReview? review)
    {
        Mark(btnSoldiers, RedPointManager.IsLit(RedPointType.SoldiersEntry));
        Mark(btnEquipment, RedPointManager.IsLit(RedPointType.CharacterEquipItemEntry, RedPointType.EquipPolishEntry));
        Mark(btnPartners, review?.HasFreePlace == true || RedPointManager.IsLit(RedPointType.SoulMasterLinkPartnerEntry));
        Mark(btnSoulWeapon, IsSoulReady);

        static void Mark(Node card, bool isReady) => card.Find("ready")!.Shown = isReady;
    }

    /// <summary>Goes back to where the fight began, and opens a screen there.</summary>
    private void LeaveFor(string screen, object? data) => LeaveFor(() => UIManager.Instance.OpenPanel(screen, data));

    private void LeaveFor(Action opening)
    {
        Homecoming.Also(opening);
        OnClose();
    }
}
