using System.Reflection;

namespace Lantern.Game.Battle.Actors;

// The attribute row that the server sends for a unit.
public partial class RoleVo
{
    private static readonly (FieldInfo Field, string Property)[] Mirrored =
    [
        .. from field in typeof(RoleVo).GetFields(BindingFlags.Instance | BindingFlags.NonPublic)
           let mirrors = field.GetCustomAttribute<MirrorsAttribute>()
           where mirrors != null
           select (field, mirrors.Property),
    ];

    [Mirrors("ROLE_HP")] private float _hp;
    [Mirrors("ROLE_HP_INC")] private float _hpInc;
    [Mirrors("ROLE_AT_MIN")] private float _atMin;
    [Mirrors("ROLE_AT_MAX")] private float _atMax;
    [Mirrors("ROLE_AT_INC")] private float _atInc;
    [Mirrors("ROLE_AT_MASTERHAND")] private int _atMasterhand;
    [Mirrors("ROLE_AT_OFFHAND")] private int _atOffhand;
    [Mirrors("ROLE_AT_MASTERHAND_MIN")] private int _atMasterhandMin;
    [Mirrors("ROLE_AT_MASTERHAND_MAX")] private int _atMasterhandMax;
    [Mirrors("ROLE_AT_OFFHAND_MIN")] private int _atOffhandMin;
    [Mirrors("ROLE_AT_OFFHAND_MAX")] private int _atOffhandMax;
    [Mirrors("ROLE_DF")] private float _df;
    [Mirrors("ROLE_DF_INC")] private float _dfInc;
    [Mirrors("ROLE_SUMMON_STR")] private float _summonStr;
    [Mirrors("ROLE_SUMMON_STRINC")] private float _summonStrinc;
    [Mirrors("ROLE_SHIELDS")] private float _shields;
    [Mirrors("ROLE_SHIELDS_INC")] private float _shieldsInc;
    [Mirrors("ROLE_PIERCING")] private float _piercing;
    [Mirrors("ROLE_STRENGTH")] private int _strength;
    [Mirrors("ROLE_AGILE")] private int _agile;
    [Mirrors("ROLE_STAMINA")] private int _stamina;
    [Mirrors("ROLE_FORTUNATE")] private int _fortunate;
    [Mirrors("ROLE_SPIRIT")] private int _spirit;
    [Mirrors("ROLE_WRISTFORCE")] private int _wristforce;
    [Mirrors("ROLE_PARRY")] private float _parry;
    [Mirrors("ROLE_PARRYPOWER")] private float _parryPower;
    [Mirrors("ROLE_PARRY_MAX")] private float _parryMax;
    [Mirrors("ROLE_CRI")] private float _crit;
    [Mirrors("ROLE_CRI_STR")] private float _criStr;
    [Mirrors("ROLE_CRI_MAX")] private float _criMax;
    [Mirrors("ROLE_DODGE")] private float _dodge;
    [Mirrors("ROLE_DODGE_MAX")] private float _dodgeMax;
    [Mirrors("ROLE_CREC")] private float _crec;
    [Mirrors("ROLE_CREC_MAX")] private float _crecMax;
    [Mirrors("ROLE_GENAT_DAM")] private float _genatDam;
    [Mirrors("ROLE_ATTSP")] private float _attsp;
    [Mirrors("ROLE_ATTSP_MAX")] private float _attspMax;
    [Mirrors("ROLE_DOT_DAM")] private float _dotDam;
    [Mirrors("ROLE_DOT_RES")] private float _dotRes;
    [Mirrors("ROLE_THER_DAM")] private float _therDam;
    [Mirrors("ROLE_CONTIME_DAM")] private float _contimeDam;
    [Mirrors("ROLE_CONTIME_MAX")] private float _contimeMax;
    [Mirrors("ROLE_CONREC_DAM")] private float _conrecDam;
    [Mirrors("ROLE_CONREC_MAX")] private float _conrecMax;
    [Mirrors("ROLE_HPSUC_RAT")] private float _hpsucRat;
    [Mirrors("ROLE_DAMREF_EFF")] private float _damrefEff;
    [Mirrors("ROLE_DAMREF_MAX")] private float _damrefMax;
    [Mirrors("ROLE_ADD_AT")] private float _addAT;
    [Mirrors("ROLE_ADD_DF")] private float _addDF;
    [Mirrors("ROLE_FULL_DAM")] private float _fullDam;
    [Mirrors("ROLE_SPELL_DAM")] private float _spellDam;
    [Mirrors("ROLE_PHY_DAM")] private float _phyDam;
    [Mirrors("ROLE_FIRE_DAM")] private float _fireDam;
    [Mirrors("ROLE_ICE_DAM")] private float _iceDam;
    [Mirrors("ROLE_WIND_DAM")] private float _windDam;
    [Mirrors("ROLE_THUNDER_DAM")] private float _thunderDam;
    [Mirrors("ROLE_LIGHT_DAM")] private float _lightDam;
    [Mirrors("ROLE_DARK_DAM")] private float _darkDam;
    [Mirrors("ROLE_FULL_RES")] private float _fullRes;
    [Mirrors("ROLE_SPELL_RES")] private float _spellRes;
    [Mirrors("ROLE_PHY_RES")] private float _phyRes;
    [Mirrors("ROLE_FIRE_RES")] private float _fireRes;
    [Mirrors("ROLE_ICE_RES")] private float _iceRes;
    [Mirrors("ROLE_WIND_RES")] private float _windRes;
    [Mirrors("ROLE_THUNDER_RES")] private float _thunderRes;
    [Mirrors("ROLE_LIGHT_RES")] private float _lightRes;
    [Mirrors("ROLE_DARK_RES")] private float _darkRes;
    [Mirrors("ROLE_FIRE_RESMAX")] private float _fireResmax;
    [Mirrors("ROLE_ICE_RESMAX")] private float _iceResmax;
    [Mirrors("ROLE_WIND_RESMAX")] private float _windResmax;
    [Mirrors("ROLE_THUNDER_RESMAX")] private float _thunderResmax;
    [Mirrors("ROLE_LIGHT_RESMAX")] private float _lightResmax;
    [Mirrors("ROLE_DARK_RESMAX")] private float _darkResmax;
    [Mirrors("ROLE_APP_FIRAT")] private float _appFirat;
    [Mirrors("ROLE_APP_ICEAT")] private float _appIceat;
    [Mirrors("ROLE_APP_WINAT")] private float _appWinat;
    [Mirrors("ROLE_APP_THUAT")] private float _appThuat;
    [Mirrors("ROLE_APP_LIGAT")] private float _appLigat;
    [Mirrors("ROLE_APP_DARAT")] private float _appDarat;
    [Mirrors("ROLE_HP_REC")] private int _hpRec;
    [Mirrors("ROLE_SHIELDS_STA")] private int _shieldsSta;
    [Mirrors("ROLE_SHIELDS_SDE")] private int _shieldsSde;
    [Mirrors("ROLE_HP_DEF")] private int _hpDef;
    [Mirrors("ROLE_MOVE_SPEED")] private int _moveSpeed;
    [Mirrors("ROLE_ATTACKMOVE_SPEED")] private int _attackmoveSpeed;
    [Mirrors("ROLE_ATTRIBUTECONFIG_ID")] private int _attributeconfigId;
    [Mirrors("ROLE_STATION")] private int _station;
    [Mirrors("ROLE_PROFESSION")] private int _vocationType;
    [Mirrors("ROLE_IDENTITY")] private long _identity;
    [Mirrors("ROLE_FACTION")] private int _faction;
    [Mirrors("ROLE_VIEW")] private int _view;
    [Mirrors("ROLE_AT_DIS")] private int _atDis;
    [Mirrors("ROLE_STATE")] private int _state;
    [Mirrors("ROLE_POSITION_X")] private double _positionX;
    [Mirrors("ROLE_POSITION_Y")] private double _positionY;
    [Mirrors("ROLE_POSITION_Z")] private double _positionZ;
    [Mirrors("ROLE_FIGHT")] private int _fight;
    [Mirrors("ROLE_FEVER_SKILL")] private string _feverSkills = "";
    [Mirrors("ROLE_TIMESCALE")] private double _timescale;
    [Mirrors("ROLE_MODELSIZE")] private float _modelsize;
    [Mirrors("ROLE_BUFFS")] private string _buffs = "";
    [Mirrors("ROLE_FSM_STATE")] private float _fsmState;
    [Mirrors("ROLE_ACTIVE_SKILL")] private string _activeSkill = "";
    [Mirrors("ROLE_BUFFS_MAX")] private int _buffsMax;
    [Mirrors("PLAYER_EXP")] private ulong _exp;
    [Mirrors("PLAYER_MAX_EXP")] private ulong _maxExp;
    [Mirrors("PLAYER_SOLDIER_LIST")] private string _soldierList = "";
    [Mirrors("PLAYER_HERO_LIST")] private string _heroList = "";
    [Mirrors("PLAYER_FREE_POINT")] private int _freePoint;
    [Mirrors("ROLE_TEAM_CAPTAIN")] private byte _teamCaptain;
    [Mirrors("PLAYER_SUMMON_CDRES")] private float _summonCdres;
    [Mirrors("PLAYER_SUMMON_DMGADD")] private float _summonDmgadd;
    [Mirrors("PLAYER_SUMMON_DMGRES")] private float _summonDmgres;
    [Mirrors("PLAYER_MONEY")] private int _money;
    [Mirrors("PLAYER_GOLD")] private int _gold;
    [Mirrors("PLAYER_ARENA_POINT")] private int _fightScore;
    [Mirrors("PLAYER_ARENA_COIN")] private int _arenaMoney;
    [Mirrors("PLAYER_PICKCARD")] private string _pickCard = "";
    [Mirrors("PLAYER_POWER")] private int _phyPower;
    [Mirrors("PLAYER_VIP")] private int _vip;
    [Mirrors("PLAYER_GUILDCONTRIBUTION")] private int _guildContribution;
    [Mirrors("PLAYER_EXCHANGE_GOLD")] private int _exchangeGold;
    [Mirrors("ROLE_FIGHT")] private int _totalBattle;
    [Mirrors("PLAYER_ARENA_TIMES")] private int _arenaTimes;
    [Mirrors("PLAYER_GROUPBATTLE_POS")] private int _guildwarPos;
    [Mirrors("PLAYER_IS_GUILD_WAR_FIGHTING")] private byte _isGuildwarFighting;
    [Mirrors("PLAYER_PICTUREID")] private int _guildPictureID;
    [Mirrors("PLAYER_GUILDICONID")] private int _guildIconID;
    [Mirrors("PLAYER_GUILDNAME")] private string _guildName = "";
    [Mirrors("PLAYER_PVE_ENERGY")] private int _pveEnergy;
    [Mirrors("PLAYER_PVP_ENERGY")] private int _pvpEnergy;
    [Mirrors("PLAYER_TIME_SPEED")] private float _timeSpeed;
    [Mirrors("ROLE_SYNC_INFO_SWITCH_0")] private long _syncInfoSwitchZero;
    [Mirrors("PLAYER_PARTNER_COLLECT_INFO")] private string _partnerCollectInfo = "";
    [Mirrors("PLAYER_PARTNER_AUTO_DECOMPOSE")] private byte _partnerAutoDecompose;
    [Mirrors("PLAYER_BAG_BIG_LIMIT")] private string _bagBigLimit = "";
    [Mirrors("PLAYER_SOUL_PARTNER")] private string _soulPartner = "";
    [Mirrors("PLAYER_SOUL_RANK")] private int _soulRank;
    [Mirrors("ROLE_FACTION")] private int _modeType;

    public float HP { get => _hp; set => _hp = value; }
    public float HPInc { get => _hpInc; set => _hpInc = value; }
    public float ATMin { get => _atMin; set => _atMin = value; }
    public float ATMax { get => _atMax; set => _atMax = value; }
    public float ATInc { get => _atInc; set => _atInc = value; }
    public int ATMasterhand { get => _atMasterhand; set => _atMasterhand = value; }
    public int ATOffhand { get => _atOffhand; set => _atOffhand = value; }
    public int ATMasterhandMin { get => _atMasterhandMin; set => _atMasterhandMin = value; }
    public int ATMasterhandMax { get => _atMasterhandMax; set => _atMasterhandMax = value; }
    public int ATOffhandMin { get => _atOffhandMin; set => _atOffhandMin = value; }
    public int ATOffhandMax { get => _atOffhandMax; set => _atOffhandMax = value; }
    public float DF { get => _df; set => _df = value; }
    public float DFInc { get => _dfInc; set => _dfInc = value; }
    public float SummonStr { get => _summonStr; set => _summonStr = value; }
    public float SummonStrinc { get => _summonStrinc; set => _summonStrinc = value; }
    public float Shields { get => _shields; set => _shields = value; }
    public float ShieldsInc { get => _shieldsInc; set => _shieldsInc = value; }
    public float Piercing { get => _piercing; set => _piercing = value; }
    public int Strength { get => _strength; set => _strength = value; }
    public int Agile { get => _agile; set => _agile = value; }
    public int Stamina { get => _stamina; set => _stamina = value; }
    public int Fortunate { get => _fortunate; set => _fortunate = value; }
    public int Spirit { get => _spirit; set => _spirit = value; }
    public int Wristforce { get => _wristforce; set => _wristforce = value; }
    public float Parry { get => _parry; set => _parry = value; }
    public float ParryPower { get => _parryPower; set => _parryPower = value; }
    public float ParryMax { get => _parryMax; set => _parryMax = value; }
    public float Crit { get => _crit; set => _crit = value; }
    public float CriStr { get => _criStr; set => _criStr = value; }
    public float CriMax { get => _criMax; set => _criMax = value; }
    public float Dodge { get => _dodge; set => _dodge = value; }
    public float DodgeMax { get => _dodgeMax; set => _dodgeMax = value; }
    public float Crec { get => _crec; set => _crec = value; }
    public float CrecMax { get => _crecMax; set => _crecMax = value; }
    public float GenatDam { get => _genatDam; set => _genatDam = value; }
    public float Attsp { get => _attsp; set => _attsp = value; }
    public float AttspMax { get => _attspMax; set => _attspMax = value; }
    public float DotDam { get => _dotDam; set => _dotDam = value; }
    public float DotRes { get => _dotRes; set => _dotRes = value; }
    public float TherDam { get => _therDam; set => _therDam = value; }
    public float ContimeDam { get => _contimeDam; set => _contimeDam = value; }
    public float ContimeMax { get => _contimeMax; set => _contimeMax = value; }
    public float ConrecDam { get => _conrecDam; set => _conrecDam = value; }
    public float ConrecMax { get => _conrecMax; set => _conrecMax = value; }
    public float HpsucRat { get => _hpsucRat; set => _hpsucRat = value; }
    public float DamrefEff { get => _damrefEff; set => _damrefEff = value; }
    public float DamrefMax { get => _damrefMax; set => _damrefMax = value; }
    public float AddAT { get => _addAT; set => _addAT = value; }
    public float AddDF { get => _addDF; set => _addDF = value; }
    public float FullDam { get => _fullDam; set => _fullDam = value; }
    public float SpellDam { get => _spellDam; set => _spellDam = value; }
    public float PhyDam { get => _phyDam; set => _phyDam = value; }
    public float FireDam { get => _fireDam; set => _fireDam = value; }
    public float IceDam { get => _iceDam; set => _iceDam = value; }
    public float WindDam { get => _windDam; set => _windDam = value; }
    public float ThunderDam { get => _thunderDam; set => _thunderDam = value; }
    public float LightDam { get => _lightDam; set => _lightDam = value; }
    public float DarkDam { get => _darkDam; set => _darkDam = value; }
    public float FullRes { get => _fullRes; set => _fullRes = value; }
    public float SpellRes { get => _spellRes; set => _spellRes = value; }
    public float PhyRes { get => _phyRes; set => _phyRes = value; }
    public float FireRes { get => _fireRes; set => _fireRes = value; }
    public float IceRes { get => _iceRes; set => _iceRes = value; }
    public float WindRes { get => _windRes; set => _windRes = value; }
    public float ThunderRes { get => _thunderRes; set => _thunderRes = value; }
    public float LightRes { get => _lightRes; set => _lightRes = value; }
    public float DarkRes { get => _darkRes; set => _darkRes = value; }
    public float FireResmax { get => _fireResmax; set => _fireResmax = value; }
    public float IceResmax { get => _iceResmax; set => _iceResmax = value; }
    public float WindResmax { get => _windResmax; set => _windResmax = value; }
    public float ThunderResmax { get => _thunderResmax; set => _thunderResmax = value; }
    public float LightResmax { get => _lightResmax; set => _lightResmax = value; }
    public float DarkResmax { get => _darkResmax; set => _darkResmax = value; }
    public float AppFirat { get => _appFirat; set => _appFirat = value; }
    public float AppIceat { get => _appIceat; set => _appIceat = value; }
    public float AppWinat { get => _appWinat; set => _appWinat = value; }
    public float AppThuat { get => _appThuat; set => _appThuat = value; }
    public float AppLigat { get => _appLigat; set => _appLigat = value; }
    public float AppDarat { get => _appDarat; set => _appDarat = value; }
    public int HPRec { get => _hpRec; set => _hpRec = value; }
    public int ShieldsSta { get => _shieldsSta; set => _shieldsSta = value; }
    public int ShieldsSde { get => _shieldsSde; set => _shieldsSde = value; }
    public int HPDef { get => _hpDef; set => _hpDef = value; }
    public int MoveSpeed { get => _moveSpeed; set => _moveSpeed = value; }
    public int AttackmoveSpeed { get => _attackmoveSpeed; set => _attackmoveSpeed = value; }
    public int AttributeconfigId { get => _attributeconfigId; set => _attributeconfigId = value; }
    public int Station { get => _station; set => _station = value; }
    public int VocationType { get => _vocationType; set => _vocationType = value; }
    public long Identity { get => _identity; set => _identity = value; }
    public int Faction { get => _faction; set => _faction = value; }
    public int View { get => _view; set => _view = value; }
    public int ATDis { get => _atDis; set => _atDis = value; }
    public int State { get => _state; set => _state = value; }
    public double PositionX { get => _positionX; set => _positionX = value; }
    public double PositionY { get => _positionY; set => _positionY = value; }
    public double PositionZ { get => _positionZ; set => _positionZ = value; }
    public int Fight { get => _fight; set => _fight = value; }
    public string FeverSkills { get => _feverSkills; set => _feverSkills = value; }
    public double Timescale { get => _timescale; set => _timescale = value; }
    public float Modelsize { get => _modelsize; set => _modelsize = value; }
    public string Buffs { get => _buffs; set => _buffs = value; }
    public float FsmState { get => _fsmState; set => _fsmState = value; }
    public string ActiveSkill { get => _activeSkill; set => _activeSkill = value; }
    public int BuffsMax { get => _buffsMax; set => _buffsMax = value; }
    public ulong Exp { get => _exp; set => _exp = value; }
    public ulong MaxExp { get => _maxExp; set => _maxExp = value; }
    public string SoldierList { get => _soldierList; set => _soldierList = value; }
    public string HeroList { get => _heroList; set => _heroList = value; }
    public int FreePoint { get => _freePoint; set => _freePoint = value; }
    public byte TeamCaptain { get => _teamCaptain; set => _teamCaptain = value; }
    public float SummonCdres { get => _summonCdres; set => _summonCdres = value; }
    public float SummonDmgadd { get => _summonDmgadd; set => _summonDmgadd = value; }
    public float SummonDmgres { get => _summonDmgres; set => _summonDmgres = value; }
    public int Money { get => _money; set => _money = value; }
    public int Gold { get => _gold; set => _gold = value; }
    public int FightScore { get => _fightScore; set => _fightScore = value; }
    public int ArenaMoney { get => _arenaMoney; set => _arenaMoney = value; }
    public string PickCard { get => _pickCard; set => _pickCard = value; }
    public int PhyPower { get => _phyPower; set => _phyPower = value; }
    public int Vip { get => _vip; set => _vip = value; }
    public int GuildContribution { get => _guildContribution; set => _guildContribution = value; }
    public int exchangeGold { get => _exchangeGold; set => _exchangeGold = value; }
    public int TotalBattle { get => _totalBattle; set => _totalBattle = value; }
    public int ArenaTimes { get => _arenaTimes; set => _arenaTimes = value; }
    public int GuildWarPos { get => _guildwarPos; set => _guildwarPos = value; }
    public byte IsGuildWarFighting { get => _isGuildwarFighting; set => _isGuildwarFighting = value; }
    public int GuildPictureID { get => _guildPictureID; set => _guildPictureID = value; }
    public int GuildIconID { get => _guildIconID; set => _guildIconID = value; }
    public string GuildName { get => _guildName; set => _guildName = value; }
    public int PveEnergy { get => _pveEnergy; set => _pveEnergy = value; }
    public int PvpEnergy { get => _pvpEnergy; set => _pvpEnergy = value; }
    public float TimeSpeed { get => _timeSpeed; set => _timeSpeed = value; }
    public long SyncInfoSwitchZero { get => _syncInfoSwitchZero; set => _syncInfoSwitchZero = value; }
    public string PartnerCollectInfo { get => _partnerCollectInfo; set => _partnerCollectInfo = value; }
    public byte PartnerAutoDecompose { get => _partnerAutoDecompose; set => _partnerAutoDecompose = value; }
    public string BagBigLimit { get => _bagBigLimit; set => _bagBigLimit = value; }
    public string SoulPartner { get => _soulPartner; set => _soulPartner = value; }
    public int SoulRank { get => _soulRank; set => _soulRank = value; }
    public int ModeType { get => _modeType; set => _modeType = value; }

    /// <summary>Mirrors the entity's attribute row; a property that the entity lacks gives 0 or the empty text.</summary>
    public void CopyAttributes(Entity entity)
    {
        foreach (var (field, property) in Mirrored) field.SetValue(this, Read(entity, property, Type.GetTypeCode(field.FieldType)));
        _guildName = DisplayLanguage.NameOf(_guildName);
    }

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

    /// <summary>Names the entity's property that a field takes its value from.</summary>
    [AttributeUsage(AttributeTargets.Field)]
    private sealed class MirrorsAttribute(string property) : Attribute
    {
        public string Property => property;
    }
}
