namespace Lantern.Server;

/// <summary>All that a preset stores.</summary>
public sealed class Build
{
    public LineUpState LineUp { get; set; } = new();
    public List<int> Allotted { get; set; } = [];
    public List<string> Souls { get; set; } = [];

    /// <summary>The UUID of the piece in each place.</summary>
    public Dictionary<int, string> Worn { get; set; } = [];

    public static Build Of(Player player) => new()
    {
        LineUp = player.State<LineUpState>().Copy(),
        Allotted = [.. player.State<SoulMasterState>().Allotted],
        Souls = [.. player.State<SoulWeaponState>().Enabled],
        Worn = Equipment.Worn(player).ToDictionary(piece => piece.Slot, piece => piece.Uuid),
    };

    public bool SameAs(Build other) => LineUp.SameAs(other.LineUp) && Allotted.SequenceEqual(other.Allotted)
        && Souls.SequenceEqual(other.Souls) && Worn.Values.ToHashSet().SetEquals(other.Worn.Values);

    public IEnumerable<string> Goods() => LineUp.Linked.Concat(LineUp.Main).Concat(LineUp.Passive).Concat(Souls).Concat(Worn.Values)
        .Where(uuid => uuid is not ("" or Server.LineUp.Himself or Server.LineUp.Sword)).Distinct();
}

/// <summary>A build under a name.</summary>
public sealed class Preset
{
    public int Id { get; set; }
    public string Name { get; set; } = "";
    public Build Build { get; set; } = new();
}

/// <summary>The saved presets of a role, oldest first.</summary>
public sealed class PresetState
{
    public List<Preset> Presets { get; set; } = [];
    public int Active { get; set; }
    public int Places { get; set; } = 1;
}

/// <summary>Build presets: keeping them, and putting one in the place of the live build.</summary>
public sealed class Presets : Feature
{
    private const int FeatureId = 65, LongestName = 12;
    private const string FirstName = "方案1";

    public Presets(Realm realm) : base(realm)
    {
        OnOpen("BUILD_INFO", (_, _) => null);
        OnOpen("SAVE_BUILD_CONFIG", Save);
        OnOpen("ADD_BUILD_CONFIG", Add);
        OnOpen("RENAME_BUILD_CONFIG", Rename);
        OnOpen("ENLARGE_BUILD_CONFIG", Enlarge);
        OnOpen("SWITCH_BUILD_CONFIG", Switch, applies: true);
        OnOpen("REGAIN_BUILD_CONFIG", Regain, applies: true);
        OnOpen("DEL_BUILD_CONFIG", Delete, applies: true);
    }

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step == LoginStep.Badges && player.Locks.IsOpen(FeatureId)) SendInfo(player);
    }

    // A role has its first preset from the moment that it could see it.
    private static PresetState StateOf(Player player)
    {
        var state = player.State<PresetState>();
        if (state.Presets.Count == 0) Create(player, state, FirstName);
        return state;
    }

    private static void Create(Player player, PresetState state, string name)
    {
        state.Active = state.Presets.Select(preset => preset.Id).DefaultIfEmpty().Max() + 1;
        state.Presets.Add(new Preset { Id = state.Active, Name = name, Build = Build.Of(player) });
    }

    private static void SendInfo(Player player)
    {
        var (state, live) = (StateOf(player), Build.Of(player));
        player.Send("SC_BUILD_INFO", new TableText
        {
            ["BDInfo"] = state.Presets.Select(preset => new TableText
            {
                ["BDID"] = preset.Id, ["name"] = preset.Name, ["time"] = preset.Id,
                ["unSave"] = preset.Id == state.Active && !preset.Build.SameAs(live) ? 1 : 0,
            }),
            ["BDItem"] = state.Presets.Select(preset =>
                new TableText { ["BDID"] = preset.Id, ["itemInfo"] = string.Join(',', preset.Build.Goods()) }),
            ["retCode"] = 0, ["CurBDID"] = state.Active, ["BDMaxNum"] = state.Places,
        });
    }

    private static Preset Named(Request request, PresetState state) =>
        state.Presets.Find(preset => preset.Id == request.Int(0)) ?? throw new Refusal("no such preset");

    private static string FreeName(string name, PresetState state)
    {
        Refusal.Unless(name != "" && TableText.IsPlain(name) && !state.Presets.Exists(preset => preset.Name == name), "not a free name");
        return name;
    }

    private static TableText Save(Request request, PresetState state)
    {
        Refusal.Unless(Named(request, state).Id == state.Active, "not the active preset");
        Named(request, state).Build = Build.Of(request.Player);
        return new TableText();
    }

    private static TableText Add(Request request, PresetState state)
    {
        Refusal.Unless(state.Presets.Count < state.Places, "no free place");
        Create(request.Player, state, FreeName(request.Text(0, LongestName), state));
        return new TableText { ["configID"] = state.Active, ["name"] = state.Presets[^1].Name };
    }

    private static TableText Rename(Request request, PresetState state)
    {
        var preset = Named(request, state);
        preset.Name = FreeName(request.Text(1, LongestName), state);
        return new TableText { ["configID"] = preset.Id, ["name"] = preset.Name };
    }

    private static TableText Switch(Request request, PresetState state) => new() { ["CurBDID"] = state.Active = Named(request, state).Id };

    private static TableText Regain(Request request, PresetState state)
    {
        var preset = Named(request, state);
        Refusal.Unless(preset.Id == state.Active, "not the active preset");
        var staysOn = Equipment.Worn(request.Player).Exists(piece => !preset.Build.Worn.ContainsKey(piece.Slot));
        return new TableText { ["configID"] = preset.Id, ["isUninstall"] = staysOn ? 1 : 0 };
    }

    private static TableText Delete(Request request, PresetState state)
    {
        var preset = Named(request, state);
        Refusal.Unless(preset.Id == state.Active && state.Presets.Count > 1, "not the active preset, or the last");
        state.Presets.Remove(preset);
        return new TableText { ["configID"] = preset.Id, ["CurBDID"] = state.Active = state.Presets[0].Id };
    }

    private TableText Enlarge(Request request, PresetState state)
    {
        var price = Tables.Row("preset_costs", state.Places + 1);
        Refusal.Unless(price != null && state.Presets.Count == state.Places, "no place to buy");
        Refusal.Unless(request.Player.Bag.TryPay(Gain.Listed(price, "CostItem")), "too few gems");
        state.Places++;
        return new TableText();
    }

    // Every request is answered under its own name, if it has an answer of its own, and then with the whole list.
    private void OnOpen(string name, Func<Request, PresetState, TableText?> act, bool applies = false) => On("CS_" + name, request =>
    {
        var player = request.Player;
        TableText? reply;
        try
        {
            player.Locks.Require(FeatureId);
            Refusal.Unless(!applies || player.Map.IsCity, "in a fight");
            reply = act(request, StateOf(player));
        }
        catch (Refusal refusal)
        {
            throw new Refusal(refusal.Message, "SC_" + name, RewardReply.Refused);
        }
        reply?["retCode"] = 0;
        if (reply != null) request.Reply("SC_" + name, reply);
        if (applies) Apply(player, StateOf(player));
        SendInfo(player);
        if (applies) player.Send("SC_SWITCH_BUILD_OVER");
    });

    // Goods that are gone are left out, and a place for which the preset has no piece keeps its present one. The preset then stores the
    // result.
    private void Apply(Player player, PresetState state)
    {
        var preset = state.Presets.Single(preset => preset.Id == state.Active);
        foreach (var (place, uuid) in preset.Build.Worn)
        {
            if (player.Bag.Find(uuid) is { } piece) Equipment.Wear(player, place, piece);
        }
        player.State<SoulMasterState>().Allotted = [.. preset.Build.Allotted];
        player.State<SoulWeaponState>().Enabled = [.. preset.Build.Souls];
        Realm.Feature<LineUp>().Impose(player, preset.Build.LineUp);
        Realm.Feature<DataSync>().Push(player, SoulWeapons.Source, force: true);
        Realm.Feature<Equipment>().PushSlots(player);
        Realm.Feature<SoulMaster>().SendInfo(player);
        preset.Build = Build.Of(player);
    }
}
