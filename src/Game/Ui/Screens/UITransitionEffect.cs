namespace Lantern.Game.Ui;

/// <summary>The curtain before a screen that is being set up: its emblem fades, then the cloth, and it is gone.</summary>
public class UITransitionEffect : UIBaseView
{
    public const string ITEM_PATH = "UITransitionEffect@01";
    private const float BackgroundLag = 0.5f;

    [Bound] public Picture? m_UITexture;
    [Bound] public FadeTween? m_TweenScaleBg, m_TweenScaleMask;

    public float m_PlayTime = 0.5f;
    public float m_DelayTime = 0.5f;

    public UITransitionEffect() => m_UIBaseType = UIBaseType.UITransitionEffect;

    public void SetData(float delayTime) => m_DelayTime = delayTime;

    public void InitEffect()
    {
        if (m_TweenScaleMask != null) SetScaleEffect(m_TweenScaleMask, m_DelayTime, null);
        if (m_TweenScaleBg != null) SetScaleEffect(m_TweenScaleBg, m_DelayTime + BackgroundLag, PlayedEffect);
    }

    public void SetScaleEffect(Tween tweenScale, float delayTime, Action? del)
    {
        tweenScale.Wait = delayTime;
        tweenScale.Length = m_PlayTime;
        tweenScale.Restart();
        if (del != null) tweenScale.Done.Set(_ => del());
    }

    public void PlayedEffect() => Node.Destroy();

    protected override void OnInit() => InitEffect();
}
