/*
 * Draws one RankInfo, whose Type decides the words, the emblem and whether a portrait or a guild's
 * flag is shown. SetInit keeps the row in _row and fills the controls through WordsOf and
 * EmblemOf; OnClick later reads _row to ask for the matching card. A pooled item can be given
 * another row, so SetInit also writes the blanks, or parts of the former row would remain.
 */
namespace Lantern.Game.Features.Competition;

/// <summary>A row of a board, or the card of its first place. A tap asks for that player's card.</summary>
public class RankBase : PoolItemBase
{
    private const int Medals = 3, ArenaCard = 1, ShortCard = 2, BoardButtons = 3, ReachedText = 9070;

    [Bound] public Picture head = null!, flag = null!, emblem = null!;
    [Bound] public Label playerName = null!, detail = null!, figure = null!, caption = null!;
    [Bound] public Node portrait = null!;
    [Bound] public Picture? medal;
    [Bound] public Label? rank;

    private RankInfo _row = new();

    /// <summary>The first three places have a medal, the others a number.</summary>
    public static void ShowPlace(Picture medal, Label label, int place)
    {
        // Place 3 gives "mark_3" and no number, place 4 no medal and "4", and 0 no medal and a
        // dash.
        medal.Name = place is >= 1 and <= Medals ? $"mark_{place}" : "";
        label.Text = place > Medals ? $"{place}" : place < 1 ? "–" : "";
    }

    public override void SetInit(object obj)
    {
        var row = _row = (RankInfo)obj;
        // Both controls are optional; a template that lacks either shows no place.
        if (medal != null && rank != null) ShowPlace(medal, rank, ColumnText.IntOrZero(row.rank));
        Contenders.ShowName(playerName, row.name, row.roldId);
        (portrait.Shown, head.Name) = (row.Type != RankType.Guild, Contenders.Portrait(ColumnText.IntOrZero(row.hand)));
        // A guild has a flag where a player has a portrait, so exactly one of the two is shown.
        flag.Name = row.Type == RankType.Guild ? row.GuildFlag : "";
        emblem.Image = EmblemOf(row);
        (detail.Text, figure.Text, caption.Text) = WordsOf(row);
    }

    [Op]
    public void OnClick()
    {
        // A missing or unreadable id becomes 0, and the general request below is not sent for it.
        // The expedition's board has a request of its own, which takes no card number.
        var (id, card) = (ColumnText.IntOrZero(_row.roldId), _row.Type == RankType.AREAR ? ArenaCard : ShortCard);
        // Set before the request goes out, because RankingModule.OnCard reads it when the reply
        // comes and passes it to ChatItem2.
        FriendModuleVo.Instance.Type = BoardButtons;
        if (_row.Type == RankType.Expedition) DispatchMethod.dispatchEvent(CompetitionEvents.CS_Request_BaseInfo, id);
        else if (id != 0) DispatchMethod.dispatchEvent(CompetitionEvents.CS_LookRankInfo, new[] { card, id });
    }

    /// <summary>
    /// A null image leaves the emblem empty. For guilds, a missing medal control marks the card of
    /// the first place, and only there does the icon appear.
    /// </summary>
    private Image? EmblemOf(RankInfo row) => row.Type switch
    {
        RankType.AREAR =>
            Content.Image("arena_rank_Common",
                ArenaModelVo.EmblemOf(ArenaModelVo.Instance.GetRankIdByArenaScore(ColumnText.IntOrZero(row.scores)))),
        RankType.Expedition => Content.Image("honour_Common", ExpeditionVo.EmblemOf(row.honorIcon)),
        RankType.Guild => medal == null ? Content.Image("main_Common", "guild_war_icon") : null,     // the flag replaces the portrait
        _ => row.GuildId == 0 ? null : Content.Image("guildFlag_Common", row.GuildFlag),
    };

    // Each tier has five steps.
    private static string StepOf(int score) =>
        $" lv{Math.Clamp((score - (ConfigManager.Instance.GetPvpRankDBNode(ArenaModelVo.Instance.GetRankIdByArenaScore(score))?.point ?? 0))
            / 20 + 1, 1, 5)}";

    /// <summary>
    /// The arena's caption joins the tier's name and the step within it. In a tier that begins at
    /// 1000 points, 1045 gives 45 / 20 + 1 = 3, so "lv3"; from 1080 on it stays at "lv5". Types
    /// without a case of their own show the guild and the local time of the record.
    /// </summary>
    private (string Detail, string Figure, string Caption) WordsOf(RankInfo row) => row.Type switch
    {
        RankType.AREAR => (Contenders.Level(row.lv), row.scores,
            ArenaModelVo.Instance.TierName(ColumnText.IntOrZero(row.scores)) + StepOf(ColumnText.IntOrZero(row.scores))),
        RankType.Expedition => (Contenders.Level(row.lv), row.honorName, DisplayLanguage.Pick("称号", "Title")),
        RankType.Guild =>
            ($"{Contenders.Level(row.GuildLv)} · {Contenders.Name(row.presidentName)}", row.GuildScores,
                DisplayLanguage.Pick("胜场", "Wins")),
        _ => (row.GuildId == 0 ? this.GetText(RankLookAt.NoGuildText) : row.GuildName,
            $"{CommonFunction.LocalTime(ColumnText.IntOrZero(row.time)):yyyy/MM/dd HH:mm}",
            this.GetText(ReachedText)),
    };
}
