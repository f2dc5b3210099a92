namespace Lantern.Server;

/// <summary>What a role has chosen for its profile, and the gift codes it has used.</summary>
public sealed class OwnProfileState
{
    /// <summary>None until one is chosen; then the portrait of the race is shown.</summary>
    public int? Portrait { get; set; }

    public int Renames { get; set; }
    public HashSet<string> UsedCodes { get; set; } = [];

    public int PortraitOf(Profile profile) => Portrait ?? profile.Race - 1;
}

/// <summary>What the profile window asks for: the profile itself, a new name, a new portrait, gift codes.</summary>
public sealed class OwnProfile : Feature
{
    /// <summary>In diamonds, for every new name but the first.</summary>
    public const int RenamePrice = 30000;

    internal const int ShortestName = 4, LongestName = 12;

    private const int Portraits = 10;
    private const int Refused = -1, TooPoor = -2, UnknownCode = -1, UsedCode = -2;

    public OwnProfile(Realm realm) : base(realm)
    {
        On("CS_GetPlayerInfo", request => Push(request.Player));
        On("CS_Rename", Rename);
        On("CS_ChangePicture", ChangePortrait);
        On("Backstage_CS_Exchange", Redeem);
    }

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step == LoginStep.Badges) Push(player);
    }

    private void Push(Player player)
    {
        var (profile, state) = (player.Profile, player.State<OwnProfileState>());
        var guild = Realm.Feature<Guilds>().Of(player.Id);
        player.SendChanges();
        player.Send("SC_GetPlayerInfo_Ret", new TableText
        {
            ["sid"] = player.Id,
            ["playerName"] = profile.Name,
            ["pictureid"] = state.PortraitOf(profile),
            ["levelObg"] = profile.Level,
            ["guildID"] = guild?.Id ?? 0,
            ["guildname"] = guild?.Name ?? "",
            ["guildflagid"] = guild?.Flag ?? 0,
            ["xp"] = profile.Experience,
            ["maxxp"] = player.Own.Int("PLAYER_MAX_EXP"),
            ["totalBattle"] = Realm.Feature<Might>().PowerOf(player),
            ["renameCount"] = state.Renames,
        });
    }

    private void Rename(Request request)
    {
        const string reply = "SC_Rename_Ret";
        var (player, name, accounts) = (request.Player, request.Text(0), Realm.Feature<Accounts>());
        var state = player.State<OwnProfileState>();
        var isFree = Names.Width(name) is >= ShortestName and <= LongestName && accounts.IsFreeName(name);
        Refusal.Unless(isFree, "the name is not free", reply, Refused);
        Refusal.Unless(state.Renames == 0 || player.Bag.TryTake(Currency.Diamonds, RenamePrice), "too few diamonds", reply, TooPoor);
        accounts.Rename(player, name);
        state.Renames++;
        request.Reply(reply, 1);
    }

    private static void ChangePortrait(Request request)
    {
        const string reply = "SC_ChangePicture_Ret";
        var portrait = request.Int(0);
        Refusal.Unless(portrait is >= 0 and < Portraits, "there is no such portrait", reply, 0);
        request.Player.State<OwnProfileState>().Portrait = portrait;
        request.Reply(reply, 1);
    }

    private void Redeem(Request request)
    {
        const string reply = "Backstage_SC_Exchange_Ret";
        var (player, code) = (request.Player, request.Text(0).Trim().ToUpperInvariant());
        var gifts = Tables.Constant("giftCodes").Text("parameter").Split(';').Select(gift => gift.Split('='));
        var gift = gifts.FirstOrDefault(gift => gift is [var known, _] && known == code)
            ?? throw new Refusal("no such code", reply, UnknownCode);
        Refusal.Unless(player.State<OwnProfileState>().UsedCodes.Add(code), "the code is used", reply, UsedCode);
        foreach (var goods in gift[1].Split('|').Select(pair => Array.ConvertAll(pair.Split(','), int.Parse)))
            player.Bag.Add(goods[0], goods[1]);
        request.Reply(reply, 0);
    }
}
