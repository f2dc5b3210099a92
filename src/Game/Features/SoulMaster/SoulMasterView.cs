namespace Lantern.Game.Features.SoulMaster;

/// <summary>Opens the level-up page, and works out what the attribute screens show.</summary>
public partial class SoulMasterView : ViewBase<SoulMasterModule>
{
    /// <summary>Fixed messages pass through here; they are shown as written.</summary>
    public static string GetText(string text) => text;

    public void Revert()
    {
    }
}
