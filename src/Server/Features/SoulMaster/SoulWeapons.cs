namespace Lantern.Server;

/// <summary>The saved star of a role's soul weapons and which of them are in use. The souls themselves lie in the bag.</summary>
public sealed class SoulWeaponState
{
    public int Star { get; set; }

    /// <summary>The UUIDs, at most one of each weapon type.</summary>
    public List<string> Enabled { get; set; } = [];
}

/// <summary>Casting soul weapons, raising their common star, and what they bring to a fight.</summary>
public sealed class SoulWeapons : Feature
{
    /// <summary>Its number among the synced texts.</summary>
    public const int Source = 2;

    private const int FeatureId = 63, SoulBag = 10;
    private const string Nobody = "0";

    public SoulWeapons(Realm realm) : base(realm)
    {
        On("CS_SOUL_WEAPON_MAKE", Cast);
        On("CS_SOUL_WEAPON_UP_STAR", RaiseStar);
    }

    // What each cast soul adds; the table has it in hundredths of a percent.
    private double Bonus => field > 0
        ? field
        : field = Tables.Rows("configure").First(row => row.Text("name") == "soulWeaponBonus").Number("parameter") / 10_000;

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step == LoginStep.Slots) player.Send("SC_SOUL_WEAPON_STAR", new TableText { ["star"] = player.State<SoulWeaponState>().Star });
    }

    public override void Strengthen(Player player, Strength strength)
    {
        var bonus = Bonus * player.Bag.Goods.Count(goods => goods.BagType == SoulBag);
        strength.AddShare(bonus);
        if (InUse(player).FirstOrDefault() is not { } soul) return;
        strength.AddColumn(StarRow(player, soul).Text("Attribute"), 1 + bonus);
        strength.AddColumn(StarRow(player, soul).Text("AttrPercentage"), 1 + bonus);
    }

    /// <summary>Both skills of every soul in use.</summary>
    public IEnumerable<int> Skills(Player player) => InUse(player).SelectMany(soul => SkillsOf(StarRow(player, soul)));

    /// <summary>The one that fights with the player; 0 without one.</summary>
    public int Carried(Player player) => InUse(player).FirstOrDefault()?.ItemId ?? 0;

    public static int[] SkillsOf(TableRow star) => [star.Int("NormalAt"), star.Int("WeaSoSkill")];

    /// <summary>"type,UUID|type,0", with every weapon type: the client cannot choose for one that is not listed.</summary>
    public string ListOf(Player player) => string.Join('|', Tables.Rows("soul_weapons").Select(row => row.Int("Type")).Distinct()
        .Select(type => $"{type},{InUse(player).FirstOrDefault(soul => TypeOf(soul) == type)?.Uuid ?? Nobody}"));

    /// <summary>Takes over such a list if every soul in it is owned and of the type that it stands for.</summary>
    public bool TryKeep(Player player, string text)
    {
        var chosen = new SortedDictionary<int, string>();
        foreach (var entry in text.Split('|'))
        {
            if (entry.Split(',') is not [var type, var uuid]) return false;
            if (uuid == Nobody) continue;
            if (player.Bag.Find(uuid) is not { BagType: SoulBag } soul || type != $"{TypeOf(soul)}") return false;
            chosen[TypeOf(soul)] = uuid;
        }
        if (!player.Locks.IsOpen(FeatureId)) return false;
        player.State<SoulWeaponState>().Enabled = [.. chosen.Values];
        return true;
    }

    private static IEnumerable<Goods> InUse(Player player) =>
        player.State<SoulWeaponState>().Enabled.Select(player.Bag.Find).OfType<Goods>();

    private int TypeOf(Goods soul) => Tables.Row("soul_weapons", soul.ItemId)!.Int("Type");

    private TableRow StarRow(Player player, Goods soul) =>
        Tables.Row("soul_weapon_stars", soul.ItemId * 1000 + player.State<SoulWeaponState>().Star)!;

    private void Cast(Request request)
    {
        const string Reply = "SC_SOUL_WEAPON_MAKE";
        var (player, row) = (request.Player, Tables.Row("soul_weapons", request.Int(0)));
        player.Locks.Require(FeatureId, Reply, RewardReply.Refused);
        var isNew = player.Bag.Goods.All(goods => goods.ItemId != row?.Id);
        Refusal.Unless(row != null && isNew, "no such soul, or cast", Reply, RewardReply.Refused);
        Refusal.Unless(player.Bag.TryPay(Gain.Listed(row, "CastConsume")), "too few shards", Reply, RewardReply.Refused);
        player.Bag.Add(row.Id, 1);
        request.Reply(Reply, new TableText { ["retCode"] = 0, ["soulWeaponID"] = row.Id });
        player.Did(Deed.SoulWeaponCast);
    }

    private void RaiseStar(Request request)
    {
        const string Reply = "SC_SOUL_WEAPON_UP_STAR";
        var (player, state) = (request.Player, request.Player.State<SoulWeaponState>());
        player.Locks.Require(FeatureId, Reply, RewardReply.Refused);
        var step = Tables.Row("soul_weapon_costs", state.Star + 1);
        Refusal.Unless(step != null && step.Text("Consume") != "0", "the highest star", Reply, RewardReply.Refused);
        Refusal.Unless(player.Bag.TryPay(Gain.Listed(step, "Consume")), "too few embers", Reply, RewardReply.Refused);
        request.Reply(Reply, new TableText { ["newStar"] = ++state.Star, ["retCode"] = 0 });
    }
}
