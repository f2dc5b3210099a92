namespace Lantern.Game.Story;

/// <summary>The view of an ordinary step: tap this, or just read.</summary>
public class NewGuideTopView : GuideOverlay
{
    public const string PATH = "NewGuideTopView@01";

    /// <summary>The hint that a tap anywhere goes on.</summary>
    [Bound] public Node m_Confirm = null!;

    public GuideDBNode m_Config = null!;

    private bool m_isConfirm => m_Config.isConfirm == 1;

    /// <param name="target">Null for a step that only shows a text.</param>
    public static NewGuideTopView CreateGuide(Node? target, GuideDBNode step, Action onClickTarget)
    {
        var view = ResourcesManager.Load(PATH)!.Get<NewGuideTopView>()!;
        view.m_Config = step;
        if (step.viewType >= (int)UIBaseType.NewGuideTopView) view.StepAbove();
        view.Open(step, target, onClickTarget);
        view.Show();
        return view;
    }

    protected override void OnAwake() => (m_UIBaseType, m_UIOperateType) = (UIBaseType.NewGuideTopView, UIOperateType.NoBoxCollider);

    // The picture book ranks above the tutorial.
    private void StepAbove()
    {
        UIManager.Instance.RemovePanel(this);
        m_UIBaseType = UIBaseType.TurnningVideo;
        UpdatePanel();
    }

    private void Show()
    {
        ReadAloud(m_Config, !Content.English);
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, m_isConfirm ? "buff_tips_01_001" : "dialogue_open_01_001");
        if (m_OriginObj != null && m_Config.IntTriggerType != GuideDBNode.TriggerType.finishTheGuide)
        {
            AwaitTap();
            return;
        }

        // A finishing step only shows its target; without a mask the finger does that.
        (m_fingerSp.Shown, halo.Shown) = (m_OriginObj != null && !m_IsLock, false);
        m_CloneObj?.Below<Box>().ForEach(box => box.Enabled = false);
        AwaitReading(m_Confirm);
        m_Confirm.Shown &= m_isConfirm;
    }
}
