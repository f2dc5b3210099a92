using static Lantern.Game.Rhythm.DrumKeys;

namespace Lantern.Game.Rhythm;

public enum PianoInputState { fight, main, skill, gui }

/// <summary>How taps arrive: timed battle taps, keys collected until their release, skill keys, touches.</summary>
public enum PianoInputEventType { time, up, skill, touch }

/// <summary>The command table: which sequence of taps is which command, in the layout that the player has chosen.</summary>
public class PianoInputVo
{
    public const int DrumTaps = 4;

    // Note numbers of an external piano keyboard.
    public const string mBlackKeys = "|2-|4-|7-|9-|11-|14-|16-|19-|21-|23-|98-";
    public const string mWhiteKeys = "|1-|3-|5-|6-|8-|10-|12-|13-|15-|17-|18-|20-|22-|24-|119-";
    public const string mWhiteKeysRight = "|13-|15-|17-|18-|20-|22-|24-|275-", mWhiteKeysLeft = "|1-|3-|5-|6-|8-|10-|12-|276-";
    public const string mAllKeys = mBlackKeys + mWhiteKeys + "|32-";
    public const string mCloseKeyValue = "|2-|4-|7-|9-|11-|14-|16-|19-|21-|23-", mQueryKeyValue = mCloseKeyValue + "|49-";
    public const string mLeftArrowKeyValue = "|1-|3-|5-|6-|8-|10-|12-", mRightArrowKeyVlaue = "|13-|15-|17-|18-|20-|22-|24-";

    /// <summary>How each command is struck on two drums, T for Tiko and Z for Zum.</summary>
    public static readonly string AttackDrums = Drums("ZZTZ"), MarchDrums = Drums("TTTZ"), DefendDrums = Drums("TZZZ"),
        BreakDrums = Drums("TZTZ"), JumpDrums = Drums("TTZZ"), DodgeDrums = Drums("ZTTZ"), WeatherDrums = Drums("ZZZZ"),
        UltimateDrums = Drums("ZTZZ");

    /// <summary>All of them, in the order of the hints. A level's row counts them from 1.</summary>
    public static readonly string[] CommandDrums =
        [AttackDrums, MarchDrums, DefendDrums, BreakDrums, JumpDrums, DodgeDrums, WeatherDrums, UltimateDrums];

    public PianoInputState mState;
    public PianoInputEventType mEventType;
    public string[] mMove = [], mAttack = [], mDazhao = [], mDodge = [], mJump = [], mTouxi = [], mFanji = [], mShake = [], mSkill = [];
    public string[] mDefend = ["|1001|1001|1003|1004"], mWeather = [WeatherDrums];

    /// <summary>Seconds between two taps, for the layouts that do not follow the music.</summary>
    public readonly float[] mMoveMinTime = [0.25f, 0.25f, 0.25f], mMoveMaxTime = [0.7f, 0.7f, 0.7f],
        mAttackMinTime = [0.25f, 0.25f, 0.25f], mAttackMaxTime = [0.7f, 0.7f, 0.7f],
        mJumpMinTime = [0.25f, 0.25f, 0.25f], mJumpMaxTime = [0.7f, 0.7f, 0.7f],
        mDodgeMinTime = [0.25f, 0.25f, 0.25f], mDodgeMaxTime = [0.7f, 0.7f, 0.7f],
        mShakeMinTime = [0.25f, 0.25f, 0.25f], mShakeMaxTime = [0.7f, 0.7f, 0.7f],
        mWeatherMinTime = [0.25f, 0.25f, 0.25f], mWeatherMaxTime = [0.7f, 0.7f, 0.7f],
        mSkillMinTime = [0.25f, 0.25f, 0, 0], mSkillMaxTime = [0.7f, 0.7f, 0.5f, 0.5f];

    public PianoInputVo()
    {
        UseDrums();
        init();
    }

    /// <summary>Whether each command has a pad of its own. Kept for each role.</summary>
    public static bool OneButton
    {
        get => LocalDateManager.GetBoolById(LocalKey.Novice, true);
        set => LocalDateManager.SetBoolById(LocalKey.Novice, value);
    }

    /// <summary>Taps for a command in the one-button layout: 1, 2 or 4.</summary>
    public static int keyCount
    {
        get => LocalDateManager.GetIntById(LocalKey.newmodeIdx, 1);
        set => LocalDateManager.SetIntById(LocalKey.newmodeIdx, value);
    }

    /// <summary>A pad for each command, struck once, or two drums that call it in four beats.</summary>
    public static void ChooseLayout(bool oneButton)
    {
        PVEManager.Instance.newMode = oneButton;
        keyCount = oneButton ? 1 : DrumTaps;
        GameData.pianoController?.mVo?.init();
    }

    /// <summary>Rebuilds the sequences from the settings.</summary>
    public void init()
    {
        var taps = keyCount;
        if (taps == DrumTaps && !OneButton)
        {
            UseDrums();
            mDefend = [DefendDrums];
        }
        else if (taps is 1 or 2 or DrumTaps)
        {
            string[] Pad(string key) => [Repeated(key, taps)];
            (mMove, mAttack, mDazhao) = (Pad(Tiko), Pad(DrumKeys.Attack), Pad(Ultimate));
            mFanji = mDefend = Pad(DrumKeys.Defend);
            (mSkill, mJump, mDodge, mTouxi, mShake) = (Pad(Skill), Pad(DrumKeys.Jump), Pad(Zum), Pad(Break), Pad(StageObject));
        }
    }

    private void UseDrums()
    {
        (mMove, mAttack, mDazhao, mDodge) = ([MarchDrums], [AttackDrums], [UltimateDrums], [DodgeDrums]);
        (mJump, mTouxi, mFanji) = ([JumpDrums], [BreakDrums], [DefendDrums]);
        (mShake, mSkill) = ([Repeated(StageObject, DrumTaps)], [Repeated(Skill, 2) + Drums("TZ")]);
    }
}
