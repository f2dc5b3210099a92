namespace Lantern.Game.BattleUi;

// The speed button. The music keeps its tempo at every speed.
public partial class BattleUIView
{
    public enum FightSpeed { one = 1, two, three, END }

    /// <summary>Game seconds for which the button ignores clicks after one.</summary>
    public const float CLICKTIMELIMIT = 1;

    private const string SpeedSetting = "FightScale";

    [Bound] public Picture SpeedUpObg = null!;

    /// <summary>Part of the drums' layout: with the pads, the button is enough.</summary>
    [Bound] public Node speedSlider = null!;

    /// <summary>The step that the next click applies.</summary>
    public int oper = (int)FightSpeed.one;

    private bool _clicked;
    private float _clickTime;

    // An ultimate goes on at the present speed.
    private static bool IsSpeedKept => GameData.pianoController is { mBDaZhaoInputState: true };

    [Op]
    public void OnSpeedUp()
    {
        if (_clicked || IsSpeedKept || Now.Scale == 0 || FightManager.Current is not { isFighting: true } fight) return;
        if (oper is < (int)FightSpeed.one or >= (int)FightSpeed.END) oper = (int)FightSpeed.one;
        SpeedUpObg.Name = "Btn_x" + oper;
        fight.setFightScale(oper);
        LocalDateManager.SetIntById(SpeedSetting, oper);
        AudioManager.Instance.SetSpeed(AudioType.Sound_Skill, oper);
        _clicked = true;
        oper++;
    }

    // The slider beside the two drums sets a speed of its own, near the usual one.
    private void OnSlider(object? _)
    {
        (SpeedUpObg.Name, oper) = ("Btn_x1", (int)FightSpeed.two);
        AudioManager.Instance.SetSpeed(AudioType.Sound_Skill, (int)FightSpeed.one);
    }

    private IEnumerator<Rest> InitSpeedUp()
    {
        oper = LocalDateManager.GetIntById(SpeedSetting);
        if (oper > (int)FightSpeed.one) FirstTimes.OnFasterAsUsual();
        yield return Rest.Until(() => Now.Scale > 0);       // the pause menu may open first
        OnSpeedUp();
    }

    private void LimitClickSpeed()
    {
        if (_clicked && (_clickTime += Now.GameStep) > CLICKTIMELIMIT) (_clicked, _clickTime) = (false, 0);
        SpeedUpObg.Node.Get<Button>()?.Enabled = !IsSpeedKept;
    }
}
