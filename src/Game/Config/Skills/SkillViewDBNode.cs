/*
 * Holds a skill's look as whole numbers, without logic, from the ready stage through attack,
 * flight and hit to death and sounds. A column that is never set stays 0, so a reader can't tell
 * it from a written 0.
 */
namespace Lantern.Game.Config;

/// <summary>The ready, attack, flight and hit stages of a skill's look.</summary>
public class SkillViewDBNode
{
    /// <summary>
    /// ScriptRows.Read must get "Id" as its keyColumn for this class. Its default "id" matches no
    /// property, since RowColumns only tries a small first letter in place of a capital, and the
    /// key would then be skipped without an error.
    /// </summary>
    public int Id { get; set; }
    public string Name { get; set; } = "";
    public int PlayMode { get; set; }
    public int ReadyActionList { get; set; }
    public int ReadyMagicDelay { get; set; }
    public int ReadyMagicLoopTimes { get; set; }
    public int ReadyMagicPart { get; set; }
    public int AttackActionList { get; set; }
    public int AttackMagicID { get; set; }
    public int AttackMagicDelay { get; set; }
    public int AttackMagicLoopTimes { get; set; }
    public int AttackMagicPart { get; set; }
    public int TrackMagicType { get; set; }
    public int TrackMagicBindType { get; set; }
    public int TrackMagicID { get; set; }
    /// <summary>
    /// RowColumns matches the exact spelling, so renaming this property would cut it off from a
    /// column so named.
    /// </summary>
    public int TragckTailMagicID { get; set; }
    public int TrackMagicDelay { get; set; }
    public int TrackMagicFlySpeed { get; set; }
    public int TrackMagicCreateTimes { get; set; }
    public int TrackMagicCreateInterval { get; set; }
    public int TrackMagicLifeTime { get; set; }
    public int HitActionList { get; set; }
    public int HitMagicID { get; set; }
    public int HitMagicDelay { get; set; }
    public int WoundAdjustDir { get; set; }
    public int DitherType { get; set; }
    public int DitherRange { get; set; }
    public int DeadType { get; set; }
    public int DeadFlyV { get; set; }
    public int DeadFlyA { get; set; }
    public int DeadMagicID { get; set; }
    public int ReadySound { get; set; }
    public int ReadySoundLoop { get; set; }
    public int AttackSound { get; set; }
    public int AttackSoundLoop { get; set; }
    public int HitSound { get; set; }
}
