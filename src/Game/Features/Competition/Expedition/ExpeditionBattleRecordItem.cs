namespace Lantern.Game.Features.Competition;

/// <summary>The row of one past fight.</summary>
public class ExpeditionBattleRecordItem : PoolItemBase
{
    private const int HeldText = 1020, VisitedText = 1022, MinutesText = 1023, HoursText = 1024, DaysText = 1025;
    private const int ChallengedText = 1028, ChallengeWonText = 1029, WonText = 9975, LostText = 9977, PowerText = 9023;

    [Bound] public Picture head = null!, flag = null!;
    [Bound] public Label playerName = null!, time = null!, state = null!, outcome = null!, place = null!;

    public override void SetInit(object obj)
    {
        var info = (ExpeditionBattleRecordInfo)obj;
        var name = Contenders.Name(info.name);
        (head.Name, playerName.Text) = (Contenders.Portrait(info.icon), $"{name}  {Contenders.Level(info.levelObg)}  {this.GetText(PowerText)} {info.battle}");
        (flag.Name, state.Text) = (info.isWin ? "tag_jade" : "tag_grey", this.GetText(info.isWin ? WonText : LostText));
        time.Text = this.GetText(info.Challenged ? ChallengedText : VisitedText, 0, Age(SystemTime.TrueTime - info.fightTime), name);
        outcome.Text = this.GetText((info.Challenged ? ChallengeWonText : HeldText) + (info.isWin ? 0 : 1));
        place.Text =
            $"NO.{ExpeditionVo.PlaceText(info.rank)}" + (info.changeRank == 0 ? "" : $"  {(info.isWin ? '↑' : '↓')}{info.changeRank}");
    }

    private string Age(int seconds) => seconds switch
    {
        > 86400 => seconds / 86400 + this.GetText(DaysText),
        > 3600 => seconds / 3600 + this.GetText(HoursText),
        _ => Math.Max(seconds / 60, 1) + this.GetText(MinutesText),
    };
}
