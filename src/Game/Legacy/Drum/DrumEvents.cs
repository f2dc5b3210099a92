namespace Lantern.Game.Legacy.Drum;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class DrumEvents
{
    public const string FIGHT_LINE_MODEL_ADD_BALL = "FIGHT_LINE_MODEL_ADD_BALL";
    public const string FIGHT_LINE_MODEL_ADD_LINE_GRAY = "FIGHT_LINE_MODEL_ADD_LINE_GRAY";
    public const string FIGHT_LINE_VIEW_ADD = "FIGHT_LINE_VIEW_ADD";
    public const string FIGHT_LINE_VIEW_REMOVE = "FIGHT_LINE_VIEW_REMOVE";
    public const string FIGHT_RESULT_VIEW_REMVOE = "FIGHT_RESULT_VIEW_REMVOE";
    public const string GUI_CURRENT_STEP_OVER = "GUI_CURRENT_STEP_OVER";
    public const string GUI_FIGHT_EXIT = "GUI_FIGHT_EXIT";
    public const string GUI_NEXT_STEP = "GUI_NEXT_STEP";
    public const string LEVEL_MODEL_ADD = "LEVEL_MODEL_ADD";
    public const string ROLE_SELECT_MODEL_ADD = "ROLE_SELECT_MODEL_ADD";
}
