namespace Lantern.Game.Tests;

/// <summary>A play-through whose battle is cut short.</summary>
public abstract class BrokenOffPlay : BattlePlayThrough
{
    public enum Way { Leave, Restart, CloseWindow, Break, ServerAway }

    /// <summary>Loses the window, the connection or the server, and comes back into the world.</summary>
    protected void CutOff(Way way)
    {
        switch (way)
        {
            case Way.CloseWindow:
                ReturnToTheWorld();
                break;
            case Way.Break:
                Server.DropConnections();
                ComeBack();
                break;
            case Way.ServerAway:
                StopServer();
                Until(() => Visible("btnRelogin"), seconds: 30);
                StartServer();
                ComeBack();
                break;
        }
    }

    // Behind a curtain, or after three tries, the game asks for a new login; else it finds its way back by itself.
    private void ComeBack()
    {
        bool IsBack() => Sent(WorldEvents.CS_PlayerLoaded).Count == 2;
        Until(() => IsBack() || Visible("btnRelogin"));
        if (IsBack()) return;
        TapWhenShown("btnRelogin");
        PressStart();
        UntilInTheWorld();
    }
}
