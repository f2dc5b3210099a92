namespace Lantern.Game.Items;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class ItemsEvents
{
    public const string CC_BAG_UPDATE_DATA = "CC_BAG_UPDATE_DATA";
    public const string CC_ChangeToggleUI = "CC_ChangeToggleUI";
    public const string OPEN_BAG_VIEW = "OPEN_BAG_VIEW";
}
