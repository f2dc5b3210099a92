namespace Lantern.Game.Features.Economy;

/// <summary>
/// Announces each feature that has opened. Then a light flies to its door, and the feature's gift is claimed. The city can be used
/// meanwhile. A feature that the player has already been told of only gets the light.
/// </summary>
public class ActiveSystemAnimation : UIBaseView
{
    /// <summary>The seconds for reading, before the light sets off.</summary>
    private const float lightTime = 1.5f;

    private const float FlightSeconds = 0.7f, LandingSeconds = 0.3f;
    private const float SmallLight = 0.6f;

    [Bound] public Label m_SystemName = null!;
    [Bound] public Picture m_Icon = null!;
    [Bound] public Node m_Card = null!, lightPoint = null!;

    public override bool IsOverlay => true;

    public ActiveSystemAnimation() => (m_UIBaseType, m_UIOperateType) = (UIBaseType.ActiveSystemAnimation, UIOperateType.NoBoxCollider);

    private static MainViewButton? City => UIManager.Instance.GetView(UIBaseType.MainView) as MainViewButton;

    public void ClosePanel() => UIManager.Instance.ClosePanel(UIConfig.ActiveSystemAnimation);

    protected override void OnInit() => Run(Announce(_data as List<OpenFunctionDBNode> ?? []));

    // When a window opens or a fight begins, the remaining announcements wait until the city is free again.
    protected override void OnFrame()
    {
        if (City is { IsUncovered: false }) ClosePanel();
    }

    private IEnumerator<Rest> Announce(List<OpenFunctionDBNode> listInfo)
    {
        var startPos = lightPoint.Position;
        foreach (var row in listInfo)
        {
            var isTold = ActiveSystemVo.Instance.DicActiveSystemInfos[row.id].isTold;
            (m_SystemName.Text, m_Icon.Name) = (this.GetText(row.nameID), $"{row.icon}");
            (lightPoint.Shown, lightPoint.Position, lightPoint.Scale, m_Card.Scale) = (true, startPos, Vector3.Zero, Vector3.Zero);
            if (!isTold) m_Card.ScaleTo(Vector3.One, LandingSeconds, Ease.OutBack);
            lightPoint.ScaleTo(new Vector3(isTold ? SmallLight : 1), LandingSeconds, Ease.OutBack);
            AudioManager.Instance.PlaySound(AudioType.Sound_UI, "Skillposition_unlock_01_001");
            yield return Rest.Seconds(isTold ? LandingSeconds : lightTime);
            DispatchMethod.dispatchEvent(EconomyEvents.CC_OPENFUNCTION, row.id);

            var door = City?.DoorOf(row);
            m_Card.ScaleTo(Vector3.Zero, LandingSeconds, Ease.InBack);
            lightPoint.ScaleTo(new Vector3(0.4f), FlightSeconds);
            if (door != null) lightPoint.MoveTo(Node.FromWorld(door.WorldPosition) with { Z = 0 }, FlightSeconds, Ease.InOut);
            yield return Rest.Seconds(FlightSeconds);

            DispatchMethod.dispatchEvent(EconomyEvents.CC_GIVE_OPENFUNCTION_REWARD, row.id);
            lightPoint.Shown = false;
            if (door?.Get<AdventureEntry>() != null) City?.Ontips();
            door?.Change(0, MathF.PI, LandingSeconds, angle => door.Scale = new Vector3(1 + 0.25f * MathF.Sin(angle)));
            yield return Rest.Seconds(LandingSeconds);
        }
        ClosePanel();
    }
}
