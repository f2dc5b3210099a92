namespace Lantern.Game.Features.Guild;

/// <summary>The three kinds of donation, each with the price and the reward of its next round.</summary>
public class FamilyDevelopPage() : GuildPage(GuildEvents.FamilyDevelopPageUI_UPDATE)
{
    private const int RowsPerKind = 10000, Rounds = 5, DoneText = 610083, FreeText = 9947;

    [Bound] public List<Label> m_cost = [], m_reward = [], m_count = [];
    [Bound] public List<Button> m_buttons = [];

    /// <summary>All rounds, by kind and number.</summary>
    private readonly Dictionary<int, GuildSacrificeNodeDB> DBNodeList = [];

    [Op] public void OnDevelop(int kind) => GuildScreens.Raise(GuildEvents.CS_Request_Sacrifice, kind);
    [Op] public void OnClickTip() => GuildScreens.Open<FamilyDevelopPageTips>();

    protected override void RegistEvent()
    {
        base.RegistEvent();
        Listen(GuildEvents.FamilyDevelopPageUI_GoBack, OnUI_GoBack);
    }

    protected override void Draw()
    {
        ResolveInfo();
        foreach (var (index, count) in Store.ReGuildDevelopTypeList().Index())
        {
            var row = LoadInfo(KeyOf(index + 1, count + 1));
            m_cost[index].Text = count >= Rounds ? this.GetText(DoneText).In(colour.red)
                : row is null or { consumeGoods.quantity: 0 } ? this.GetText(FreeText).In(colour.green) : $"× {row.consumeGoods.quantity}";
            m_reward[index].Text = row == null ? "" : $"+{row.rewardlist[0].quantity}";
            (m_count[index].Text, m_buttons[index].Enabled) = ($"{count} / {Rounds}", count < Rounds);
        }
    }

    private static int KeyOf(int kind, int round) => kind * RowsPerKind + round;

    private void ResolveInfo()
    {
        if (DBNodeList.Count > 0) return;
        foreach (var row in ConfigManager.Instance.GetAllGuildSacrificeNodeDB().Values.Select(group => group[0]))
        {
            row.Resolve();
            DBNodeList.TryAdd(KeyOf(row.type, row.time), row);
        }
    }

    private GuildSacrificeNodeDB? LoadInfo(int key) => DBNodeList.GetValueOrDefault(key);

    /// <summary>A donation was taken: shows its reward and the next price.</summary>
    private void OnUI_GoBack(object? answer)
    {
        if (answer is Reply donation && LoadInfo(KeyOf(donation.Int(1), donation.Int(2))) is { } row)
        {
            var tip = ResourcesManager.Load("FamilySacrificeTips@01")!;
            tip.Put(UIManager.Instance.UIRoot);
            tip.Get<FamilySacrificeTip>()!.SetInit(row);
        }
        Draw();
    }
}
