namespace Lantern.Game.Story;

/// <summary>A step that is read in a battle, which stands still meanwhile. It waits until an ultimate's drum roll is over.</summary>
public class ReadInBattleGuideObserve : BaseViewGuideObserve
{
    protected virtual bool MustWait => BattleUIView.isDazhao;

    public override bool PreEnterFrames() => MustWait || base.PreEnterFrames();

    // The roll may have begun during the step's delay, or while somebody spoke.
    public override void FindGuideTarget()
    {
        if (!MustWait)
        {
            base.FindGuideTarget();
            return;
        }
        LiftTouchBlock();
        WatchFrames();
    }

    protected override GuideOverlay? ShowView()
    {
        Interruption.Begin(this);
        return base.ShowView();
    }

    protected override void TakeDown()
    {
        base.TakeDown();
        FightTime.Release(this);
    }
}

/// <summary>A step that a battle starts outside any line. It waits until the army stands ready, and leads on to the next id.</summary>
public class RandomBaseViewGuideObserve : ReadInBattleGuideObserve
{
    public override bool PreEnterFrames() => base.PreEnterFrames()
        || (UIManager.Instance.HasView(UIBaseType.ScreenModule) && !UIManager.Instance.HasView(UIBaseType.BattleResult)
            && !RoleProbe.Instance.isReady(out _, -1, noCheckAction: true));

    public override void DoDelayTimeOut()
    {
        GameData.pianoController?.reset();
        base.DoDelayTimeOut();
    }

    public override void EndGuide(bool playNext)
    {
        // Skipping the offer to measure the delay declines it, so the measuring isn't started.
        var isDeclined = m_GuideView is { IsPassedOver: true }
            && GuideVo.Instance(0).GetGuideDBNode(m_Data.id + 1) is { isInputCommand: KeyInputGuideView.Calibration };
        if (Finish(playNext) && playNext && !isDeclined) GuideObserveUtils.Start(m_Data.id + 1);
    }
}

/// <summary>The last of such steps: the units act again.</summary>
public class RandomBaseViewEndGuideObserve : BaseViewGuideObserve
{
    public override void TargetGuideEnd()
    {
        PVEObjectsManager.Instance.EnableBehavior();
        EndGuide(false);
    }
}

/// <summary>A drum step that a battle starts. The step with the next id follows, on the line if the level's system guide has it.</summary>
public class RandomKeyInputBaseGuideObserve : KeyInputGuideObserve
{
    // The step asks for a command that players with two drums already know.
    protected override bool TeachesTaps => false;

    public override void DoGuide() => FindGuideTarget();

    public override void EndGuide(bool playNext)
    {
        var guide = GuideVo.Instance(0).GetSystemGuideDBNodeByMaxLevel(LevelSelectModelVo.Instance.getCurrentLevelId());
        if (!playNext || guide?.guideIdList.Contains(m_Data.id + 1) == true)
        {
            PVEObjectsManager.Instance.StartAllBehavior();
            base.EndGuide(playNext);
            return;
        }
        var isPassedOver = m_GuideView is { IsPassedOver: true };
        if (!Finish(playNext)) return;
        // The next step praises the player for the command, so it doesn't follow a step that was skipped.
        if (isPassedOver || GuideObserveUtils.Start(m_Data.id + 1) is not BaseViewGuideObserve { m_Data.startBeHavior: <= 0 })
            PVEObjectsManager.Instance.EnableBehavior();
        GlobalGuideIds.Set(m_Data.isGlobalGuideID, 1);
        DispatchMethod.dispatchEvent(StoryEvents.MainViewButtonUpdateUI);
    }
}

/// <summary>The same, with the level's units at rest meanwhile.</summary>
public class RandomKeyInputGuideObserve : RandomKeyInputBaseGuideObserve
{
    protected override bool TeachesTaps => true;

    public override void DoDelayTimeOut()
    {
        GameData.pianoController?.reset();
        if (m_Data.stopBeHavior >= 0) PVEObjectsManager.Instance.DisableAllBehavior(true);
        PVEObjectsManager.Instance.Idle(true);
        base.DoDelayTimeOut();
    }

    // While the automatic drums are on, the lesson waits until the player takes the drums back, and the units act.
    public override void FindGuideTarget()
    {
        base.FindGuideTarget();
        if (!BattleUIView.HasDrums) PVEObjectsManager.Instance.EnableBehavior();
    }
}
