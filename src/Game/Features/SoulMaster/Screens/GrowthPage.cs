namespace Lantern.Game.Features.SoulMaster;

/// <summary>The base of pages that compare values before and after a change, with one line for each that differs.</summary>
public abstract class GrowthPage : UIBaseView
{
    /// <summary>The template of a line.</summary>
    public string line = "PartnerChangedAttrItemForLevelUp@01";

    [Bound] public Grid? gridAttrs;

    /// <summary>On a page that celebrates: shown when the lines are in. Until then taps do nothing.</summary>
    [Bound] public Node? btnClose;

    protected virtual Grid Lines => gridAttrs!;

    /// <summary>Raised when the page closes.</summary>
    protected virtual string ClosingEvent => "";

    [Op]
    public void OnClick()
    {
        if (btnClose is not { Shown: false }) CloseView(ClosingEvent, 0);
    }

    protected void AddLine(string name, float before, float after, bool isPercentage = false)
    {
        if (before != after) NewLine().Init(name, new PartnerAttrInfo(0, before, after, isPercentage));
    }

    protected PartnerChangedAttrItem NewLine() => GoodsLook.Make<PartnerChangedAttrItem>(line, Lines.Node);

    /// <summary>Plays the sound and lets the lines fly in.</summary>
    protected void Celebrate(string sound)
    {
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, sound);
        btnClose?.Shown = false;
        Lines.SetAlpha0();
        Lines.PlayTween(() =>
        {
            if (btnClose.Alive()) btnClose.Shown = true;
        });
    }
}
