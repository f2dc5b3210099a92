namespace Lantern.Game.Features.Home;

/// <summary>The wind bell indoors. It rings while a visitor waits, until it is tapped.</summary>
public class GuestViewIndoor : HomePiece
{
    [Op]
    public void OnClick()
    {
        (GuestModule.isRingWindBell, GuestModule.countRingTime) = (false, 0);
        ReceiveGuestComming(null);
    }

    protected override void OnShown() => Hear(GuestCommand.CC_RingWindBell, ReceiveGuestComming);

    private void ReceiveGuestComming(object? _)
    {
        Node.Get<HomeProp>()!.Shake();
        Sound("WindBellOutside");
    }
}

/// <summary>The wind bell outdoors, and the bubble over the bed that counts down a wait. Opened, it says what the wait is for.</summary>
public class GuestView : GuestViewIndoor
{
    [Bound] public Node bubblePlantWaitTime = null!, bubbleShow = null!, bubbleWaitTimeShow = null!, bubbleWaitTimeShow2 = null!;
    [Bound] public Label bubbleShowLabel = null!, bubbleWaitTimeShowLabel = null!, bubbleWaitTimeShowLabel2 = null!;

    /// <summary>How much lower the bubble hangs while the plants are young.</summary>
    public float youngLower;

    /// <summary>The player has opened the bubble.</summary>
    public bool isShowBubble;

    private int showLeftTime;
    private Vector3 _overTheBed;

    [Op]
    public void OnClickBubblePlantWaitTime()
    {
        isShowBubble = !isShowBubble;
        ShowFace();
    }

    protected override void OnShown()
    {
        base.OnShown();
        Hear(GuestCommand.CC_RefreshBubbleWaitTimeContext, _ => SetUpBubbleWaitTimeContext());
        Follow(GuestCommand.CC_RefreshPlantBubbleShow, SetPlantBubbleShow);
    }

    protected override void OnMade() => _overTheBed = bubblePlantWaitTime.Position;

    protected override void OnFrame()
    {
        // The bubble hangs on the bell's node, so it is turned back to keep still while the bell swings.
        var back = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -Node.Angles.Z * MathF.PI / 180);
        (bubblePlantWaitTime.Position, bubblePlantWaitTime.Angles) =
            (Vector3.Transform(_overTheBed - new Vector3(0, GuestModule.isGuestBubble ? 0 : youngLower, 0), back), -Node.Angles);
        if (showLeftTime == GuestModule.leftTime) return;
        showLeftTime = GuestModule.leftTime;
        SetUpBubbleWaitTimeContext();
    }

    private void SetPlantBubbleShow()
    {
        if (!(bubblePlantWaitTime.Shown = GuestModule.isShowPlantBubble)) isShowBubble = false;
        ShowFace();
    }

    private void ShowFace() => (bubbleShow.Shown, bubbleWaitTimeShow.Shown, bubbleWaitTimeShow2.Shown) =
        (!isShowBubble, isShowBubble && !GuestModule.isGuestBubble, isShowBubble && GuestModule.isGuestBubble);

    private void SetUpBubbleWaitTimeContext() => bubbleShowLabel.Text =
        (GuestModule.isGuestBubble ? bubbleWaitTimeShowLabel2 : bubbleWaitTimeShowLabel).Text =
            CommonFunction.ShortTime(Math.Max(showLeftTime, 1));
}
