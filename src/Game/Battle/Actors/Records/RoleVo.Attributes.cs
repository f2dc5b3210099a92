/*
 * Fills a unit's record from the attributes of its entity, driven by the Mirrors mark on each
 * property rather than by handwritten assignments. The marked properties are gathered once into a
 * static table; CopyAttributes then walks that table, has Read fetch each value with the getter
 * that suits the property's type, and stores it by reflection. To mirror one more attribute it is
 * enough to add a marked public property of a type that Read handles. Values are as fresh as the
 * last call of CopyAttributes, which overwrites whatever was set on these properties in between.
 */
using System.Reflection;

namespace Lantern.Game.Battle.Actors;

// The attribute row that the server sends for a unit.
public partial class RoleVo
{
    /// <summary>
    /// Built once, when the type is initialised, so the search for attributes is not repeated for
    /// every unit. GetProperties without flags returns public properties only, so a mark on a
    /// private one would be passed over without an error. It covers the whole partial class, and
    /// unmarked properties drop out at the null check. The order of the result is not guaranteed by
    /// reflection, so no property may depend on another having been copied first.
    /// </summary>
    private static readonly (PropertyInfo Own, string Property)[] Mirrored =
    [
        .. from own in typeof(RoleVo).GetProperties()
           let mirrors = own.GetCustomAttribute<MirrorsAttribute>()
           where mirrors != null
           select (own, mirrors.Property),
    ];

    /// <summary>
    /// The declared type of a property here also picks the entity getter: float goes through
    /// GetFloat, int through GetAttrValue. Changing a type therefore changes how the value is read,
    /// not only how it is stored.
    /// </summary>
    [Mirrors("ROLE_HP")] public float HP { get; set; }
    [Mirrors("ROLE_HP_INC")] public float HPInc { get; set; }
    [Mirrors("ROLE_AT_MIN")] public float ATMin { get; set; }
    [Mirrors("ROLE_AT_MAX")] public float ATMax { get; set; }
    [Mirrors("ROLE_AT_INC")] public float ATInc { get; set; }
    [Mirrors("ROLE_AT_MASTERHAND")] public int ATMasterhand { get; set; }
    [Mirrors("ROLE_AT_OFFHAND")] public int ATOffhand { get; set; }
    [Mirrors("ROLE_AT_MASTERHAND_MIN")] public int ATMasterhandMin { get; set; }
    [Mirrors("ROLE_AT_MASTERHAND_MAX")] public int ATMasterhandMax { get; set; }
    [Mirrors("ROLE_AT_OFFHAND_MIN")] public int ATOffhandMin { get; set; }
    [Mirrors("ROLE_AT_OFFHAND_MAX")] public int ATOffhandMax { get; set; }
    [Mirrors("ROLE_DF")] public float DF { get; set; }
    [Mirrors("ROLE_DF_INC")] public float DFInc { get; set; }
    [Mirrors("ROLE_SUMMON_STR")] public float SummonStr { get; set; }
    [Mirrors("ROLE_SUMMON_STRINC")] public float SummonStrinc { get; set; }
    [Mirrors("ROLE_SHIELDS")] public float Shields { get; set; }
    [Mirrors("ROLE_SHIELDS_INC")] public float ShieldsInc { get; set; }
    [Mirrors("ROLE_PIERCING")] public float Piercing { get; set; }
    [Mirrors("ROLE_STRENGTH")] public int Strength { get; set; }
    [Mirrors("ROLE_AGILE")] public int Agile { get; set; }
    [Mirrors("ROLE_STAMINA")] public int Stamina { get; set; }
    [Mirrors("ROLE_FORTUNATE")] public int Fortunate { get; set; }
    [Mirrors("ROLE_SPIRIT")] public int Spirit { get; set; }
    [Mirrors("ROLE_WRISTFORCE")] public int Wristforce { get; set; }
    [Mirrors("ROLE_PARRY")] public float Parry { get; set; }
    [Mirrors("ROLE_PARRYPOWER")] public float ParryPower { get; set; }
    [Mirrors("ROLE_PARRY_MAX")] public float ParryMax { get; set; }
    [Mirrors("ROLE_CRI")] public float Crit { get; set; }
    [Mirrors("ROLE_CRI_STR")] public float CriStr { get; set; }
    [Mirrors("ROLE_CRI_MAX")] public float CriMax { get; set; }
    [Mirrors("ROLE_DODGE")] public float Dodge { get; set; }
    [Mirrors("ROLE_DODGE_MAX")] public float DodgeMax { get; set; }
    [Mirrors("ROLE_CREC")] public float Crec { get; set; }
    [Mirrors("ROLE_CREC_MAX")] public float CrecMax { get; set; }
    [Mirrors("ROLE_GENAT_DAM")] public float GenatDam { get; set; }
    [Mirrors("ROLE_ATTSP")] public float Attsp { get; set; }
    [Mirrors("ROLE_ATTSP_MAX")] public float AttspMax { get; set; }
    [Mirrors("ROLE_DOT_DAM")] public float DotDam { get; set; }
    [Mirrors("ROLE_DOT_RES")] public float DotRes { get; set; }
    [Mirrors("ROLE_THER_DAM")] public float TherDam { get; set; }
    [Mirrors("ROLE_CONTIME_DAM")] public float ContimeDam { get; set; }
    [Mirrors("ROLE_CONTIME_MAX")] public float ContimeMax { get; set; }
    [Mirrors("ROLE_CONREC_DAM")] public float ConrecDam { get; set; }
    [Mirrors("ROLE_CONREC_MAX")] public float ConrecMax { get; set; }
    [Mirrors("ROLE_HPSUC_RAT")] public float HpsucRat { get; set; }
    [Mirrors("ROLE_DAMREF_EFF")] public float DamrefEff { get; set; }
    [Mirrors("ROLE_DAMREF_MAX")] public float DamrefMax { get; set; }
    [Mirrors("ROLE_ADD_AT")] public float AddAT { get; set; }
    [Mirrors("ROLE_ADD_DF")] public float AddDF { get; set; }
    [Mirrors("ROLE_FULL_DAM")] public float FullDam { get; set; }
    [Mirrors("ROLE_SPELL_DAM")] public float SpellDam { get; set; }
    [Mirrors("ROLE_PHY_DAM")] public float PhyDam { get; set; }
    [Mirrors("ROLE_FIRE_DAM")] public float FireDam { get; set; }
    [Mirrors("ROLE_ICE_DAM")] public float IceDam { get; set; }
    [Mirrors("ROLE_WIND_DAM")] public float WindDam { get; set; }
    [Mirrors("ROLE_THUNDER_DAM")] public float ThunderDam { get; set; }
    [Mirrors("ROLE_LIGHT_DAM")] public float LightDam { get; set; }
    [Mirrors("ROLE_DARK_DAM")] public float DarkDam { get; set; }
    [Mirrors("ROLE_FULL_RES")] public float FullRes { get; set; }
    [Mirrors("ROLE_SPELL_RES")] public float SpellRes { get; set; }
    [Mirrors("ROLE_PHY_RES")] public float PhyRes { get; set; }
    [Mirrors("ROLE_FIRE_RES")] public float FireRes { get; set; }
    [Mirrors("ROLE_ICE_RES")] public float IceRes { get; set; }
    [Mirrors("ROLE_WIND_RES")] public float WindRes { get; set; }
    [Mirrors("ROLE_THUNDER_RES")] public float ThunderRes { get; set; }
    [Mirrors("ROLE_LIGHT_RES")] public float LightRes { get; set; }
    [Mirrors("ROLE_DARK_RES")] public float DarkRes { get; set; }
    [Mirrors("ROLE_FIRE_RESMAX")] public float FireResmax { get; set; }
    [Mirrors("ROLE_ICE_RESMAX")] public float IceResmax { get; set; }
    [Mirrors("ROLE_WIND_RESMAX")] public float WindResmax { get; set; }
    [Mirrors("ROLE_THUNDER_RESMAX")] public float ThunderResmax { get; set; }
    [Mirrors("ROLE_LIGHT_RESMAX")] public float LightResmax { get; set; }
    [Mirrors("ROLE_DARK_RESMAX")] public float DarkResmax { get; set; }
    [Mirrors("ROLE_APP_FIRAT")] public float AppFirat { get; set; }
    [Mirrors("ROLE_APP_ICEAT")] public float AppIceat { get; set; }
    [Mirrors("ROLE_APP_WINAT")] public float AppWinat { get; set; }
    [Mirrors("ROLE_APP_THUAT")] public float AppThuat { get; set; }
    [Mirrors("ROLE_APP_LIGAT")] public float AppLigat { get; set; }
    [Mirrors("ROLE_APP_DARAT")] public float AppDarat { get; set; }
    [Mirrors("ROLE_HP_REC")] public int HPRec { get; set; }
    [Mirrors("ROLE_SHIELDS_STA")] public int ShieldsSta { get; set; }
    [Mirrors("ROLE_SHIELDS_SDE")] public int ShieldsSde { get; set; }
    [Mirrors("ROLE_HP_DEF")] public int HPDef { get; set; }
    [Mirrors("ROLE_MOVE_SPEED")] public int MoveSpeed { get; set; }
    [Mirrors("ROLE_ATTACKMOVE_SPEED")] public int AttackmoveSpeed { get; set; }
    [Mirrors("ROLE_ATTRIBUTECONFIG_ID")] public int AttributeconfigId { get; set; }
    [Mirrors("ROLE_STATION")] public int Station { get; set; }
    [Mirrors("ROLE_PROFESSION")] public int VocationType { get; set; }
    /// <summary>
    /// Being a long, this is read with GetLong; as an int it would go through GetAttrValue and
    /// could hold nothing above 2147483647.
    /// </summary>
    [Mirrors("ROLE_IDENTITY")] public long Identity { get; set; }
    [Mirrors("ROLE_FACTION")] public int Faction { get; set; }
    [Mirrors("ROLE_VIEW")] public int View { get; set; }
    [Mirrors("ROLE_AT_DIS")] public int ATDis { get; set; }
    [Mirrors("ROLE_STATE")] public int State { get; set; }
    /// <summary>
    /// The three coordinates are doubles but are read with GetFloat, so they carry single precision
    /// only: 0.1 arrives as about 0.100000001, and whole numbers above 16777216 may be rounded.
    /// </summary>
    [Mirrors("ROLE_POSITION_X")] public double PositionX { get; set; }
    [Mirrors("ROLE_POSITION_Y")] public double PositionY { get; set; }
    [Mirrors("ROLE_POSITION_Z")] public double PositionZ { get; set; }
    /// <summary>
    /// Shares its source with TotalBattle, so one copy fills both with the same number.
    /// </summary>
    [Mirrors("ROLE_FIGHT")] public int Fight { get; set; }
    /// <summary>
    /// Text properties start as the empty text, so code that reads them before the first copy does
    /// not meet null.
    /// </summary>
    [Mirrors("ROLE_FEVER_SKILL")] public string FeverSkills { get; set; } = "";
    [Mirrors("ROLE_TIMESCALE")] public double Timescale { get; set; }
    [Mirrors("ROLE_MODELSIZE")] public float Modelsize { get; set; }
    [Mirrors("ROLE_BUFFS")] public string Buffs { get; set; } = "";
    [Mirrors("ROLE_FSM_STATE")] public float FsmState { get; set; }
    [Mirrors("ROLE_ACTIVE_SKILL")] public string ActiveSkill { get; set; } = "";
    [Mirrors("ROLE_BUFFS_MAX")] public int BuffsMax { get; set; }
    /// <summary>
    /// Read as a signed long and then cast, because SetValue does not turn a boxed long into a
    /// ulong. In an unchecked context a negative value wraps: -1 would become 18446744073709551615.
    /// </summary>
    [Mirrors("PLAYER_EXP")] public ulong Exp { get; set; }
    [Mirrors("PLAYER_MAX_EXP")] public ulong MaxExp { get; set; }
    [Mirrors("PLAYER_SOLDIER_LIST")] public string SoldierList { get; set; } = "";
    [Mirrors("PLAYER_HERO_LIST")] public string HeroList { get; set; } = "";
    [Mirrors("PLAYER_FREE_POINT")] public int FreePoint { get; set; }
    /// <summary>
    /// Fetched as an int and cut down to its low eight bits in an unchecked context, so only 0 to
    /// 255 survive: 257 would be stored as 1.
    /// </summary>
    [Mirrors("ROLE_TEAM_CAPTAIN")] public byte TeamCaptain { get; set; }
    [Mirrors("PLAYER_SUMMON_CDRES")] public float SummonCdres { get; set; }
    [Mirrors("PLAYER_SUMMON_DMGADD")] public float SummonDmgadd { get; set; }
    [Mirrors("PLAYER_SUMMON_DMGRES")] public float SummonDmgres { get; set; }
    [Mirrors("PLAYER_MONEY")] public int Money { get; set; }
    [Mirrors("PLAYER_GOLD")] public int Gold { get; set; }
    [Mirrors("PLAYER_ARENA_POINT")] public int FightScore { get; set; }
    [Mirrors("PLAYER_ARENA_COIN")] public int ArenaMoney { get; set; }
    [Mirrors("PLAYER_PICKCARD")] public string PickCard { get; set; } = "";
    [Mirrors("PLAYER_POWER")] public int PhyPower { get; set; }
    [Mirrors("PLAYER_VIP")] public int Vip { get; set; }
    [Mirrors("PLAYER_GUILDCONTRIBUTION")] public int GuildContribution { get; set; }
    [Mirrors("PLAYER_EXCHANGE_GOLD")] public int exchangeGold { get; set; }
    /// <summary>
    /// A second view of ROLE_FIGHT. The two properties are separate storage, so setting one by hand
    /// leaves the other as it was until the next copy.
    /// </summary>
    [Mirrors("ROLE_FIGHT")] public int TotalBattle { get; set; }
    [Mirrors("PLAYER_ARENA_TIMES")] public int ArenaTimes { get; set; }
    [Mirrors("PLAYER_GROUPBATTLE_POS")] public int GuildWarPos { get; set; }
    [Mirrors("PLAYER_IS_GUILD_WAR_FIGHTING")] public byte IsGuildWarFighting { get; set; }
    [Mirrors("PLAYER_PICTUREID")] public int GuildPictureID { get; set; }
    [Mirrors("PLAYER_GUILDICONID")] public int GuildIconID { get; set; }
    /// <summary>
    /// Holds the entity's own text only while the copy loop runs; CopyAttributes then replaces it
    /// with the result of DisplayLanguage.NameOf.
    /// </summary>
    [Mirrors("PLAYER_GUILDNAME")] public string GuildName { get; set; } = "";
    [Mirrors("PLAYER_PVE_ENERGY")] public int PveEnergy { get; set; }
    [Mirrors("PLAYER_PVP_ENERGY")] public int PvpEnergy { get; set; }
    [Mirrors("PLAYER_TIME_SPEED")] public float TimeSpeed { get; set; }
    [Mirrors("ROLE_SYNC_INFO_SWITCH_0")] public long SyncInfoSwitchZero { get; set; }
    [Mirrors("PLAYER_PARTNER_COLLECT_INFO")] public string PartnerCollectInfo { get; set; } = "";
    [Mirrors("PLAYER_PARTNER_AUTO_DECOMPOSE")] public byte PartnerAutoDecompose { get; set; }
    /// <summary>
    /// Text, unlike the numeric limits above, so it is copied as it stands and a reader has to take
    /// it apart.
    /// </summary>
    [Mirrors("PLAYER_BAG_BIG_LIMIT")] public string BagBigLimit { get; set; } = "";
    [Mirrors("PLAYER_SOUL_PARTNER")] public string SoulPartner { get; set; } = "";
    [Mirrors("PLAYER_SOUL_RANK")] public int SoulRank { get; set; }
    /// <summary>
    /// Takes the same attribute as Faction, so both are equal after a copy.
    /// </summary>
    [Mirrors("ROLE_FACTION")] public int ModeType { get; set; }

    /// <summary>Mirrors the entity's attribute row; a property that the entity lacks gives 0 or the empty text.</summary>
    public void CopyAttributes(Entity entity)
    {
        // The type code is taken from the property, not from the entity's data. For example, HP is
        // a float, so its code is Single and Read calls GetFloat with ROLE_HP. Each value is boxed
        // and set by reflection, which makes a call far dearer than plain assignments.
        foreach (var (own, property) in Mirrored) own.SetValue(this, Read(entity, property, Type.GetTypeCode(own.PropertyType)));
        // Must follow the loop, which would otherwise overwrite the result. As the loop first
        // restores the entity's text, a repeated call does not feed an already converted name back
        // in.
        GuildName = DisplayLanguage.NameOf(GuildName);
    }

    /// <summary>
    /// The result must be boxed in a type that SetValue accepts: it widens numbers but does not
    /// narrow them, so an int for a byte property would throw an ArgumentException, hence the cast.
    /// The text arm also keeps the numeric arms from sharing a common type; without it they would
    /// all become double, and int properties would fail. Types not listed fall to the text arm, so
    /// a bool property needs an arm of its own.
    /// </summary>
    private static object Read(Entity entity, string property, TypeCode type) => type switch
    {
        TypeCode.Single => entity.GetFloat(property),
        TypeCode.Double => (double)entity.GetFloat(property),
        TypeCode.Int32 => entity.GetAttrValue(property),
        TypeCode.Byte => (byte)entity.GetAttrValue(property),
        TypeCode.Int64 => entity.GetLong(property),
        TypeCode.UInt64 => (ulong)entity.GetLong(property),
        _ => entity.GetAttrValueFromString(property),
    };

    /// <summary>Names the entity's property that is copied into this one.</summary>
    [AttributeUsage(AttributeTargets.Property)]
    private sealed class MirrorsAttribute(string property) : Attribute
    {
        /// <summary>
        /// Handed to the entity getters unchanged and checked nowhere here, so a misspelt name
        /// shows up only as a value that stays 0 or empty.
        /// </summary>
        public string Property => property;
    }
}
