namespace Lantern.Server;

/// <summary>One mail. Its words are those of a row of the table "mails", filled with its parameters.</summary>
public sealed class Letter
{
    public int Id { get; set; }
    public int Template { get; set; }
    public List<string> Parameters { get; set; } = [];

    /// <summary>What a guild's mail tells the client in place of a template.</summary>
    public string Content { get; set; } = "";

    public List<Gain> Goods { get; set; } = [];
    [Moment] public long SentAt { get; set; }
    [Moment] public long ExpiresAt { get; set; }
    public bool IsRead { get; set; }
    public bool IsTaken { get; set; }

    /// <summary>It stands above all others until its goods are taken.</summary>
    public bool IsUrgent { get; set; }

    /// <summary>Its goods can be taken only after its link was visited, which marks it as read.</summary>
    public bool AsksForAVisit { get; set; }

    internal bool IsFinished => Goods.Count > 0 ? IsTaken : IsRead;

    /// <summary>Its fields, separated by blanks. Those written as 0 are lengths and amounts that no screen shows.</summary>
    internal string ToRecord() => string.Join(' ',
    [
        $"{Id} {(IsRead ? 1 : 0)} {(IsTaken ? 1 : 0)} {(AsksForAVisit ? 2
            : Goods.Count > 0 ? 1 : 0)} {(IsUrgent ? 1 : 0)} {Template} {Parameters.Count}",
        .. Parameters.Select(parameter => "0 " + Field(parameter)),
        $"0 {Field(Content)} 0 - {SentAt} {ExpiresAt} 0 0 0 0 0 0 - {Goods.Count}",
        .. Goods.Select(gain => $"{gain.ItemId} {gain.Count} 0"),
        "0",
    ]);

    private static string Field(string text) => text == "" ? "-" : text.Replace(" ", "[space]").Replace('@', '＠');
}

/// <summary>A role's mailbox.</summary>
public sealed class MailState
{
    public List<Letter> Letters { get; set; } = [];
    public int LastId { get; set; }
    public bool IsWelcomed { get; set; }

    /// <summary>The day on which each daily mail last came, by its row.</summary>
    public Dictionary<int, int> DailyOn { get; set; } = [];
}

/// <summary>The mailbox: the welcome gift, the mails that come at an hour of each day, and whatever other features send.</summary>
public sealed class Mail : Feature
{
    private const int OpenFunction = 16, Welcome = 1, Capacity = 100, DaySeconds = 86400, LongestIdList = 2000;
    private const int Invited = 8, Admitted = 9, Removed = 10, PostOffered = 12;
    private const int Taken = 0, Gone = 1, NothingToTake = 2, NoRoom = 3;

    public Mail(Realm realm) : base(realm)
    {
        On("ITEM_CS_PICKEMAIL", Take);
        On("CS_READ_EMAIL", Read);
        On("CS_DELETE_EMAIL", Delete);
    }

    private List<TableRow> DailyRows => field ??= [.. Tables.Rows("mails").Where(row => row.Int("server_hour") > 0)];

    /// <summary>Sends a row of "mails" to a role, in the world or not; without <paramref name="goods"/> it holds the row's own.</summary>
    public void Send(int roleId, int template, IEnumerable<Gain>? goods = null, params string[] parameters) =>
        Post(roleId, Write(template, goods, parameters));

    /// <summary>Offers a post in a guild to a member or an outsider. The guild's earlier offer to the same role is removed.</summary>
    public void Invite(int roleId, string inviter, Guild guild, int post, bool isMember, int inviterRank = 0)
    {
        var box = Realm.Work.State<MailState>(roleId);
        Remove(box, box.Letters.FindAll(letter => PostIn(letter, guild) != null), Realm.Lobby.Find(roleId));
        PostOf(roleId, isMember ? PostOffered : Invited,
            Word(inviter), Word(guild.Name), guild.Id, 0, GuildPosts.RankOf(post), post, inviterRank);
    }

    /// <summary>Whether the role can still find the guild's offer of this post.</summary>
    public bool Holds(int roleId, Guild guild, int post) =>
        Realm.Work.State<MailState>(roleId).Letters.Exists(letter => letter.ExpiresAt > Realm.Now && PostIn(letter, guild) == $"{post}");

    /// <summary>Tells a role that it was taken into a guild, or sent away.</summary>
    public void TellMembership(int roleId, Guild guild, bool isIn) => PostOf(roleId, isIn ? Admitted : Removed, Word(guild.Name));

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step != LoginStep.Badges) return;
        var box = player.State<MailState>();
        KeepGoods(box);
        box.Letters.RemoveAll(letter => letter.ExpiresAt <= Realm.Now);
        while (Spare(box) is { } old) box.Letters.Remove(old);
        if (!box.IsWelcomed) File(box, Write(Welcome));
        box.IsWelcomed = true;
        foreach (var letter in DueToday(player)) File(box, letter);
        Tell(player, box.Letters);
    }

    public override void OnHeartbeat(Player player)
    {
        var box = player.State<MailState>();
        if (KeepGoods(box) is { Count: > 0 } kept) Tell(player, kept);
        Remove(box, box.Letters.FindAll(letter => letter.ExpiresAt <= Realm.Now), player);
        foreach (var letter in DueToday(player)) Post(player.Id, letter);
    }

    private static void Tell(Player player, List<Letter> letters) =>
        player.Send("ITEM_SC_EMAILUPDATE", $"{letters.Count} @{string.Concat(letters.Select(letter => $"x {letter.ToRecord()} @"))}");

    private static void Remove(MailState box, List<Letter> letters, Player? reader)
    {
        foreach (var letter in letters)
        {
            box.Letters.Remove(letter);
            reader?.Send("ITEM_SC_DELETEMAIL", letter.Id);
        }
    }

    private static void Open(Player player, Letter letter)
    {
        if (!letter.IsRead) player.Did(Deed.MailOpened);
        letter.IsRead = true;
    }

    // A full box makes room with an old letter, which it returns.
    private static Letter? File(MailState box, Letter letter)
    {
        letter.Id = ++box.LastId;
        box.Letters.Add(letter);
        var oldest = Spare(box);
        if (oldest != null) box.Letters.Remove(oldest);
        return oldest;
    }

    // The oldest finished mail, else the oldest without goods: those that wait are never thrown away.
    private static Letter? Spare(MailState box) => box.Letters.Count <= Capacity ? null
        : box.Letters.Find(old => old.IsFinished) ?? box.Letters.SkipLast(1).FirstOrDefault(old => old.Goods.Count == 0);

    /// <summary>The post that a letter of this guild offers.</summary>
    private static string? PostIn(Letter letter, Guild guild) =>
        letter.Content.Split(' ') is [_, _, _, _, var id, _, _, var post, ..] && id == $"{guild.Id}" ? post : null;

    private static string Word(string name) => name.Replace(" ", "[sp_a_ce]");

    // A guild's mail is a list of words, which the client puts into the text for its kind.
    private void PostOf(int roleId, int kind, params object[] words)
    {
        var letter = Write(kind);
        (letter.Template, letter.Content) = (0, $"family {kind} {string.Join(' ', words)} end");
        Post(roleId, letter);
    }

    private void Post(int roleId, Letter letter)
    {
        var dropped = File(Realm.Work.State<MailState>(roleId), letter);
        if (Realm.Lobby.Find(roleId) is not { } reader) return;
        if (dropped != null) reader.Send("ITEM_SC_DELETEMAIL", dropped.Id);
        reader.Send("ITEM_SC_EMAILADD", letter.ToRecord());
    }

    private Letter Write(int template, IEnumerable<Gain>? goods = null, params string[] parameters)
    {
        var row = Tables.Row("mails", template) ?? throw new InvalidOperationException($"There is no mail {template}.");
        return new Letter
        {
            Template = template, Parameters = [.. parameters], Goods = Gain.Merged(goods ?? Gain.Listed(row, "server_goods")),
            IsUrgent = row.Int("server_urgent") == 1, AsksForAVisit = row.Int("server_visit") == 1,
            SentAt = Realm.Now, ExpiresAt = Realm.Now + (long)row.Int("server_days") * DaySeconds,
        };
    }

    /// <summary>
    /// A letter with goods outlasts its date, since the clock may have been years ahead for an evening. It goes only once as many newer
    /// letters of its kind have come as it had days to stay.
    /// </summary>
    private List<Letter> KeepGoods(MailState box)
    {
        var kept = box.Letters.FindAll(letter => letter.ExpiresAt <= Realm.Now && letter is { Goods.Count: > 0, IsTaken: false }
            && NewerThan(letter) < Tables.Row("mails", letter.Template)?.Int("server_days"));
        kept.ForEach(letter => letter.ExpiresAt = Realm.Now + DaySeconds);
        return kept;

        int NewerThan(Letter letter) => box.Letters.Count(other => other.Template == letter.Template && other.Id > letter.Id);
    }

    /// <summary>The daily mails whose hour has come; each is handed out once a day.</summary>
    private List<Letter> DueToday(Player player)
    {
        if (!player.Locks.IsEarned(OpenFunction)) return [];
        var (sent, hour) = (player.State<MailState>().DailyOn, (Realm.Now - Realm.StartOf(Realm.Today)) / 3600);
        var due = DailyRows.FindAll(row => row.Int("server_hour") <= hour && sent.GetValueOrDefault(row.Id) != Realm.Today);
        foreach (var row in due) sent[row.Id] = Realm.Today;
        return due.ConvertAll(row => Write(row.Id));
    }

    private List<Letter> Named(Request request)
    {
        request.Player.Locks.Require(OpenFunction);
        var ids = request.Text(0, LongestIdList).Split(',');
        return request.Player.State<MailState>().Letters.FindAll(letter => ids.Contains($"{letter.Id}") && letter.ExpiresAt > Realm.Now);
    }

    private void Take(Request request)
    {
        const string reply = "ITEM_SC_PICKEMAIL_RET";
        var (player, letters) = (request.Player, Named(request));
        Refusal.Unless(letters.Count > 0, "no such mail", reply, "", $"{Gone}", "");
        letters.RemoveAll(letter => letter.IsFinished || letter is { AsksForAVisit: true, IsRead: false });
        Refusal.Unless(letters.Count > 0, "taken already", reply, "", $"{NothingToTake}", "");

        // What finds no room stays where it is.
        List<Gain> gains = [];
        foreach (var letter in letters.ToList())
        {
            if (player.Bag.HasRoomFor([.. gains, .. letter.Goods])) gains.AddRange(letter.Goods);
            else letters.Remove(letter);
        }
        Refusal.Unless(letters.Count > 0, "the bag is full", reply, "", $"{NoRoom}", "");
        gains = Gain.Merged(gains);
        foreach (var letter in letters)
        {
            Open(player, letter);
            letter.IsTaken = letter.Goods.Count > 0;
        }
        player.Bag.Add(gains);
        request.Reply(reply, string.Join(',', letters.Select(letter => letter.Id)), $"{Taken}", RewardReply.Listed(gains));
        Tell(player, letters);
    }

    private void Read(Request request)
    {
        var letters = Named(request);
        foreach (var letter in letters)
        {
            Open(request.Player, letter);
            request.Reply("SC_READ_EMAIL", letter.Id, 1);
        }
        Tell(request.Player, letters);
    }

    private void Delete(Request request) =>
        Remove(request.Player.State<MailState>(), Named(request).FindAll(letter => letter.IsFinished), request.Player);
}
