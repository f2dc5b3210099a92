namespace Lantern.Server;

// The score board of each floor.
public sealed partial class Trial
{
    private const int BoardKind = 11, PageLength = 16, LastPage = 4;
    private const int PartnerCard = 1, PlayerCard = 2, WeaponCard = 3;

    // The places of a line-up from this one on list the icons of skills.
    private const int FirstIcon = 11;

    private List<(Contender Who, TrialFloor Run)> Board(Player reader, TableRow level) =>
    [
        .. Standings.With<TrialState>(reader).Select(Standings.Role).Concat(Standings.Robots)
            .Select(one => (Who: one, Run: RunOf(one, level)))
            .Where(entry => entry.Run.Best > 0).OrderByDescending(entry => entry.Run.Best).ThenBy(entry => entry.Run.PassedAt),
    ];

    private Standings Standings => Realm.Feature<Standings>();

    // A robot dares one handicap when it is nearly of the foes' level, and one more for every eight levels above that.
    private TrialFloor RunOf(Contender one, TableRow level)
    {
        if (!one.IsRobot) return Realm.Work.Glance<TrialState>(one.Id).Floors.GetValueOrDefault(level.Id) ?? new TrialFloor();
        var dared = Pool(level).Take((one.Level - level.Int("level") + 12) / 8).ToList();
        return new TrialFloor
        {
            Best = dared.Sum(skill => skill.Score), BestPicked = dared.ConvertAll(skill => skill.Id), BestArmy = [.. one.Army],
        };
    }

    // The arguments: the kind of board, which is always the trial's; the page; the floor.
    private void TellBoard(Request request)
    {
        var (page, level) = (request.Int(1, 1, LastPage), FloorOf(request, 2));
        var rows = Board(request.Player, level).Select((entry, place) => (entry.Who.Id,
            Values: new object[] { entry.Who.Id, entry.Who.Name, entry.Who.Race, entry.Run.PassedAt, entry.Run.Best, place + 1 })).ToList();
        request.Reply("SC_ReqRankRet", BoardKind, page, level.Id,
            TableText.List(rows.Skip((page - 1) * PageLength).Take(PageLength).SelectMany(row => row.Values)),
            TableText.List(rows.Where(row => row.Id == request.Player.Id).SelectMany(row => row.Values)));
    }

    private void TellOwnRow(Request request)
    {
        var (level, own) = (FloorOf(request, 0), Standings.Role(request.Player.Id));
        var run = RunOf(own, level);
        var row = new TableText
        {
            ["userID"] = own.Id, ["username"] = own.Name, ["usreIcon"] = own.Race, ["time"] = run.PassedAt, ["score"] = run.Best,
            ["rank"] = Board(request.Player, level).FindIndex(entry => entry.Who.Id == own.Id) + 1,
        };
        request.Reply("SC_GET_MAX_SCORE_INFO", new TableText { ["data"] = row, ["retCode"] = 0, ["levelID"] = level.Id });
    }

    // The arguments: the kind of board, a role, the floor.
    private void TellLineUp(Request request)
    {
        var (id, level, detail) = (request.Int(1), FloorOf(request, 2), new TableText { ["userID"] = 0 });
        if (Board(request.Player, level).Find(entry => entry.Who.Id == id) is ({ } who, { } run))
        {
            var cards = run.BestArmy.Select((unit, place) => $"{place + 1}|{PartnerCard}|{unit.UnitId}|0|{unit.Stars}|{unit.Level}")
                .Append($"{run.BestArmy.Count + 1}|{PlayerCard}|0|0|0|{who.Race}")
                .Concat(run.BestWeapon == 0 ? [] : [$"{run.BestArmy.Count + 2}|{WeaponCard}|0|{run.BestWeapon}"])
                .Concat(run.BestSkills.Select((skill, place) => $"{FirstIcon + place}|0|0|{skill}"));
            (detail["userID"], detail["selectSkill"], detail["battleInfo"]) =
                (id, string.Join(',', run.BestPicked), string.Join(',', cards));
        }
        request.Reply("SC_ReqRankDetailedInfoRet", BoardKind, level.Id, detail);
    }
}
