namespace Lantern.Game.BattleUi;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class BattleUiEvents
{
    public const string BATTLE_RESULT_MODEL_REMOVE = "BATTLE_RESULT_MODEL_REMOVE";
}
