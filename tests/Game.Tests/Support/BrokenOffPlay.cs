namespace Lantern.Game.Tests;

/// <summary>A play-through whose battle is cut short.</summary>
public abstract class BrokenOffPlay : BattlePlayThrough
{
    public enum Way { Leave, Restart, CloseWindow, ServerAway }

    /// <summary>Loses the window or the server, and comes back into the world.</summary>
    protected void CutOff(Way way)
    {
        switch (way)
        {
            case Way.CloseWindow:
                ReturnToTheWorld();
                break;
            case Way.ServerAway:
                StopServer();
                Until(() => Visible("btnRelogin"), seconds: 30);
                StartServer();
                Until(() => Sent(WorldEvents.CS_PlayerLoaded).Count == 2);
                break;
        }
    }
}
