/*
 * Holds the string keys by which the drum game's events are raised and heard, so that both ends of
 * an event can share one constant. Each value repeats the name of its constant, which keeps the
 * keys distinct from one another. DispatchMethod.dispatchEvent takes such a key as plain text:
 * DrumScene raises one whenever a scene root is made, and DrumBox.LoadMenu accepts one as a
 * parameter and raises it after the menu has loaded.
 */
namespace Lantern.Game.Legacy.Drum;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class DrumEvents
{
    public const string FIGHT_LINE_MODEL_ADD_BALL = "FIGHT_LINE_MODEL_ADD_BALL";
    public const string FIGHT_LINE_MODEL_ADD_LINE_GRAY = "FIGHT_LINE_MODEL_ADD_LINE_GRAY";
    public const string FIGHT_LINE_VIEW_ADD = "FIGHT_LINE_VIEW_ADD";
    public const string FIGHT_LINE_VIEW_REMOVE = "FIGHT_LINE_VIEW_REMOVE";
    public const string FIGHT_RESULT_VIEW_ADD = "FIGHT_RESULT_VIEW_ADD";
    /// <summary>
    /// Spelled REMVOE in the value as well as in the name, so text written out by hand matches only
    /// with the same letters.
    /// </summary>
    public const string FIGHT_RESULT_VIEW_REMVOE = "FIGHT_RESULT_VIEW_REMVOE";
    public const string FIGHT_PAUSE_MODEL_ADD = "FIGHT_PAUSE_MODEL_ADD";
    public const string FIGHT_PAUSE_MODEL_REMOVE = "FIGHT_PAUSE_MODEL_REMOVE";
    public const string FIGHT_RESULT_CHANGE_SCEEN = "FIGHT_RESULT_CHANGE_SCEEN";
    public const string GUI_BON_SOUND = "GUI_BON_SOUND";
    public const string GUI_CURRENT_STEP_OVER = "GUI_CURRENT_STEP_OVER";
    public const string GUI_DYCOMMAND_ERROR = "GUI_DYCOMMAND_ERROR";
    public const string GUI_DYCOMMAND_RIGHT = "GUI_DYCOMMAND_RIGHT";
    public const string GUI_FIGHT_ATTACK_ADD = "GUI_FIGHT_ATTACK_ADD";
    public const string GUI_FIGHT_EXIT = "GUI_FIGHT_EXIT";
    public const string GUI_FIGHT_MOVE_ADD = "GUI_FIGHT_MOVE_ADD";
    public const string GUI_FIGHT_PAUSE = "GUI_FIGHT_PAUSE";
    public const string GUI_FIGHT_SKILL_ADD = "GUI_FIGHT_SKILL_ADD";
    public const string GUI_FIGHT_SKIP = "GUI_FIGHT_SKIP";
    public const string GUI_JACK_SOUND = "GUI_JACK_SOUND";
    public const string GUI_LEVEL_ADD = "GUI_LEVEL_ADD";
    /// <summary>
    /// Raised by DrumScene.OnMade after DrumBox.ClearViews, so a screen that a listener then makes
    /// through DrumBox.Show is not swept away with those of the scene before.
    /// </summary>
    public const string GUI_MODEL_ADD = "GUI_MODEL_ADD";
    public const string GUI_NEXT_STEP = "GUI_NEXT_STEP";
    public const string GUI_ROLE_SELECT_ADD = "GUI_ROLE_SELECT_ADD";
    public const string GUI_TIKO_SOUND = "GUI_TIKO_SOUND";
    public const string GUI_ZUM_SOUND = "GUI_ZUM_SOUND";
    public const string LEVEL_MODEL_ADD = "LEVEL_MODEL_ADD";
    /// <summary>
    /// A separate key from GUI_BON_SOUND: raising one does not reach listeners of the other.
    /// </summary>
    public const string PIANO_INPUT_BON_SOUND = "PIANO_INPUT_BON_SOUND";
    public const string PIANO_INPUT_JACK_SOUND = "PIANO_INPUT_JACK_SOUND";
    public const string ROLE_SELECT_BUY_MODEL_ADD = "ROLE_SELECT_BUY_MODEL_ADD";
    public const string ROLE_SELECT_BUY_MODEL_REMOVE = "ROLE_SELECT_BUY_MODEL_REMOVE";
    public const string ROLE_SELECT_MODEL_ADD = "ROLE_SELECT_MODEL_ADD";
    /// <summary>
    /// Differs from ROLE_SELECT_BUY_MODEL_ADD mainly in word order. Both are strings, so the
    /// compiler accepts either one in place of the other.
    /// </summary>
    public const string ROLE_SELECT_MODEL_BUY_CHILD_ADD = "ROLE_SELECT_MODEL_BUY_CHILD_ADD";
    public const string ROLE_SELECT_MODEL_BUY_CHILD_CHANGE_ROLE = "ROLE_SELECT_MODEL_BUY_CHILD_CHANGE_ROLE";
    public const string ROLE_SELECT_MODEL_BUY_CHILD_REMOVE = "ROLE_SELECT_MODEL_BUY_CHILD_REMOVE";
    public const string ROLE_SELECT_MODEL_REMOVE = "ROLE_SELECT_MODEL_REMOVE";
    public const string ROLE_SELECT_MODEL_UPDATE = "ROLE_SELECT_MODEL_UPDATE";
    public const string ROLE_SELECT_UPDATE_MONERY = "ROLE_SELECT_UPDATE_MONERY";
    public const string ROLE_SELECT_UPDATE_ROLE_LEVEL = "ROLE_SELECT_UPDATE_ROLE_LEVEL";
    public const string ROLE_SELECT_UPGRADE_ADD = "ROLE_SELECT_UPGRADE_ADD";
    public const string ROLE_SELECT_UPGRADE_QUERY = "ROLE_SELECT_UPGRADE_QUERY";
    public const string ROLE_SELECT_UPGRADE_REMOVE = "ROLE_SELECT_UPGRADE_REMOVE";
    public const string ROLE_SPACE_VIEW_ADD = "ROLE_SPACE_VIEW_ADD";
    public const string ROLE_SPACE_VIEW_REMOVE = "ROLE_SPACE_VIEW_REMOVE";
    public const string START_FIGHT = "START_FIGHT";
}
