namespace Lantern.Game.Items;

/// <summary>Shows pieces, and what enough of them make.</summary>
public class BagFragmentationView : GoodDisplay
{
    [Bound] public Node m_Synthesis = null!, m_Recipe = null!;
    [Bound] public Slider m_Progress = null!;

    public BagFragmentationView() => m_UIBaseType = UIBaseType.BagFragmentationView;

    protected override bool CanUse => Goods.SynthesisInfo() != null;

    public override void OnClickUseBtn() => GoOn(UIConfig.BagBatchSelect, GoodAbilityType.Synthese);

    protected override void OnInit()
    {
        base.OnInit();
        SynthesisGood();
    }

    private void SynthesisGood()
    {
        m_Recipe.Shown = CanUse;
        if (Goods.GetSynthesisGood() is not { } result) return;
        CreateCell(m_Synthesis, result);
        m_GoodNum!.Text = $"{Owned} / {Goods.GetSynthesisNum()}";
        m_Progress.Value = (float)Owned / Goods.GetSynthesisNum();
    }
}
