namespace Lantern.Game.Items;

/// <summary>Shows pieces, and what enough of them make.</summary>
public class BagFragmentationView : GoodDisplay
{
    [Bound] public Node m_Synthesis = null!, m_Recipe = null!, m_SetBtn = null!;
    [Bound] public Slider m_Progress = null!;

    public BagFragmentationView() => m_UIBaseType = UIBaseType.BagFragmentationView;

    protected override bool CanUse => Goods.SynthesisInfo() != null;

    protected override IEnumerable<Node> Buttons => [.. base.Buttons, m_SetBtn];

    // Stones have a screen of their own to be joined in.
    public override void OnClickUseBtn()
    {
        if (!BagGemView.IsGem(Goods))
        {
            if (Goods.GetSynthesisNum() - Owned is > 0 and var missing)
            {
                DisplayLanguage.Tip($"还差 {missing} 份。", $"Still missing: {missing}");
                return;
            }
            GoOn(UIConfig.BagBatchSelect, GoodAbilityType.Synthese);
            return;
        }
        BagGemView.SELECT_EQUIP_ID = Goods.UUID;
        OnClickClose();
        DispatchMethod.dispatchEvent(ItemsEvents.OPEN_CHILD_VIEW, BagGemView.PATH);
    }

    /// <summary>Leads to the mirror whose lamps the stone is made for.</summary>
    [Op]
    public void OnClickSetBtn()
    {
        if (ModulesManager.Instance.IsLock(HeroPanel.StonesDoor)) return;
        DispatchMethod.dispatchEvent(ItemsEvents.CLOSE_CHILD_VIEW);
        BagGemView.StoneToSet = Goods.goodsID;
        BagSourceItem.Jump(HeroPanel.StonesDoor);
    }

    protected override void OnInit()
    {
        m_SetBtn.Shown = BagGemView.IsGem(Goods);
        base.OnInit();
        SynthesisGood();
    }

    private void SynthesisGood()
    {
        m_Recipe.Shown = CanUse;
        if (Goods.GetSynthesisGood() is not { } result) return;
        CreateCell(m_Synthesis, result);
    }

    protected override void ShowOwned()
    {
        base.ShowOwned();
        if (!CanUse) return;
        m_GoodNum!.Text = $"{Owned} / {Goods.GetSynthesisNum()}";
        m_Progress.Value = (float)Owned / Goods.GetSynthesisNum();
    }
}
