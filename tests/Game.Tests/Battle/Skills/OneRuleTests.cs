using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>
/// Blows and buffs have the same effect in a level, where the client computes them, and in a relayed fight, where the server does.
/// </summary>
public class OneRuleTests : ArenaPlayThrough
{
    private const float Seconds = 6.5f;
    private const int Blows = 3;

    // A spearman's attack.
    private const int AttackSkill = 200101;

    private const int HeardThatOne = 904501, StrikesBack = 904601;

    private FoeControl? _striker, _struck;
    private MySkillBase? _skill;
    private float _armour;

    /// <summary>What both units have lost after the blows, and when the buff has had its time.</summary>
    private readonly record struct Losses(float Striker, float Struck, float StrikerLater, float StruckLater);

    [Fact]
    public void TheSameDiceGiveTheSameBlowForEveryBuff()
    {
        NewContender(level: 30);
        OpenArena();
        EnterTheRing();
        var cases = new List<(int Buff, bool OnStriker, bool Waits)>();
        List<Losses> relayed = [];
        OnServer(player =>
        {
            // Every buff is tried with blows, but only one of each kind is also watched over time.
            var (rules, kinds) = (Server.Feature<Bouts>().Rules, new HashSet<string>());
            // These count only on the stages of levels (TiredOfAttacks, GreatBlowStakes).
            foreach (var buff in player.Realm.Tables.Rows("buffs").Where(row => row.Id is not (HeardThatOne or StrikesBack))
                .Select(row => rules.Buff(row.Id)))
            {
                var isNew =
                    kinds.Add(string.Join(' ', rules.EffectsOf(buff).Select(effect => effect.Type).Append(buff.Type).Append(buff.pileqty)));
                cases.AddRange([(buff.Id, true, isNew), (buff.Id, false, isNew)]);
            }
            relayed = cases.ConvertAll(each => OnTheServer(player, each.Buff, each.OnStriker, each.Waits));
        });
        StopServer();

        Restart(Folder);
        var stage = new SkillStage();
        var different = new List<string>();
        foreach (var ((buff, onStriker, waits), expected) in cases.Zip(relayed))
        {
            var level = InALevel(stage, buff, onStriker, waits);
            if (Math.Abs(level.Striker - expected.Striker) > 1 || Math.Abs(level.Struck - expected.Struck) > 1
                || Math.Abs(level.StrikerLater - expected.StrikerLater) > 1 || Math.Abs(level.StruckLater - expected.StruckLater) > 1)
                different.Add($"buff {buff} on the {(onStriker ? "striker" : "struck")}: {level} in a level, {expected} relayed");
        }
        Assert.True(different.Count == 0, $"{different.Count} of {cases.Count}\n{string.Join((char)10, different.Take(25))}");
        Assert.True(cases.Count > 100);
    }

    private static void Prepare(Traits traits)
    {
        (traits.At, traits.AtMin, traits.AtMax, traits.Df, traits.piercing, traits.Level) = (-1, 100, 100, 40, 5, 12);
        (traits.Dodge, traits.Parry, traits.ParryPower, traits.Cri, traits.CriAdd) = (0.1f, 0.2f, 0.4f, 0.3f, 0.5f);
        (traits.firDam, traits.IceRes, traits.DefAdd, traits.atkAdd, traits.healEff) = (0.1f, 0.1f, 0.05f, 0.1f, 0.1f);
    }

    private Losses OnTheServer(Player player, int buff, bool onStriker, bool waits)
    {
        var bout = Bouts.Of(player)!;
        var (striker, struck) = (Fresh(bout.Sides[0]), Fresh(bout.Sides[1]));
        _armour = struck.ArmourConstant;
        (onStriker ? striker : struck).Take(buff, onStriker ? striker : struck);
        var skill = player.Realm.Tables.Row("skills", AttackSkill)!;
        for (var blow = 0; blow < Blows; blow++)
        {
            bout.Chance = new Random(blow);
            bout.Hit(striker, struck, skill, 1);
        }
        var (first, second) = (Lost(striker), Lost(struck));
        for (var passed = 0f; waits && passed < Seconds; passed += 0.5f)
        {
            Skip(TimeSpan.FromSeconds(0.5));
            striker.Advance();
            struck.Advance();
        }
        return new Losses(first, second, Lost(striker), Lost(struck));

        static float Lost(Combatant unit) => unit.Vitals.maxLife - unit.Vitals.Traits.Hp;

        Combatant Fresh(Side side)
        {
            // Both wear the same armour, as in the level.
            var unit = new Combatant(bout, side, side.Troops[0].Figure, bout.Sides[1].Troops[0].Numbers);
            unit.Measure();
            Prepare(unit.Vitals.Traits);
            (unit.Vitals.Traits.Hp, unit.Vitals.maxLife) = (SkillStage.Life / 2, SkillStage.Life);
            return unit;
        }
    }

    private Losses InALevel(SkillStage stage, int buff, bool onStriker, bool waits)
    {
        var (striker, struck) = (Fresh(_striker ??= stage.Join(0)), Fresh(_struck ??= stage.Join(1)));
        var skill = _skill ??= LoadAttack(striker.role!);
        struck.role!.Vo.Attributes!.DefAttr = striker.role!.Vo.Attributes!.DefAttr = _armour;
        var holder = onStriker ? striker : struck;
        holder.AddBuffer(new BufferData(buff, 1, 0), holder, holder.role, null);
        for (var blow = 0; blow < Blows; blow++)
        {
            Chance.Seed(blow);
            RoleDamege.getInstance.PVEDamageCompute(striker, struck, skill);
        }
        var (first, second) = (Lost(striker), Lost(struck));
        if (waits) Stage.Play(Seconds);
        return new Losses(first, second, Lost(striker), Lost(struck));

        static float Lost(FoeControl unit) => unit.foeData!.attribute_FoeData is var life ? life.maxLife - life.foeAttribute.Hp : 0;

        FoeControl Fresh(FoeControl unit)
        {
            unit.foeData!.Dispose();
            unit.attackTimes = unit.attackedTimes = 0;
            (unit.foeData, unit.foeState) = (new FoeData(), PVERoleState.Alive);
            unit.foeData.SetAttributeFoe(new FoeAttribueDBNode { Hp = SkillStage.Life, DefAttr = _armour });
            Prepare(unit.foeData.attribute_FoeData.foeAttribute);
            unit.foeData.attribute_FoeData.foeAttribute.Hp = SkillStage.Life / 2;
            return unit;
        }

        static MySkillBase LoadAttack(Role role)
        {
            role._loadServerSkill(AttackSkill);
            role._LoadSkill(AttackSkill, false, false);
            return role.getMySkillBase(AttackSkill)!;
        }
    }
}
