/*
 * Holds one record of a foe's level numbers as plain settable properties, with no checks or logic
 * of its own. The names mix cases, as in power and Parry, so a lookup by name such as
 * CommonFunction.ReSolveValue makes must match the case exactly.
 */
namespace Lantern.Game.Config;

/// <summary>A foe's numbers per level in whole values.</summary>
public class FoeLevelAttributeDB
{
    public int Id { get; set; }
    public int Level { get; set; }
    public int power { get; set; }
    public int energyWeight { get; set; }
    public int Parry { get; set; }
    public int ParryDef { get; set; }
    public int ParryPower { get; set; }
    public int Cri { get; set; }
    public int CriDf { get; set; }
    public int CriAdd { get; set; }
    public int DamageAdd { get; set; }
    public int DefAdd { get; set; }
    public int Hope { get; set; }
    public int Brave { get; set; }
    public int Justice { get; set; }
    public int MoveSpeed { get; set; }
    public int AlertDistance { get; set; }
    public int SeeDistance { get; set; }
    public int WalkWeight { get; set; }
    public int BackWeight { get; set; }
    public int BreakHurtRate { get; set; }
    public int AttackWeight { get; set; }
    public int AttackHealRate { get; set; }
    public int BreakDamageRate { get; set; }
    public int ReturnDamageRate { get; set; }
    public int DefenceDamageRate { get; set; }
    /// <summary>
    /// Hp, At and Df are float, unlike the int properties above, so they can hold fractions.
    /// </summary>
    public float Hp { get; set; }
    public float At { get; set; }
    public float Df { get; set; }
}
