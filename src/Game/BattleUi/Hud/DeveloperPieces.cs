namespace Lantern.Game.BattleUi;

// Pieces for a HUD under development.

/// <summary>Buttons that play whole commands.</summary>
public class BattleUITest : Component
{
    private const string blue = "|" + DrumKeys.Tiko, red = "|" + DrumKeys.Zum;

    [Op] public void OnAttack() => Play(red, red, blue, red);

    [Op] public void OnDefense() => Play(blue, red, red, red);

    [Op] public void OnBroken() => Play(blue, red, blue, red);

    [Op] public void OnRetreat() => Play(red, blue, blue, red);

    [Op] public void OnChange() => Play(blue, blue, red, red);

    [Op] public void OnForward() => GameData.pianoController?.TestwatchFightPerfectEvent([blue, blue, blue, red]);

    private static void Play(params List<string> keys) => GameData.pianoController?.TestwatchFightEvent(keys);
}

/// <summary>Keeps the test widgets from players.</summary>
public class BattleTestUI : Component
{
    [Bound] public Node m_resultBtn = null!, m_buffTestPanel = null!;

    protected override void OnFirst()
    {
        if (AppConfig.Instance.isPublish) m_resultBtn.Shown = m_buffTestPanel.Shown = false;
    }
}

/// <summary>Hides the bag tool in relayed fights.</summary>
public class BattUIControl : Component
{
    [Bound] public Node? bagTool;

    protected override void OnFirst()
    {
        if (Combat.IsRelayed) bagTool?.Shown = false;
    }
}

/// <summary>Five inputs for the layers of the background; each tells its text whenever that changes.</summary>
public class BackToolControl : Component
{
    [Bound] public TextInput backInput = null!, midInput = null!, forgroundInput = null!, roleInput = null!, groundInput = null!;

    protected override void OnMade()
    {
        Tell(backInput, StageEvents.BackToolControl_back);
        Tell(midInput, StageEvents.BackToolControl_mid);
        Tell(forgroundInput, StageEvents.BackToolControl_forground);
        Tell(roleInput, StageEvents.BackToolControl_roleinput);
        Tell(groundInput, StageEvents.BackToolControl_ground);
    }

    private static void Tell(TextInput input, string name) => input.Changed.Add(_ => DispatchMethod.dispatchEvent(name, input.Text));
}
