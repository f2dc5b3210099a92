using System.Globalization;

namespace Lantern.Game.Battle.Actors;

/// <summary>The data of one battle actor: who it is, where it stands, and the timings of its commands.</summary>
public partial class RoleVo
{
    public float calcium, fat, protein, calories;
    public float calcium_max = 1, fat_max = 1, protein_max = 1, calories_max = 1;

    // Command timings, in seconds.
    public float step = 5;
    public float moveTime = 2;
    public float jumpUpTime = 0.6f;
    public float jumpDownTime = 1.4f;
    public float skillRunTime = 1.5f;
    public float fanjiTime = 2;
    public float jumpStopUpTime = 0.2f;
    public float jumpStopDownTime;
    public float backTime = 2;
    public float dodgeTime = 2;
    public float runTime = 2;
    public float patrolTime = 20;
    public float attackTime = 2;
    public float button1 = 0.41666666f;
    public float button2 = 0.41666666f;
    public float wrongBtn = 1.067f;
    public float skillTime = 4;
    public float defendTime = 2;
    public float toTargetTime = 100;
    public float toAttackBackTime = 1.5f;
    public float lengthTime = 100;
    public float attackMoveTime = 1;

    // Distances, in stage units.
    public float jumpHeight = 350;
    public float attackMoveDistance = 200;
    public float moveOperate = 1;
    public int minAttackDis, maxAttackDis;

    public float defenceDecrease, damageIncrease, damageReduction, operateDamageParameter, attackNumber;
    public int parryParameter, criticalParameter;

    /// <summary>The actor is a player's own unit; most target queries pass it over.</summary>
    public bool isPlayer;
    public bool isTower;
    public int isFightingInGuild;
    public MonsterDB? monsterDB;
    public RoleAttributesDBNode? Attributes;

    /// <summary>Where the actor is put when the server orders it back to idle.</summary>
    public Vector3 startPox;

    /// <summary>The formation position last reported in a relayed fight, as "x,y,z".</summary>
    public string pvpPos = "";

    private float _moveDistance = 120, _currentHp;
    private string _pos = "";
    private Vector3 _posVec;

    public float jumpDistance { get; set; } = 150;
    public float moveDistance { get => _moveDistance * moveOperate; set => _moveDistance = value; }
    public float runDistance { get; set; } = 150;
    public float downDistance { get; set; } = 100;
    public float patrolDistance { get; set; } = 100;
    public float patrolRange { get; set; } = 150;
    public int attackDistance { get; set; }
    public float minDistance { get; set; } = 100;
    public float backDistance { get; set; } = 400;
    public float dodgeDistance { get; set; } = 420;
    public float attackActionLength { get; set; } = 2.5f;

    public float maxHp { get; set; }
    public float currentHp { get => _currentHp; set => _currentHp = Math.Max(0, value); }
    public long id { get; set; }
    public int dbId { get; set; }
    public long dyId { get; set; }
    public string name { get; set; } = "";
    public float attack { get; set; }
    public float defend { get; set; }
    public int vision { get; set; }

    /// <summary>The skill list, "id|rank,id|rank"; "0" means none.</summary>
    public string skills { get; set; } = "";
    public string Feverskills { get; set; } = "";

    /// <summary>The resource id of the actor's condition and action tree.</summary>
    public string ai { get; set; } = "";
    public float isPrivateAi { get; set; }
    public string skillTimePoint { get; set; } = "";

    /// <summary>The side code: the direction code of the side's units.</summary>
    public long team { get; set; } = -1;
    public int type { get; set; }
    public string resid { get; set; } = "";

    /// <summary>The station in the formation.</summary>
    public int position { get; set; }
    public float isLeader { get; set; }

    /// <summary>The profession.</summary>
    public int oc { get; set; }

    /// <summary>0: the side stands on the left and advances toward larger x; 1: the other way.</summary>
    public int dir { get; set; }
    public float parryValue { get; set; }
    public float parryDefenceValue { get; set; }
    public float criticalValue { get; set; }

    /// <summary>The formation position, as "x,y,z".</summary>
    public string pos
    {
        get => _pos;
        set
        {
            _pos = value;
            _posVec = Vector3.Zero;
        }
    }

    public Vector3 posVec => _posVec == Vector3.Zero ? _posVec = CommonTool.getRolePos(pos) : _posVec;

    /// <summary>The fifth and sixth digit of the id; 1 for the short ids of units made on the stage.</summary>
    public int level => id.ToString(CultureInfo.InvariantCulture) is { Length: >= 6 } digits
        ? int.Parse(digits.AsSpan(4, 2), CultureInfo.InvariantCulture)
        : 1;
}
