namespace Lantern.Game.Battle.Actors;

// The attribute row that the server sends for a unit.
public partial class RoleVo
{
    public float HP { get; set; }
    public float HPInc { get; set; }
    public float ATMin { get; set; }
    public float ATMax { get; set; }
    public float ATInc { get; set; }
    public int ATMasterhand { get; set; }
    public int ATOffhand { get; set; }
    public int ATMasterhandMin { get; set; }
    public int ATMasterhandMax { get; set; }
    public int ATOffhandMin { get; set; }
    public int ATOffhandMax { get; set; }
    public float DF { get; set; }
    public float DFInc { get; set; }
    public float SummonStr { get; set; }
    public float SummonStrinc { get; set; }
    public float Shields { get; set; }
    public float ShieldsInc { get; set; }
    public float Piercing { get; set; }
    public int Strength { get; set; }
    public int Agile { get; set; }
    public int Stamina { get; set; }
    public int Fortunate { get; set; }
    public int Spirit { get; set; }
    public int Wristforce { get; set; }
    public float Parry { get; set; }
    public float ParryPower { get; set; }
    public float ParryMax { get; set; }
    public float Crit { get; set; }
    public float CriStr { get; set; }
    public float CriMax { get; set; }
    public float Dodge { get; set; }
    public float DodgeMax { get; set; }
    public float Crec { get; set; }
    public float CrecMax { get; set; }
    public float GenatDam { get; set; }
    public float Attsp { get; set; }
    public float AttspMax { get; set; }
    public float DotDam { get; set; }
    public float DotRes { get; set; }
    public float TherDam { get; set; }
    public float ContimeDam { get; set; }
    public float ContimeMax { get; set; }
    public float ConrecDam { get; set; }
    public float ConrecMax { get; set; }
    public float HpsucRat { get; set; }
    public float DamrefEff { get; set; }
    public float DamrefMax { get; set; }
    public float AddAT { get; set; }
    public float AddDF { get; set; }
    public float FullDam { get; set; }
    public float SpellDam { get; set; }
    public float PhyDam { get; set; }
    public float FireDam { get; set; }
    public float IceDam { get; set; }
    public float WindDam { get; set; }
    public float ThunderDam { get; set; }
    public float LightDam { get; set; }
    public float DarkDam { get; set; }
    public float FullRes { get; set; }
    public float SpellRes { get; set; }
    public float PhyRes { get; set; }
    public float FireRes { get; set; }
    public float IceRes { get; set; }
    public float WindRes { get; set; }
    public float ThunderRes { get; set; }
    public float LightRes { get; set; }
    public float DarkRes { get; set; }
    public float FireResmax { get; set; }
    public float IceResmax { get; set; }
    public float WindResmax { get; set; }
    public float ThunderResmax { get; set; }
    public float LightResmax { get; set; }
    public float DarkResmax { get; set; }
    public float AppFirat { get; set; }
    public float AppIceat { get; set; }
    public float AppWinat { get; set; }
    public float AppThuat { get; set; }
    public float AppLigat { get; set; }
    public float AppDarat { get; set; }
    public int HPRec { get; set; }
    public int ShieldsSta { get; set; }
    public int ShieldsSde { get; set; }
    public int HPDef { get; set; }
    public int MoveSpeed { get; set; }
    public int AttackmoveSpeed { get; set; }
    public int AttributeconfigId { get; set; }
    public int Station { get; set; }
    public int VocationType { get; set; }
    public long Identity { get; set; }
    public int Faction { get; set; }
    public int View { get; set; }
    public int ATDis { get; set; }
    public int State { get; set; }
    public double PositionX { get; set; }
    public double PositionY { get; set; }
    public double PositionZ { get; set; }
    public int Fight { get; set; }
    public string FeverSkills { get; set; } = "";
    public double Timescale { get; set; }
    public float Modelsize { get; set; }
    public string Buffs { get; set; } = "";
    public float FsmState { get; set; }
    public string ActiveSkill { get; set; } = "";
    public int BuffsMax { get; set; }
    public ulong Exp { get; set; }
    public ulong MaxExp { get; set; }
    public string SoldierList { get; set; } = "";
    public string HeroList { get; set; } = "";
    public int FreePoint { get; set; }
    public byte TeamCaptain { get; set; }
    public float SummonCdres { get; set; }
    public float SummonDmgadd { get; set; }
    public float SummonDmgres { get; set; }
    public int Money { get; set; }
    public int Gold { get; set; }
    public int FightScore { get; set; }
    public int ArenaMoney { get; set; }
    public string PickCard { get; set; } = "";
    public int PhyPower { get; set; }
    public int Vip { get; set; }
    public int GuildContribution { get; set; }
    public int exchangeGold { get; set; }
    public int TotalBattle { get; set; }
    public int ArenaTimes { get; set; }
    public int GuildWarPos { get; set; }
    public byte IsGuildWarFighting { get; set; }
    public int GuildPictureID { get; set; }
    public int GuildIconID { get; set; }
    public string GuildName { get; set; } = "";
    public int PveEnergy { get; set; }
    public int PvpEnergy { get; set; }
    public float TimeSpeed { get; set; }
    public long SyncInfoSwitchZero { get; set; }
    public string PartnerCollectInfo { get; set; } = "";
    public byte PartnerAutoDecompose { get; set; }
    public string BagBigLimit { get; set; } = "";
    public string SoulPartner { get; set; } = "";
    public int SoulRank { get; set; }
    public int ModeType { get; set; }
}
