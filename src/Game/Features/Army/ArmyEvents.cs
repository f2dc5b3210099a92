namespace Lantern.Game.Features.Army;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class ArmyEvents
{
    public const string Add_BattleQueueModel = "Add_BattleQueueModel";
    public const string CARD_CS_OPENCARDWINDOW = "CARD_CS_OPENCARDWINDOW";
    public const string CLISE_BATTLEQUEUE_CHILD_VIEW = "CLISE_BATTLEQUEUE_CHILD_VIEW";
    public const string CS_UpdateDiscoveryPos = "CS_UpdateDiscoveryPos";
    public const string Extract_MODEL_ADD = "Extract_MODEL_ADD";
    public const string Extract_MODEL_REMOVE = "Extract_MODEL_REMOVE";
    public const string HIDE_LEVEL_SELECT_VIEW = "HIDE_LEVEL_SELECT_VIEW";
    public const string OPEN_MERCENARY_VIEW = "OPEN_MERCENARY_VIEW";
    public const string SHOW_LEVEL_SELECT_VIEW = "SHOW_LEVEL_SELECT_VIEW";
    public const string SOUND_UI = "SOUND_UI";
}
