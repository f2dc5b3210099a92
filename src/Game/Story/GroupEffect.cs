namespace Lantern.Game.Story;

/// <summary>Brings a tip in by scale, place, turn and opacity together, has it typed, and takes it back when switched off.</summary>
public class GroupEffect : Component
{
    public Vector3 mScaleFrom, mScaleTo, mPositionFrom, mPositionTo, mRotationFrom, mRotationTo;
    public float mAlphaFrom, MalphaTo;

    /// <summary>The parts that move as it shows, and those that move as it hides.</summary>
    public bool mOpenScale, mOpenPostion, mOpenRotation, mOpenAlpha;
    public bool mOpenHideScale, mOpenHidePosition, mOpenHideRotation, mOpenHideAlpha;

    /// <summary>The seconds of the showing, and the share of them that the hiding takes.</summary>
    public float duration = 1, hideSpeed = 0.2f;

    public string mTipStr = "";

    public void reset()
    {
        Node.StopTweens();
        if (mOpenScale) Node.Scale = mScaleFrom;
        if (mOpenPostion) Node.Position = mPositionFrom;
        if (mOpenRotation) Node.Angles = mRotationFrom;
        if (mOpenAlpha) Node.Alpha = mAlphaFrom;
    }

    public void mShow()
    {
        reset();
        Node.Get<PlayTip>()?.reset();
        Cancel(showEnd);
        Later(showEnd, duration);
        if (mOpenScale) Node.ScaleTo(mScaleTo, duration, Ease.InOut);
        if (mOpenPostion) Node.MoveTo(mPositionTo, duration, Ease.InOut);
        if (mOpenRotation) Node.TurnTo(mRotationTo, duration, Ease.InOut);
        if (mOpenAlpha) Node.FadeTo(MalphaTo, duration).Ease = Ease.InOut;
    }

    public void showEnd()
    {
        if (Node.Get<PlayTip>() is not { } tip) return;
        if (mTipStr != "") tip.mTipStr = mTipStr;
        tip.mPlay();
    }

    public void mHide()
    {
        var seconds = duration * hideSpeed;
        if (mOpenHideScale) Node.ScaleTo(mScaleFrom, seconds, Ease.In);
        if (mOpenHidePosition) Node.MoveTo(mPositionFrom, seconds, Ease.In);
        if (mOpenHideRotation) Node.TurnTo(mRotationFrom, seconds, Ease.In);
        if (mOpenHideAlpha) Node.FadeTo(mAlphaFrom, seconds).Ease = Ease.In;
    }

    protected override void OnMade() => reset();

    protected override void OnHidden()
    {
        if (Node.Alive()) mHide();
    }
}
