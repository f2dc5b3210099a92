using System.Globalization;

namespace Lantern.Server;

/// <summary>When each spell was last cast, by its node of the tree. Its cooldown and its buff both begin then.</summary>
public sealed class CastingState
{
    [Moment] public Dictionary<int, long> LastCast { get; set; } = [];
}

/// <summary>Casts the spells that the companion has learnt, and keeps their buffs. A buff has the id of its spell's skill.</summary>
public sealed class Casting : Feature
{
    /// <summary>The kinds of effect, as in world/spells.lua.</summary>
    public const int Goods = 102, Weather = 106, Price = 107, Clean = 111, Luck = 115, Cure = 120, Rest = 122, Call = 123, Play = 124;

    public const string EffectReply = "SkillTree_SC_DoEffect_Ret";

    private const string CastReply = "SkillTree_SC_UseHeroSkill_Ret";
    private const int SameWeather = 10026, NothingPlanted = 10010;          // the ids of tips

    public Casting(Realm realm) : base(realm)
    {
        On("SkillTree_CS_UseHeroSkill", Cast);
        On("SkillTree_CS_GetBuffList", request => SendBuffs(request.Player));
        On("SkillTree_CS_RemoveBuff", Remove);
    }

    /// <summary>The summed values of the held buffs with this kind of effect.</summary>
    public float Effect(Player player, int kind) => Held(player).Where(spell => spell.Int("server_effect") == kind).Sum(ValueOf);

    /// <summary>When the last buff with this kind of effect ended or will end; a moment long ago if there was none.</summary>
    public long EndOf(Player player, int kind) =>
        Learnt(player).Where(spell => spell.Int("server_effect") == kind).Select(spell => EndOf(player, spell)).DefaultIfEmpty().Max();

    /// <summary>The skills that held spells lend to the player in a fight.</summary>
    public IEnumerable<int> FightSkills(Player player) =>
        Held(player).Select(spell => spell.Int("server_fights")).Where(skill => skill > 0);

    /// <summary>Tells the player that the held buffs with this kind of effect have just helped; returns their ids.</summary>
    public List<int> TellOfHelp(Player player, int kind)
    {
        var buffs = Held(player).Where(spell => spell.Int("server_effect") == kind).Select(spell => spell.Int("skillID")).ToList();
        foreach (var buff in buffs) player.Send(EffectReply, 1, buff, kind, "1", "");
        return buffs;
    }

    /// <summary>The learnt spells with the times of their last casts.</summary>
    public TableText Listed(Player player) => TableText.List(Learnt(player).Select(spell =>
        new TableText { ["id"] = spell.Int("skillID"), ["time"] = CastAt(player, spell) }));

    /// <summary>The spells that cannot be cast again yet, and when they were.</summary>
    public IEnumerable<(int Skill, long Since)> Resting(Player player) => Learnt(player)
        .Select(spell => (Skill: spell.Int("skillID"), Since: CastAt(player, spell)))
        .Where(spell => spell.Since + Tables.Row("skills", spell.Skill)!.Int("SkillCD") > Realm.Now);

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step != LoginStep.Badges || !Held(player).Any()) return;
        SendBuffs(player);
        foreach (var spell in Held(player).Where(spell => spell.Int("server_effect") == Luck))
            player.Send(EffectReply, 1, spell.Int("skillID"), Luck, spell.Text("server_value"), "");
    }

    public static float ValueOf(TableRow spell) => float.Parse(spell.Text("server_value"), CultureInfo.InvariantCulture);

    private static long CastAt(Player player, TableRow spell) => player.State<CastingState>().LastCast.GetValueOrDefault(spell.Id);

    private static long EndOf(Player player, TableRow spell) => CastAt(player, spell) + spell.Int("server_seconds");

    private IEnumerable<TableRow> Learnt(Player player) => player.State<SpellState>().Learnt.Select(id => Tables.Row("spells", id)!);

    private IEnumerable<TableRow> Held(Player player) => Learnt(player).Where(spell => EndOf(player, spell) > Realm.Now);

    private TableText Buff(Player player, TableRow spell) => new()
    {
        ["buffID"] = spell.Int("skillID"), ["startTime"] = CastAt(player, spell), ["endTime"] = EndOf(player, spell), ["count"] = 1,
        ["curTime"] = Realm.Now,
    };

    private void SendBuffs(Player player) =>
        player.Send("SkillTree_SC_GetBuffList_Ret", 1,
            TableText.List(Held(player).Select(spell => Buff(player, spell))), (double)Realm.Now);

    private void Remove(Request request)
    {
        var buff = request.Int(0);
        var isOver = Held(request.Player).All(spell => spell.Int("skillID") != buff);
        request.Reply("SkillTree_SC_RemoveBuff_Ret", isOver ? 1 : 0, buff, (double)Realm.Now);
        if (!isOver) return;
        // On the client, luck makes passive spells likelier and prices are shown at half, until this takes it back.
        var kind = Learnt(request.Player).FirstOrDefault(spell => spell.Int("skillID") == buff)?.Int("server_effect");
        if (kind == Luck) request.Reply(EffectReply, 1, buff, Luck, "", "");
        if (kind == Price) request.Reply(EffectReply, 1, buff, Price, SpellTree.ByShare, 1f);
    }

    private void Cast(Request request)
    {
        var (player, id) = (request.Player, request.Int(0));
        if (!request.Flag(1)) return;
        var companion = Realm.Feature<Companion>().AtHome(player);
        var (spell, skill) = (Learnt(player).FirstOrDefault(spell => spell.Int("skillID") == id), Tables.Row("skills", id));
        Refusal.Unless(spell != null && skill != null, "the spell is not learnt", CastReply, 0);
        Refusal.Unless(CastAt(player, spell) + skill.Int("SkillCD") <= Realm.Now, "the spell rests", CastReply, 0);
        Refusal.Unless(companion.Mana >= skill.Int("CostMP"), "too little mana", CastReply, 0);
        var changesNothing = spell.Int("server_effect") == Weather && companion.Weather == (int)ValueOf(spell);
        Refusal.Unless(!changesNothing, "the weather is like that already", Companion.Tip, SameWeather);
        if (spell.Int("server_effect") == Call)
        {
            var phase = player.State<GardenState>().Phase;
            Refusal.Unless(phase != GardenPhase.Empty, "nothing is planted", Companion.Tip, NothingPlanted);
            Refusal.Unless(phase is GardenPhase.Growing or GardenPhase.Calling, "the garden waits for nothing", CastReply, 0);
        }

        companion.Mana -= skill.Int("CostMP");
        player.State<CastingState>().LastCast[spell.Id] = Realm.Now;
        player.Did(Deed.WordReadAloud);
        request.Reply(CastReply, 1);
        if (spell.Int("server_seconds") > 0) request.Reply("SkillTree_SC_AddHeroBuff_Ret", 1, Buff(player, spell));
        request.Reply(EffectReply, 1, id, spell.Int("server_effect"), Work(player, companion, spell), "");
        Realm.Feature<Companion>().Tell(player);
    }

    /// <summary>Carries out what the spell does at once; returns what the client is to show of it.</summary>
    private string Work(Player player, CompanionState companion, TableRow spell)
    {
        var value = ValueOf(spell);
        switch (spell.Int("server_effect"))
        {
            case Goods:
                var find = Realm.Feature<Companion>().DrawFind();
                player.Bag.Add([find]);
                return Companion.Records([find]).ToString();
            case Weather:
                companion.Weather = (int)value;
                player.Did(Deed.WeatherChange);
                break;
            case Cure: companion.IsSick = false; break;
            case Rest: (companion.IsAsleep, companion.Mana) = (true, Math.Min(companion.Mana + value, CompanionState.Full)); break;
            case Call: Realm.Feature<Garden>().Hurry(player); break;
            case Play: companion.Cheer(value, -value); break;
        }
        return spell.Text("server_value");
    }
}
