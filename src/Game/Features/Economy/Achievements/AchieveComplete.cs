namespace Lantern.Game.Features.Economy;

/// <summary>
/// Announces the stages that were reached, one after the other. It does not hold up the game: each notice goes at a tap, or by itself.
/// </summary>
public class AchieveComplete : UIBaseView
{
    private const float Seconds = 2.5f, SecondsWhenOthersWait = 1.2f;

    /// <summary>The notice's height in the city: below the awning, so that the buttons there stay free.</summary>
    private const float BelowTheAwning = -44;

    [Bound] public Label m_Title = null!, m_Info = null!;
    [Bound] public Grid m_SubAchieveParent = null!;
    [Bound] public Node m_ShowComplete = null!;

    private float _shownFor;

    public override bool IsOverlay => true;

    public AchieveComplete() => (m_UIBaseType, m_UIOperateType) = (UIBaseType.AchieveComplete, UIOperateType.NoBoxCollider);

    [Op]
    public void CloseTheBoxTip()
    {
        DispatchMethod.dispatchEvent(EconomyEvents.CC_ACHIEVEMENT_INFO);
        UIManager.Instance.ClosePanel(UIConfig.AchieveComplete);
        if (AchieveVo.Instance.CompleteAchieve.Count > 0) UIManager.Instance.OpenPanel(UIConfig.AchieveComplete);
        else DispatchMethod.dispatchEvent(nameof(UIBaseType.AchieveComplete));
    }

    protected override void OnInit()
    {
        var store = AchieveVo.Instance;
        if (!store.CompleteAchieve.TryDequeue(out var subachieveID)
            || store.GetAchieveOfSubID(subachieveID) is not { AchieveDB: var row } info) return;

        // The notice of the last stage reached also shows those before it, so they need none of their own.
        var others = store.CompleteAchieve.ToLookup(other => store.GetAchieveOfSubID(other) == info);
        subachieveID = others[true].Append(subachieveID).Max();
        store.CompleteAchieve.Clear();
        foreach (var other in others[false]) store.CompleteAchieve.Enqueue(other);
        var reached = info.SubAchieveInfos.Find(stage => stage.SubAchieveDB.id == subachieveID)!;
        m_Title.Text = this.GetText(row.name);
        m_Info.Text = this.GetText(row.desc, 0, CommonFunction.ChangeNumber(reached.Target), reached.Key);
        foreach (var stage in info.SubAchieveInfos.Where(stage => stage.SubAchieveDB.id <= subachieveID).Reverse())
        {
            var medal = GoodsLook.Make<SubAchieveIcon>("SubAchieveIcon@01", m_SubAchieveParent.Node);
            medal.SetData(stage);
            medal.m_FinishTime.Node.Shown = false;          // always today
        }
        m_SubAchieveParent.LayOut();
    }

    // Hidden during a draw, where it could tell what the cards hold, over the line-up, where it would cover the peaches, and during a
    // fight.
    protected override void OnFrame()
    {
        m_ShowComplete.Shown = !UIManager.Instance.HasView(UIBaseType.PickCardResultPanel)
            && !UIManager.Instance.HasView(UIBaseType.BattleQueueView)
            && ScreenElements.getInstance == null && !LoadingView.isShow;
        Node.Position = Node.Position with { Y = UIManager.Instance.isOnlyMainView ? BelowTheAwning : 0 };
        if (m_ShowComplete.Shown && _shownFor == 0) AudioManager.Instance.PlaySound(AudioType.Sound_UI, "achievement_achieve_01_001");
        if (m_ShowComplete.Shown) _shownFor += Now.RealStep;
        // A notice that is hidden after the short time counts as read, and does not come back.
        var isBrief = !m_ShowComplete.Shown || AchieveVo.Instance.CompleteAchieve.Count > 0;
        if (_shownFor > (isBrief ? SecondsWhenOthersWait : Seconds)) CloseTheBoxTip();
    }
}
