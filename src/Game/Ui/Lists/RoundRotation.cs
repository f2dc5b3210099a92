namespace Lantern.Game.Ui;

/// <summary>A selector wheel with three positions; each has an icon that stays upright and a layer that it shows.</summary>
public class RoundRotation : Component
{
    public const float StepAngle = 53.15f;
    private const int TitleText = 79998;
    private const float SettleSeconds = 0.2f, SettleAngle = 25.4f;

    [Bound] public Node IconA = null!, IconB = null!, IconC = null!;
    [Bound] public Node LayerA = null!, LayerB = null!, LayerC = null!;
    [Bound] public Label L_LabelI = null!;
    [Bound] public FadeTween PurpleLight = null!;

    /// <summary>Groups of details; after each turn only D is shown.</summary>
    [Bound] public Node? G_GroupA, G_GroupB, G_GroupC, G_GroupD, G_GroupE, G_GroupF;

    public float Speed = 100;                       // degrees per second
    public float Angle = -StepAngle;
    public int State;

    private bool _turning;

    private Node[] Icons => [IconA, IconB, IconC];
    private Node[] Layers => [LayerA, LayerB, LayerC];

    [Op] public void RotationUp() => TurnTo(State + 1);
    [Op] public void RotationDown() => TurnTo(State - 1);

    /// <summary>When the player lets go of the wheel, the layer nearest to its angle is shown.</summary>
    [Op]
    public void OnRound(bool pressed)
    {
        if (pressed) PurpleLight.Forward();
        else Later(WaitRound, SettleSeconds);
    }

    public void WaitRound()
    {
        var angle = MathF.IEEERemainder(Node.Angles.Z, 360);
        RotateEnd(angle < -SettleAngle ? 0 : angle > SettleAngle ? 2 : 1);
    }

    public void SonRotation()
    {
        foreach (var icon in Icons) icon.WorldAngles = Vector3.Zero;
    }

    protected override void OnFirst()
    {
        ShowAngle(Angle);
        L_LabelI.SetText(TitleText, State);
    }

    // Past either end the wheel stays as it is, but the light still flashes.
    private void TurnTo(int state)
    {
        if (_turning) return;
        PurpleLight.Forward();
        if (state is < 0 or > 2)
        {
            Later(PurpleLight.Back, SettleSeconds);
            return;
        }
        _turning = true;
        Icons[State].Get<ScaleTween>()?.Back();
        Icons[state].Get<ScaleTween>()?.Forward();
        Node.Change(Angle, (state - 1) * StepAngle, StepAngle / Speed, ShowAngle).Done.Add(_ =>
        {
            (State, _turning) = (state, false);
            RotateEnd(state);
        });
    }

    private void ShowAngle(float angle)
    {
        Node.Angles = new Vector3(0, 0, Angle = angle);
        SonRotation();
    }

    private void RotateEnd(int shownLayer)
    {
        foreach (var (place, layer) in Layers.Index()) layer.Shown = place == shownLayer;
        Active.AllSetActive(false, G_GroupA, G_GroupB, G_GroupC, G_GroupE, G_GroupF);
        G_GroupD?.Shown = true;
        L_LabelI.SetText(TitleText, State);
        PurpleLight.Back();
    }
}
