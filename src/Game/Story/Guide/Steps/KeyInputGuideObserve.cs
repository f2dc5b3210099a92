namespace Lantern.Game.Story;

/// <summary>A step with an arrow, as a rule at a drum. A step about a command's pad teaches that command's taps to two drums.</summary>
public class KeyInputGuideObserve : BaseViewGuideObserve
{
    /// <summary>The command of the step's pad, while the player has two drums in place of pads.</summary>
    private OrderTeachType DrummedCommand =>
        !PianoInputVo.OneButton && BattleUIView.HasDrums && hasGuideItem()
        && GuideTargets.findGameObjectByUI(TargetNames[0], m_Data) is { Active: false } pad
            ? OrderTeachView.CommandOf(pad.Get<DrumPad>())
            : OrderTeachType.None;

    public override void DoGuide()
    {
        var story = m_Data.arrowType > 0 ? TriggerNumbers.FirstOrDefault() : 0;
        if (story != 0 && !StoryVo.Instance.IsShowing(story) && !IsTold)
            Listen(StoryEvents.UI_STORY_START_GUIDE, ChechStartGuide);
        else FindGuideTarget();
    }

    /// <summary>Waits while the card of a new command is shown.</summary>
    public override void FindGuideTarget()
    {
        if (BattleInputOrderView.IsFlying) After(DELAY, FindGuideTarget);
        else base.FindGuideTarget();
    }

    /// <summary>On two drums, a step about a foe may end with the film of what it teaches.</summary>
    public override void TargetGuideEnd()
    {
        if (m_Data.isPlayVideo == 1 && GuideVo.isTeaching && !PianoInputVo.OneButton
            && m_GuideView?.m_OriginObj?.Get<FoeControl>()?.role is { } foe)
        {
            m_GuideView.Hide();
            DispatchMethod.dispatchEvent(StoryEvents.CC_SHOW_FOE_LESSON, new FoeLesson(foe.Node, foe.Vo.dbId, base.TargetGuideEnd));
        }
        else base.TargetGuideEnd();
    }

    /// <summary>Whether players with two drums are led through the taps of the step's command; otherwise they skip the step.</summary>
    protected virtual bool TeachesTaps => m_Data.isEnforce == 1;

    protected override bool HasWords => base.HasWords || m_Data.isInputCommand == KeyInputGuideView.Calibration;

    protected override bool HasTarget() => base.HasTarget() || DrummedCommand != OrderTeachType.None;

    protected override GuideOverlay? ShowView()
    {
        if (m_Data.arrowType < 1) return base.ShowView();
        if (DrummedCommand is not OrderTeachType.None and var command)
            return TeachesTaps ? OrderTeachView.CreateOrderTeachView(command, TargetGuideEnd) : null;
        return KeyInputGuideView.CreateKeyGuide(GetGuideItem() ?? CloneGuideItem(), m_Data, TargetGuideEnd);
    }
}
