namespace Lantern.Game.Features.Guild;

/// <summary>The three kinds of donation, each with the price and the thanks of its next round.</summary>
public class FamilyDevelopPage() : GuildPage(GuildEvents.FamilyDevelopPageUI_UPDATE)
{
    private const int RowsPerKind = 10000, Rounds = 5, DoneText = 610083, RulesText = 610161;

    [Bound] public List<Label> m_cost = [], m_reward = [], m_count = [];
    [Bound] public List<Button> m_buttons = [];

    [Op] public void OnDevelop(int kind) => GuildScreens.Raise(GuildEvents.CS_Request_Sacrifice, kind);
    [Op] public void OnClickTip() => GuildScreens.Explain(RulesText);

    protected override void RegistEvent()
    {
        base.RegistEvent();
        Listen(GuildEvents.FamilyDevelopPageUI_GoBack, donation =>
        {
            if (donation is (int kind, int round) && RowOf(kind, round) is { } row)
                Tips.CreateTipsText(string.Join(' ', row.rewardlist.Select(reward => GuildScreens.Name(reward.id, reward.quantity))));
        });
    }

    protected override void Draw()
    {
        foreach (var (index, count) in Store.GuildDevelopTypeList.Take(m_cost.Count).Index())
        {
            var row = RowOf(index + 1, count + 1);
            m_cost[index].Text = row == null ? this.GetText(DoneText) : $"× {row.consumeGoods.quantity}";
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
