using System.Text.RegularExpressions;

namespace Lantern.Server;

/// <summary>What robots say: they answer players who talk to them, and chat while the city is quiet.</summary>
public sealed partial class Gossip(Realm realm) : Feature(realm)
{
    private const int QuietSeconds = 300, MostAnHour = 24, Hour = 3600, EveningHour = 21;
    private const double SoonestAnswer = 3, LatestAnswer = 8;
    private const int LostAfter = 3, MostPuzzled = 100, MostNews = 3;

    // When robots last spoke to all, the oldest first.
    private readonly Queue<double> _said = [];
    private readonly Queue<(string Occasion, string[] Names)> _news = [];

    // What they have said to all. Cleared once nothing else is left to say.
    private readonly HashSet<string> _told = [];
    private double _quietSince;

    private Chat Chat => Realm.Feature<Chat>();

    /// <summary>Somebody has spoken to all.</summary>
    internal void Hear() => _quietSince = Realm.Moment;

    /// <summary>A robot has been spoken to, and thinks about it for a few seconds.</summary>
    internal void Answer(Player player, int robot, string text) =>
        Later(player, robot, Chat.ToOne, AnswerTo(text) ?? Confused(player, robot));

    /// <summary>Nobody else has heard the line, so a robot answers in the same channel, if it has understood anything.</summary>
    internal void AnswerAll(Player player, int channel, IEnumerable<int> robots, string text)
    {
        if (robots.ToArray() is { Length: > 0 } near && AnswerTo(text) is { } answer)
            Later(player, near[Realm.Chance.Next(near.Length)], channel, answer);
    }

    /// <summary>A robot says something to one player after a moment.</summary>
    internal void Whisper(Player player, int robot, string occasion) => Later(player, robot, Chat.ToOne, Line(occasion));

    /// <summary>A robot of the guild remarks on what has happened there.</summary>
    internal void Remark(Guild guild, string occasion, params string[] names)
    {
        var robots = guild.Members.ConvertAll(member => member.Id).FindAll(id => Realm.Feature<Robots>().Find(id) != null);
        var hearer = guild.Members.Select(member => Realm.Lobby.Find(member.Id)).FirstOrDefault(player => player != null);
        if (robots.Count > 0 && hearer != null)
            Later(hearer, robots[Realm.Chance.Next(robots.Count)], Chat.ToGuild, Filled(Line(occasion), names));
    }

    public override void OnHeartbeat(Player player)
    {
        NoteNews(player);
        var talks = player.Memory<Talks>();
        foreach (var line in talks.Waiting.FindAll(line => line.Due <= Realm.Moment))
        {
            talks.Waiting.Remove(line);
            Chat.SpeakAs(line.Robot, line.Channel, line.Text, player);
        }
        if (_quietSince == 0) _quietSince = Realm.Moment;
        while (_said.TryPeek(out var oldest) && oldest <= Realm.Moment - Hour) _said.Dequeue();
        if (_said.Count < MostAnHour && (_news.Count > 0 || Realm.Moment - _quietSince >= QuietSeconds)) Chatter(player);
    }

    // A row names itself in Chinese with the text's id beside it, or by the id alone.
    private string NameOf(TableRow row)
    {
        var id = int.TryParse(row.Text("name"), out var number) ? number : row.Int("nameID");
        return $"{In("language")}|{In("language_english")}";

        string In(string side) => Tables.Row(side, id)?.Text("temp") ?? row.Text("name");
    }

    // Each half of a line takes the same half of a name.
    private static string Filled(string line, string[] names) => string.Join('|', line.Split('|').Select((half, side) =>
        names.Index().Aggregate(half, (text, name) =>
            text.Replace($"{{{name.Index}}}", name.Item.Split('|') is var sides ? sides[side % sides.Length] : ""))));

    private static bool Holds(string text, string word) => char.IsAsciiLetter(word[0])
        ? Words().Matches(text).Any(one => one.Value == word) || (word.Contains(' ') && text.Contains(word))
        : text.Contains(word);

    [GeneratedRegex("[a-z]+")]
    private static partial Regex Words();

    private string Line(string occasion)
    {
        var lines = LinesOf(occasion);
        return lines[Realm.Chance.Next(lines.Count)];
    }

    private List<string> LinesOf(params string[] occasions) =>
        [.. Tables.Rows("robot_lines").Where(row => occasions.Contains(row.Text("occasion"))).Select(row => row.Text("line"))];

    /// <summary>Something to say to all; nothing comes twice before all else has been said.</summary>
    private string SmallTalk(bool isEvening)
    {
        var lines = isEvening ? LinesOf("world", "evening") : LinesOf("world");
        if (lines.TrueForAll(_told.Contains)) _told.Clear();
        lines.RemoveAll(_told.Contains);
        var line = lines[Realm.Chance.Next(lines.Count)];
        _told.Add(line);
        return line;
    }

    private string? AnswerTo(string text)
    {
        var said = text.ToLowerInvariant();
        var fitting = Tables.Rows("robot_lines")
            .Where(row => row.Has("words") && row.Text("words").Split('|').Any(word => Holds(said, word)));
        var best = fitting.GroupBy(row => row.Text("words")).FirstOrDefault()?.ToList();
        return best?[Realm.Chance.Next(best.Count)].Text("line");
    }

    private string Confused(Player player, int robot)
    {
        var puzzled = player.Memory<Talks>().Puzzled;
        if (puzzled.Count > MostPuzzled) puzzled.Clear();
        var times = puzzled[robot] = puzzled.GetValueOrDefault(robot) % LostAfter + 1;
        return Line(times == LostAfter ? "lost" : "else");
    }

    private void Later(Player player, int robot, int channel, string text)
    {
        var delay = SoonestAnswer + Realm.Chance.NextDouble() * (LatestAnswer - SoonestAnswer);
        player.Memory<Talks>().Waiting.Add(new(Realm.Moment + delay, robot, channel, text));
    }

    private void Chatter(Player player)
    {
        var hour = (Realm.Now - Realm.StartOf(Realm.Today)) / Hour;
        var text = _news.TryDequeue(out var news)
            ? Filled(Line(news.Occasion), news.Names)
            : SmallTalk(hour >= EveningHour);
        var near = Realm.Feature<Robots>().Near(player.Profile.Level).Take(MostAnHour).ToArray();
        _said.Enqueue(Realm.Moment);
        _quietSince = Realm.Moment;
        Chat.SpeakAs(near[Realm.Chance.Next(near.Length)].Id, Chat.ToWorld, text, player);
    }

    // Robots talk about a boss that a player has beaten, and about a partner who has come.
    private void NoteNews(Player player)
    {
        var (talks, chapters) = (player.Memory<Talks>(), Realm.Feature<Chapters>());
        HashSet<int> bosses = [.. chapters.Finished(player).Select(chapter => chapters.LevelsOf(chapter)[^1])];
        HashSet<int> met = [.. player.State<PartnerState>().Met.Keys];
        if (talks.Bosses != null && talks.Met != null)
        {
            foreach (var level in bosses.Except(talks.Bosses))
            {
                Tell("won", Tables.Row("levels", level)!);
                Realm.Feature<Notices>().Celebrate($"{level}", player.Profile.Name);
            }
            foreach (var partner in met.Except(talks.Met)) Tell("met", Tables.Row("units", partner)!);
        }
        (talks.Bosses, talks.Met) = (bosses, met);

        void Tell(string occasion, TableRow row)
        {
            _news.Enqueue((occasion, [player.Profile.Name, NameOf(row)]));
            if (_news.Count > MostNews) _news.Dequeue();
        }
    }

    private sealed record Saying(double Due, int Robot, int Channel, string Text);

    private sealed class Talks
    {
        public List<Saying> Waiting { get; } = [];

        /// <summary>How often in a row each robot has not understood the player.</summary>
        public Dictionary<int, int> Puzzled { get; } = [];

        public HashSet<int>? Bosses { get; set; }
        public HashSet<int>? Met { get; set; }
    }
}
