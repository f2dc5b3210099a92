namespace Lantern.Game.Features.Army;

/// <summary>The recruiting post: four draws, each with the time until it is free.</summary>
public class ExtractPanel : UIBaseView
{
    public const string PATH = "ExtractView@01";

    private const int FreeText = 9947, NotYetText = 80009;

    [Bound] public List<Label> m_Times = [], m_Chances = [];

    private readonly int[] _shown = [-1, -1, -1, -1];

    public ExtractPanel() => m_UIBaseType = UIBaseType.PartnerResonanceBindPanel;

    private static ExtractModuleVo Store => ExtractModuleVo.Instance;

    [Op]
    public void OnExtracat(int draw)
    {
        if (!Store.IsServer || Store.SecondsLeft(draw) > 0) this.CreateTipsText(NotYetText);
        else RoleManager.Request(ArmyEvents.CARD_CS_PICKCARD_FREE, draw / 2 + 1, draw % 2 + 1);
    }

    [Op] public void OnQuit() => DispatchMethod.dispatchEvent(ArmyEvents.Extract_MODEL_REMOVE);

    protected override void OnInit()
    {
        Listen(ArmyEvents.ExtractPanelFree, drawn => CreateRewerds((ExtractInfo)drawn!));
        Listen(ArmyEvents.CARD_CS_PICKCARD_ALL_PROBABILITY_RET, reply => OnAllProbability(new Reply(reply)));
        RoleManager.Request(ArmyEvents.CARD_CS_OPENCARDPROBABILITYWINDOW);
        DispatchMethod.dispatchEvent(ArmyEvents.CARD_CS_OPENCARDWINDOW);
    }

    protected override void OnFrame()
    {
        for (var draw = 0; draw < ExtractModuleVo.Draws && Store.IsServer; draw++)
        {
            var left = Store.SecondsLeft(draw);
            if (left == _shown[draw]) continue;
            _shown[draw] = left;
            m_Times[draw].Text = left == 0 ? $"[11614F]{this.GetText(FreeText)}[-]" : CommonFunction.IntChooseTime(left);
        }
    }

    private static void CreateRewerds(ExtractInfo drawn)
    {
        drawn.configIDs.ForEach(Till.Analytics.GetItemById);
        if (drawn.configIDs is not [var only]) UIManager.Instance.OpenPanel(ExtractTen.PATH, drawn);
        else if (drawn.IsSoldiers) ExtractRare.Open(only);
        else CommonRewardsPanel.OpenPanel([new ItemInfo(only, 1)]);
    }

    private void OnAllProbability(Reply reply)
    {
        foreach (var (label, chance) in m_Chances.Zip(BattleQueueVo.Decoded(reply.Text(1)).Values))
        {
            var isNumber = float.TryParse(Reply.TextOf(chance), System.Globalization.CultureInfo.InvariantCulture, out var share);
            label.Text = isNumber ? $"{Math.Min(share, 1) * 100:0.#}%" : "";
        }
    }
}
