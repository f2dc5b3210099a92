/*
 * Gives events and messages of the rhythm fight one shared spelling, so that a sender and a
 * listener which both use the constant cannot drift apart. Each value repeats its member's name
 * letter for letter, and nothing here sends, listens or keeps state. The values are compile-time
 * constants, so code built separately keeps the old text until it is rebuilt. The list is sorted
 * by name without regard to case.
 */
namespace Lantern.Game.Rhythm;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class RhythmEvents
{
    /// <summary>
    /// Mixed case belongs to the text: string equality in C# tells "AIControlMusic" from
    /// "AICONTROLMUSIC".
    /// </summary>
    public const string AIControlMusic = "AIControlMusic";
    public const string ATTACK_TIPS = "ATTACK_TIPS";
    public const string BATTLE_KEY_INPUT_RESULT = "BATTLE_KEY_INPUT_RESULT";
    public const string BATTLE_LIANJI_STATE = "BATTLE_LIANJI_STATE";
    /// <summary>
    /// COMMOND is spelled so in the value too. Anything that writes this text out by hand must
    /// match it, so change the spelling on all sides together or not at all.
    /// </summary>
    public const string BATTLE_RESET_COMMOND_IN_TIME = "BATTLE_RESET_COMMOND_IN_TIME";
    public const string CS_BATTLE_COMMOND_GROUP_RESULT = "CS_BATTLE_COMMOND_GROUP_RESULT";
    public const string CS_IsFever = "CS_IsFever";
    public const string DAZHAO_BACKGROUD_SOUND = "DAZHAO_BACKGROUD_SOUND";
    public const string EXIT_FEVER_ACTION_SOUND = "EXIT_FEVER_ACTION_SOUND";
    public const string FAIL_COMMON_SOUND = "FAIL_COMMON_SOUND";
    public const string FANGYU_TIPS = "FANGYU_TIPS";
    public const string FEVER_ACTION_SOUND = "FEVER_ACTION_SOUND";
    public const string FEVER_BACKGROUD_SOUND = "FEVER_BACKGROUD_SOUND";
    public const string FIGHT_VICTORYR_AUDIO = "FIGHT_VICTORYR_AUDIO";
    public const string FOURTH_INPUT_OVERLAP_SOUND = "FOURTH_INPUT_OVERLAP_SOUND";
    public const string LEFT_TIKO_SOUND = "LEFT_TIKO_SOUND";
    public const string LIANJI_HIDE = "LIANJI_HIDE";
    public const string NORMAL_ACTION_SOUND = "NORMAL_ACTION_SOUND";
    public const string OUTOF_ALTERIDLE_DISTANCE_TIPS = "OUTOF_ALTERIDLE_DISTANCE_TIPS";
    public const string PIANO_EXIT_GAME = "PIANO_EXIT_GAME";
    public const string PIANO_INPUT_ATTACK = "PIANO_INPUT_ATTACK";
    /// <summary>
    /// Begins with the whole text of PIANO_INPUT_ATTACK but is a different name, so compare
    /// complete names and not prefixes. The same holds for PIANO_INPUT_MOVE and
    /// PIANO_INPUT_MOVE_CMD_KEY.
    /// </summary>
    public const string PIANO_INPUT_ATTACK_CMD_KEY = "PIANO_INPUT_ATTACK_CMD_KEY";
    public const string PIANO_INPUT_BUTTON2 = "PIANO_INPUT_BUTTON2";
    public const string PIANO_INPUT_DAZHAO = "PIANO_INPUT_DAZHAO";
    public const string PIANO_INPUT_DEFEND = "PIANO_INPUT_DEFEND";
    public const string PIANO_INPUT_DODGE = "PIANO_INPUT_DODGE";
    public const string PIANO_INPUT_HAPPY_RUN = "PIANO_INPUT_HAPPY_RUN";
    public const string PIANO_INPUT_JUMP = "PIANO_INPUT_JUMP";
    public const string PIANO_INPUT_MOVE = "PIANO_INPUT_MOVE";
    public const string PIANO_INPUT_MOVE_CMD_KEY = "PIANO_INPUT_MOVE_CMD_KEY";
    public const string PIANO_INPUT_SHAKE = "PIANO_INPUT_SHAKE";
    public const string PIANO_INPUT_TIKO_KEY = "PIANO_INPUT_TIKO_KEY";
    public const string PIANO_INPUT_WRONG_BUTTON = "PIANO_INPUT_WRONG_BUTTON";
    public const string PIANO_INPUT_ZUM_KEY = "PIANO_INPUT_ZUM_KEY";
    public const string PIANO_PAUSE_GAME = "PIANO_PAUSE_GAME";
    public const string PLAY_CHONGFENG = "PLAY_CHONGFENG";
    public const string POFANG_TIPS = "POFANG_TIPS";
    public const string RIGHT_ZUM_SOUND = "RIGHT_ZUM_SOUND";
    public const string SOUND_UI_Imm = "SOUND_UI_Imm";
    public const string UI_SUCCESS_PIANO_END = "UI_SUCCESS_PIANO_END";
    public const string UI_UPDATE_PIANO_LIST = "UI_UPDATE_PIANO_LIST";
    public const string UpdateSingleCommand = "UpdateSingleCommand";
    public const string WeatherPowerPointControllerAddPoint = "WeatherPowerPointControllerAddPoint";
}
