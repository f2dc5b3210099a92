namespace Lantern.Game.Features.Army;

/// <summary>The recruiting post with its four draws.</summary>
public class ExtractPanel : UIBaseView
{
    public const string PATH = "ExtractView@01";

    [Bound] public List<ExtractTimer> Button = [];

    /// <summary>The chances of the three ranks of equipment, the best first.</summary>
    [Bound] public Label oneText = null!, twoText = null!, threeText = null!;

    /// <summary>The buttons of the two draws of ten.</summary>
    [Bound] public Picture m_soldier = null!, m_equip = null!;

    [Lasts(One.Login)] private static Node? destroyobj;

    // What the player's earlier bad luck adds to each chance.
    private float onlyRole1, onlyRole2, onlyRole3;

    public ExtractPanel() => m_UIBaseType = UIBaseType.PartnerResonanceBindPanel;

    [Op] public void OnQuit() => DispatchMethod.dispatchEvent(ArmyEvents.Extract_MODEL_REMOVE);

    protected override void OnInit()
    {
        Listen(ArmyEvents.ExtractPanelFree, OnFree);
        Listen(ArmyEvents.ExtractPanelRoll, OnRoll);
        Listen(ArmyEvents.ROLE_PROBABILITY, reply => OnRoleProbability(new Reply(reply)));
        Listen(ArmyEvents.ALL_PROBABILITY, reply => OnAllProbability(new Reply(reply)));
        RoleManager.Request(ArmyEvents.CARD_CS_OPENCARDPROBABILITYWINDOW);
        DispatchMethod.dispatchEvent(ArmyEvents.CARD_CS_OPENCARDWINDOW);
        Later(RefreshButton, 0, 1);
    }

    private static float Share(object? chance) =>
        float.TryParse(Reply.TextOf(chance), System.Globalization.CultureInfo.InvariantCulture, out var share) ? share : 0;

    /// <summary>The button of a draw of ten is grey while the draw is not free and the player can't pay for it.</summary>
    private void RefreshButton()
    {
        m_soldier.Gray = !Button[1].IsWithinReach;
        m_equip.Gray = !Button[3].IsWithinReach;
    }

    private void OnRoll(object? roll)
    {
        if (roll is (int draw, int seconds)) Button[draw].RollAnimation(seconds);
    }

    private void OnFree(object? drawn)
    {
        CreateRewerds((ExtractInfo)drawn!);
        RoleManager.Request(ArmyEvents.CARD_CS_OPENCARDPROBABILITYWINDOW);
    }

    // Closes the result of the last draw of ten before a new one is shown.
    private static void DestroyObj()
    {
        if (destroyobj.Alive()) UIManager.Instance.ClosePanel(ExtractTen.PATH);
        destroyobj = null;
    }

    private static void CreateRewerds(ExtractInfo drawn)
    {
        Till.Analytics.SetGetItemList(drawn.configIDs, DataEyeReasonType.十连抽抽奖);
        Till.Analytics.GetItem();
        if (drawn.configIDs is not [var only])
        {
            DestroyObj();
            destroyobj = UIManager.Instance.OpenPanel(ExtractTen.PATH, drawn);
        }
        else if (drawn.IsSoldiers) ExtractOne.Show(only);
        else ExtractGoods.Open(only);
    }

    private void OnRoleProbability(Reply reply)
    {
        var ranks = BattleQueueVo.Decoded(reply.Text(1)).Values.OfType<Dictionary<object, object>>().FirstOrDefault() ?? [];
        if (ranks.Values.OfType<Dictionary<object, object>>().Select(own => Share(own.GetValueOrDefault("onlyRole"))).ToList()
            is [var one, var two, var three, ..])
            (onlyRole1, onlyRole2, onlyRole3) = (one, two, three);
    }

    private void OnAllProbability(Reply reply)
    {
        if (BattleQueueVo.Decoded(reply.Text(1)).Values.Select(Share).ToList() is [var one, var two, var three, ..])
            (oneText.Text, twoText.Text, threeText.Text) = (
                Percent("梅品", "Plum", one + onlyRole1), Percent("青品", "Azure", two + onlyRole2), Percent("玉品", "Jade", three + onlyRole3));
        onlyRole1 = onlyRole2 = onlyRole3 = 0;

        static string Percent(string chinese, string english, float chance) =>
            $"{DisplayLanguage.Pick(chinese, english)} {Math.Min(chance, 1) * 100:0.#}%";
    }
}
