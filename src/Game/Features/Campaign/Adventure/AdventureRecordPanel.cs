namespace Lantern.Game.Features.Campaign;

/// <summary>What the idle reward has brought so far, a line for each of the server's counters.</summary>
public class AdventureRecordPanel : UIBaseView
{
    private const int FirstRecordText = 11520039;

    [Bound] public Grid gridRecords = null!;

    [Op] public override void OnClose() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.AdventureRecordPanel;

    protected override void OnInit()
    {
        foreach (var (index, line) in gridRecords.Node.Below<Label>().Index())
            line.Text = string.Format(GetRecordFormat(index), $"[A01F26]{AdventureVo.Instance.GetRecord(index)}[-]");
    }

    private string GetRecordFormat(int index) => this.GetText(FirstRecordText + index);
}
