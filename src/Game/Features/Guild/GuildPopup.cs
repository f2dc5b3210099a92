namespace Lantern.Game.Features.Guild;

/// <summary>A window over the guild's window. It closes with that one, or at one of its own events.</summary>
public abstract class GuildPopup : UIBaseView
{
    private readonly string[] _closers;

    protected GuildPopup(params string[] closers) => (_closers, m_UIBaseType) = (closers, UIBaseType.GuildView);

    protected static FamilyVo Store => FamilyVo.Instance;

    [Op] public override void OnClose() => CloseView();

    protected override void RegistEvent()
    {
        foreach (var closer in _closers.Append(GuildEvents.Family_MODEL_REMOVE).Append(FamilyCreatePanel.QUIT))
            Listen(closer, _ => OnClose());
    }
}
