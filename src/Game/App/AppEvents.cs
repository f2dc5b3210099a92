/*
 * Gives senders and listeners one shared constant for each name; the text of each constant equals
 * its own identifier, case included.
 */
namespace Lantern.Game.App;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class AppEvents
{
    public const string BGM_UI = "BGM_UI";
    public const string BREAK_PAGE_REMOVE = "BREAK_PAGE_REMOVE";
    /// <summary>
    /// Sent through RoleManager.Request with a prop's name, or with an area's finish name such as
    /// "RoomFinish" from ColorShowManager.
    /// </summary>
    public const string CS_GetItem = "CS_GetItem";
    public const string LOGIN_MODEL_ADD = "LOGIN_MODEL_ADD";
    public const string Loading_Play_End = "Loading_Play_End";
    public const string Loading_View_Remove = "Loading_View_Remove";
    public const string Loading_View_View = "Loading_View_View";
    public const string REGENERA_START = "REGENERA_START";
    public const string REGENERA_UPDATE_PROGRESS = "REGENERA_UPDATE_PROGRESS";
    public const string REGENERA_VIEW_ADD = "REGENERA_VIEW_ADD";
    public const string SC_ReplaceAccount = "SC_ReplaceAccount";
    public const string STARTING_LOGO_ADD = "STARTING_LOGO_ADD";
    public const string STARTING_LOGO_REMOVE = "STARTING_LOGO_REMOVE";
}
