namespace Lantern.Game.Rhythm;

// A hint that is not open is a button: a tap starts the command's task in the leader's tree, and all hints cool down.
public partial class BattleSingleSkillCombo
{
    private const float CoolSeconds = 4, FlipBackAfter = 0.4f;
    private const int NoUltimateText = 1055;

    /// <summary>The row of drums.</summary>
    [Bound] public Node m_grid = null!;

    /// <summary>Turns the hint from its face to its edge.</summary>
    [Bound] public TurnTween m_TweenRotation = null!;

    /// <summary>The cover that drains while the hint cools down.</summary>
    [Bound] public Picture m_CDTime = null!;

    /// <summary>It shows its drums and takes no taps.</summary>
    public bool m_isOpen;

    private float _coolAt;

    // The caption's place below the sign. While the drums are hidden, the caption takes theirs.
    private Vector3? m_desPos1;

    public string AIName => BattleUISkillCombo.TaskOf(index);

    /// <summary>Makes the hint a button.</summary>
    public void SetNovite() => SetOpen(false);

    [Op]
    public void OnClick()
    {
        if (Now.Game < _coolAt || SceneManager.curScene?.mGetMyPlayer() == null) return;
        if (index == BattleUISkillCombo.Dazhao && !PianoInputUI.DazhaoKey) Tips.CreateTipsText(this.GetText(NoUltimateText));
        if (!IsReady) return;
        BattleUISkillCombo.Call(index);
        DispatchMethod.dispatchEvent(RhythmEvents.BattleSingleSkillComboCoolDown, this);
    }

    public void OnCoolDown(object? tapped)
    {
        _coolAt = Now.Game + CoolSeconds;
        m_CDTime.Node.Shown = tapped != this;
        if (tapped != this) return;
        (m_grid.Shown, caption.Node.Shown) = (true, false);
        Later(ReSet, CoolSeconds);
    }

    public void ReSet()
    {
        if (!PianoInputVo.OneButton) return;
        _coolAt = 0;
        SetNovite();
    }

    public void Opening(bool isOpen)
    {
        if (isOpen) m_TweenRotation.Back();
        else m_TweenRotation.Forward();
    }

    /// <summary>Flips away, and back as an open hint.</summary>
    public void PlayTween()
    {
        Opening(false);
        Later(() =>
        {
            Open(index);
            Opening(true);
        }, FlipBackAfter);
    }

    protected override void RegistEvent() => Listen(RhythmEvents.BattleSingleSkillComboCoolDown, OnCoolDown);

    private void SetOpen(bool open)
    {
        m_isOpen = m_grid.Shown = open;
        caption.Node.Shown = true;
        m_desPos1 ??= caption.Node.Position;
        caption.Node.Position = open ? m_desPos1.Value : m_grid.Position with { Y = 1 };
        Node.Get<Box>()?.Enabled = !open;
    }

    private void Animation()
    {
        if (!m_CDTime.Node.Shown) return;
        m_CDTime.Amount = Math.Max(_coolAt - Now.Game, 0) / CoolSeconds;
        m_CDTime.Node.Shown = Now.Game < _coolAt;
    }
}
