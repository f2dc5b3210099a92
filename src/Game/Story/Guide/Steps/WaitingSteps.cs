namespace Lantern.Game.Story;

/// <summary>Shows its target once the player has reached the level that it names.</summary>
public class LevelLimitGuideObserve : BaseViewGuideObserve
{
    private int? _level;

    public override bool PreEnterFrames() =>
        RoleManager.Instance.GetLevel() < (_level ??= TriggerNumbers.FirstOrDefault()) || base.PreEnterFrames();
}

/// <summary>A step that shows nothing and ends on a condition, or when its time-out is over.</summary>
public abstract class TimedGuideObserve : BaseViewGuideObserve
{
    public override void StartGuide()
    {
        base.StartGuide();
        if (!m_IsEnd && m_Data.timeOut >= 1) After(m_Data.timeOut, TargetGuideEnd);
    }

    public override void DoDelayTimeOut() => DoGuide();
}

/// <summary>Waits until its screen closes.</summary>
public class WaitTheUIViewGuideObserver : TimedGuideObserve
{
    public override void DoGuide() => UIManager.Instance.GetView(m_OpenUI)?.onDestory += _ => TargetGuideEnd();
}

/// <summary>Waits for the event that it names.</summary>
public class WaitTheEventdGuideObserver : TimedGuideObserve
{
    public override void DoGuide()
    {
        if (IsSet(m_Data.triggerInfo)) Listen(m_Data.triggerInfo, _ => TargetGuideEnd());
        else TargetGuideEnd();
    }
}

/// <summary>A step that shows once a fitting event has come.</summary>
public abstract class AwaitingGuideObserve(string awaited) : KeyInputGuideObserve
{
    public bool result;

    public override void Setup(GuideDBNode guideNode)
    {
        base.Setup(guideNode);
        Listen(awaited, payload => result |= Fits(payload));
    }

    public override bool PreEnterFrames() => !result || base.PreEnterFrames();

    protected abstract bool Fits(object? payload);
}

/// <summary>Shows over the line-up for the system guide's level, or only once the player has left that level without winning.</summary>
public class LevelPreStartGuideObserver() : AwaitingGuideObserve(MainCityEvents.CC_StartPreLevelGuide)
{
    private bool _mayShow;

    public override void Setup(GuideDBNode guideNode)
    {
        base.Setup(guideNode);
        _mayShow = TriggerNumbers.Count == 0;
        if (!_mayShow) Listen(BattleUiEvents.CS_LeaveCopy, OnLeave);
    }

    protected override bool Fits(object? payload) => _mayShow && Line.curSystemGuideNode is { } guide
        && (guide.levelId == 0 || (payload is int level && level == guide.levelId));

    private void OnLeave(object? _) => _mayShow |= !PVEObjectsManager.Instance.isPassThisPVE
        && LevelSelectModelVo.Instance.getCurrentLevelId() == Line.curSystemGuideNode?.levelId;
}

/// <summary>Shows when the player has taken a step, unless the system guide belongs to another level.</summary>
public class PlayerMoveStartGuide() : AwaitingGuideObserve(WorldEvents.CC_PlayerMoveStartGuide)
{
    protected override bool Fits(object? payload) => Line.curSystemGuideNode is not { levelId: not 0 } guide
        || LevelSelectModelVo.Instance.getCurrentLevelId() is var level && (level <= 0 || level == guide.levelId);
}
