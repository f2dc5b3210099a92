namespace Lantern.Game.Rhythm;

/// <summary>Makes the beat visible on its node: a flash, a pulse or a sway. All but a sway shake after a missed tap.</summary>
public partial class KesuFlicker : UIBasePanel
{
    public const string AlwaysLight = "KesuFlickerAlwaysLight";

    private const float ShakeSeconds = 0.3f, ShakeReach = 10, ShakeRate = 80;
    private static readonly Color Gold = new(1, 0.843f, 0);

    /// <summary>Pulse the scale, or sway sideways, instead of flashing.</summary>
    public bool isButton, isBG;

    /// <summary>The node is a unit, which pulses only while it idles.</summary>
    public bool isRole;

    /// <summary>A pulse rests while the lights are held on.</summary>
    public bool needOverLight = true;

    /// <summary>The reach of the pulse; a hundredth of that of the sway.</summary>
    public Vector3 scale = new(0.1f);

    /// <summary>The lights are held on while the army answers.</summary>
    public bool isOverLight;

    /// <summary>The scale at rest.</summary>
    public Vector3 initScale = Vector3.One;

    private Widget? _widget;
    private Vector3 _initPos;
    private float? _shakeEnds;

    /// <summary>How far a flash has faded at a phase of the beat; from 1 on it is gone.</summary>
    public static float Faded(float phase) => phase < 0.1f ? 0 : phase > 0.9f ? 1 : (phase - 0.1f) * 2.5f;

    protected override void OnInit()
    {
        (_widget, initScale, _initPos) = (Node.Get<Widget>(), Node.Scale, Node.Position);
        MeasureTrack();
    }

    protected override void RegistEvent()
    {
        Listen(RhythmEvents.BATTLE_COMMOND_SINGLE_RESULT, OnTap);
        Listen(AlwaysLight, OnAlwaysLight);
        Listen(RhythmEvents.PLAY_CHONGFENG, OnCommand);
    }

    protected override void OnFrame()
    {
        Shake();
        if (isRole && Node.Get<Role>()?.mRoleState is not (RoleState.Idle or RoleState.AlterIdle)) return;
        var faded = Math.Min(Faded(Beat.Phase), 1);
        if (isMetronome) MoveMarker();
        else if (isBG) Node.Position = _initPos + Vector3.UnitX * scale.X * 100 * (faded - 0.5f);
        else if (isButton || isRole) Node.Scale = initScale + (needOverLight && isOverLight ? Vector3.Zero : (1 - faded) * scale);
        else _widget?.Color = isOverLight ? Gold with { A = 0.3f * (1 - faded) } : new Color(1, 1, 1, 1 - faded);
    }

    private void Shake()
    {
        if (_shakeEnds is not { } end) return;
        if (Now.Game >= end) _shakeEnds = null;
        Node.Position = _initPos + Vector3.UnitX * (_shakeEnds == null ? 0 : ShakeReach * MathF.Sin((end - Now.Game) * ShakeRate));
    }

    private void OnTap(object? result)
    {
        if (isMetronome)
        {
            if (endObj != null && result is < (int)BattleCommondSingleResult.BAD) Replay("dianji@Effect");
        }
        else if (!isBG && result is (int)BattleCommondSingleResult.BAD)
        {
            // A unit may have walked since.
            if (isRole && _shakeEnds == null) _initPos = Node.Position;
            _shakeEnds = Now.Game + ShakeSeconds;
        }
    }

    private void OnAlwaysLight(object? on) => isOverLight = on is true;
}
