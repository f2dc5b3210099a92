namespace Lantern.Game.Features.Guild;

/// <summary>The three kinds of donation, each with the price and the thanks of its next round.</summary>
public class FamilyDevelopPage() : GuildPage(GuildEvents.FamilyDevelopPageUI_UPDATE)
{
    private const int RowsPerKind = 10000, Rounds = 5, DoneText = 610083, FreeText = 9947;

    [Bound] public List<Label> m_cost = [], m_reward = [], m_count = [];
    [Bound] public List<Button> m_buttons = [];

    [Op] public void OnDevelop(int kind) => GuildScreens.Raise(GuildEvents.CS_Request_Sacrifice, kind);
    [Op] public void OnClickTip() => GuildScreens.Open<FamilyDevelopPageTips>();

    protected override void RegistEvent()
    {
        base.RegistEvent();
        Listen(GuildEvents.FamilyDevelopPageUI_GoBack, donation =>
        {
            if (donation is not (int kind, int round) || RowOf(kind, round) is not { } row) return;
            var tip = ResourcesManager.Load("FamilySacrificeTips@01")!;
            tip.Put(UIManager.Instance.UIRoot);
            tip.Get<FamilySacrificeTip>()!.SetInit(row);
        });
    }

    protected override void Draw()
    {
        foreach (var (index, count) in Store.GuildDevelopTypeList.Take(m_cost.Count).Index())
        {
            var row = RowOf(index + 1, count + 1);
            m_cost[index].Text = row == null ? this.GetText(DoneText)
                : row.consumeGoods.quantity == 0 ? this.GetText(FreeText).In(colour.green) : $"× {row.consumeGoods.quantity}";
            m_reward[index].Text = $"+{row?.rewardlist[0].quantity ?? 0}";
            (m_count[index].Text, m_buttons[index].Enabled) = ($"{count} / {Rounds}", row != null);
        }
    }

    private static GuildSacrificeNodeDB? RowOf(int kind, int round)
    {
        var row = ConfigManager.Instance.GetGuildSacrificeNodeDB(kind * RowsPerKind + round);
        row?.Resolve();
        return row;
    }
}
