namespace Lantern.Game.BattleUi;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class BattleUiEvents
{
    public const string AUTO_FIGHT_INPUT = "AUTO_FIGHT_INPUT";
    public const string BATTLE_COMMOND_FIRST_CORRECT_INPUT = "BATTLE_COMMOND_FIRST_CORRECT_INPUT";
    public const string BATTLE_DAZHAO_LIANJI_INPUT_VIEW_SHOW = "BATTLE_DAZHAO_LIANJI_INPUT_VIEW_SHOW";
    public const string BATTLE_RESULT_MODEL_REMOVE = "BATTLE_RESULT_MODEL_REMOVE";
    public const string BattleUIExpeditionUpdateQueue = "BattleUIExpeditionUpdateQueue";
    public const string ENTER_MAIN_SCENE = "ENTER_MAIN_SCENE";
    public const string FIGHT_FAILURE_AUDIO = "FIGHT_FAILURE_AUDIO";
    public const string PVE_UPDATE_HEAD_BLOOD = "PVE_UPDATE_HEAD_BLOOD";
}
