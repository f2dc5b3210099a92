namespace Lantern.Game.Features.Army;

/// <summary>The recruiting post with its four draws.</summary>
public class ExtractPanel : UIBaseView
{
    public const string PATH = "ExtractView@01";

    [Bound] public List<ExtractTimer> Button = [];
    [Bound] public List<Label> m_Chances = [];

    // What the player's own bad luck adds to each chance.
    private readonly float[] onlyRole = new float[3];

    public ExtractPanel() => m_UIBaseType = UIBaseType.PartnerResonanceBindPanel;

    [Op] public void OnQuit() => DispatchMethod.dispatchEvent(ArmyEvents.Extract_MODEL_REMOVE);

    protected override void OnInit()
    {
        Listen(ArmyEvents.ExtractPanelFree, drawn => CreateRewerds((ExtractInfo)drawn!));
        Listen(ArmyEvents.ExtractPanelRoll, roll =>
        {
            if (roll is (int draw, int seconds)) Button[draw].RollAnimation(seconds);
        });
        Listen(ArmyEvents.CARD_CS_PICKCARD_ROLE_PROBABILITY_RET, reply => OnRoleProbability(new Reply(reply)));
        Listen(ArmyEvents.CARD_CS_PICKCARD_ALL_PROBABILITY_RET, reply => OnAllProbability(new Reply(reply)));
        RoleManager.Request(ArmyEvents.CARD_CS_OPENCARDPROBABILITYWINDOW);
        DispatchMethod.dispatchEvent(ArmyEvents.CARD_CS_OPENCARDWINDOW);
    }

    private static float Share(object? chance) =>
        float.TryParse(Reply.TextOf(chance), System.Globalization.CultureInfo.InvariantCulture, out var share) ? share : 0;

    private void CreateRewerds(ExtractInfo drawn)
    {
        drawn.configIDs.ForEach(Till.Analytics.GetItemById);
        RoleManager.Request(ArmyEvents.CARD_CS_OPENCARDPROBABILITYWINDOW);
        if (drawn.configIDs is not [var only])
        {
            UIManager.Instance.ClosePanel(ExtractTen.PATH);
            UIManager.Instance.OpenPanel(ExtractTen.PATH, drawn);
        }
        else if (drawn.IsSoldiers) ExtractOne.Show(only);
        else ExtractGoods.Open(only);
    }

    private void OnRoleProbability(Reply reply)
    {
        var ranks = BattleQueueVo.Decoded(reply.Text(1)).Values.OfType<Dictionary<object, object>>().FirstOrDefault();
        foreach (var (rank, own) in (ranks ?? []).Values.OfType<Dictionary<object, object>>().Take(onlyRole.Length).Index())
            onlyRole[rank] = Share(own.GetValueOrDefault("onlyRole"));
    }

    private void OnAllProbability(Reply reply)
    {
        foreach (var (rank, (label, chance)) in m_Chances.Zip(BattleQueueVo.Decoded(reply.Text(1)).Values).Index())
            label.Text = $"{Math.Min(Share(chance) + onlyRole[rank], 1) * 100:0.#}%";
        Array.Clear(onlyRole);
    }
}
