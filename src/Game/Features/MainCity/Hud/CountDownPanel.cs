namespace Lantern.Game.Features.MainCity;

/// <summary>Shows the play time that is left and, while it is pressed, says what that is.</summary>
public class CountDownPanel : UIBasePanel
{
    private const float Period = 0.1f, LongestShown = 10_800_000;

    /// <summary>The seconds left, as last computed; below 0 once they are used up.</summary>
    [Lasts(One.Login)] public static float tire;

    [Bound] public Label m_timer = null!;

    /// <summary>The visible part, which shows only while the server limits the play time.</summary>
    [Bound] public Node? m_board;

    public bool m_ShowTips;

    public void UI_update()
    {
        tire = MainModule.countDownTime - HangUpModeleVo.Instance.GetHangupTimer();
        m_board?.Shown = MainModule.showCoutDown;
        if (tire <= LongestShown) m_timer.Text = CommonFunction.IntChooseTime((int)tire);
    }

    protected override void OnInit()
    {
        DelayFixed.getInstance.RunFunctionLoop(UI_update, Node, Period);
        HeldBubble.On(m_board ?? Node, () => m_ShowTips ? Tips.CreateCountDownTipsMini(Node) : null);
    }
}
