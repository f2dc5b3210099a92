namespace Lantern.Game.Features.SoulMaster;

/// <summary>Presents one soul weapon; one that was just cast wakes up first. Its data is a <see cref="ShowSoulSkill"/>.</summary>
public class WeaponSoulSuccessControl : UIBaseView
{
    private const float WakingSeconds = 1.3f, EntranceSeconds = 0.4f;

    [Bound] public SoulInformationPanel m_SoulPanel = null!;
    [Bound] public Node m_Title = null!, m_Page = null!, m_CastEffect = null!;
    [Bound] public Picture m_Waking = null!;

    private bool _isEnableClose = true;

    [Op]
    public void OnClick()
    {
        if (_isEnableClose) CloseView(nameof(UIBaseType.WeaponSoulSuccessControl), 0);
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.WeaponSoulSuccessControl;

    protected override void OnInit()
    {
        if (_data is not ShowSoulSkill m_Show) return;
        var soul = SoulVo.Of(m_Show.id);
        m_SoulPanel.SetData(soul, full: false);
        (m_Title.Shown, m_Waking.Name) = (!m_Show.isShow, soul.soulDB?.Image01 ?? "");
        if (!m_Show.isShow) Run(Wake());
    }

    private IEnumerator<Rest> Wake()
    {
        (_isEnableClose, m_Page.Shown, m_CastEffect.Shown) = (false, false, true);
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "soulweapons_unlock_01_002");
        yield return Rest.Real(WakingSeconds);
        (m_Page.Shown, m_CastEffect.Shown) = (true, false);
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "soulweapons_unlock_01_001");
        yield return Rest.Real(EntranceSeconds);
        _isEnableClose = true;
    }
}
