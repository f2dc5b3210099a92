namespace Lantern.Game.Features.Competition;

/// <summary>The row of one past fight.</summary>
public class ExpeditionBattleRecordItem : PoolItemBase
{
    private const int PowerText = 9023;

    [Bound] public Picture head = null!, flag = null!;
    [Bound] public Label playerName = null!, time = null!, state = null!, outcome = null!, place = null!;

    public override void SetInit(object obj)
    {
        var info = (ExpeditionBattleRecordInfo)obj;
        head.Name = Contenders.Portrait(info.icon);
        playerName.Text = $"{Contenders.Name(info.name)}  {Contenders.Level(info.levelObg)}  {this.GetText(PowerText)} {
            CommonFunction.ChangeNumber(info.battle)}";
        (flag.Name, state.Text, time.Text, outcome.Text) = (info.FlagName, info.State, info.timeDes, info.StateDes);
        place.Text = $"{info.RankDes}  {info.ChangeRankDes}".TrimEnd();
    }
}
