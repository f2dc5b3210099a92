namespace Lantern.Game.Rhythm;

/// <summary>The hint of one command: its sign, its name and its four drums, of which those already played are lit.</summary>
public partial class BattleSingleSkillCombo : UIBasePanel
{
    private const float SuccessSeconds = 2;

    [Bound] public List<Picture> m_Spritelist = [];
    [Bound] public Picture m_Frame = null!, sign = null!;
    [Bound] public Label caption = null!;

    /// <summary>The glow of each drum that is lit, and the sparks that fly when the command is complete.</summary>
    [Bound] public List<Node> m_normalEffects = [], m_finishEffects = [];

    /// <summary>Its place in <see cref="BattleUISkillCombo.comboStr"/>.</summary>
    public int index;

    private float _successEnds;

    private bool IsReady => index switch
    {
        BattleUISkillCombo.Weather => WeatherOnClick.FirstOnStage() != null,
        BattleUISkillCombo.Dazhao => BattleUISkillCombo.IsUltimateReady,
        _ => true,
    };

    /// <summary>How many of its drums are lit.</summary>
    public int Lit { get; private set; }

    public void Open(int command)
    {
        index = command;
        SetOpen(true);
        ClearAllEffects();
    }

    public void ShowEffects(int length)
    {
        Lit = length;
        for (var i = 0; i < m_Spritelist.Count; i++)
        {
            Light(i, i < length);
            m_Spritelist[i].Alpha = length == 0 || i <= length ? 1 : 0.6f;
        }
    }

    public bool IsTiko(int dot) => BattleUISkillCombo.comboStr[index][dot] == '1';

    public void Light(int dot, bool lit)
    {
        m_normalEffects[dot].Shown = lit;
        m_Spritelist[dot].Name = (IsTiko(dot) ? "blueDot" : "redDot") + (lit ? "_now" : "");
        m_Spritelist[dot].NativeSize();
    }

    public void ClearAllEffects() => ShowEffects(0);

    public void ShowSuccessEffect()
    {
        onHideSuccessEffect();
        m_finishEffects.ForEach(sparks => sparks.Shown = true);
        _successEnds = Now.Real + SuccessSeconds;
        Cancel(onHideSuccessEffect);
        Later(onHideSuccessEffect, SuccessSeconds);
    }

    public void onHideSuccessEffect() => m_finishEffects.ForEach(sparks => sparks.Shown = false);

    protected override void OnFrame()
    {
        Animation();
        m_Frame.Name = !IsReady ? "command_card_off" : Now.Real < _successEnds ? "command_card_now" : "command_card";
        // While a command is being entered, the hints that no longer fit are dimmed.
        Node.Alpha = !IsReady || (m_isOpen && Lit == 0 && GameData.pianoController is { IsComboing: true }) ? 0.5f : 1;
    }
}
