namespace Lantern.Game.BattleUi;

/// <summary>Presents a rare unit until the player taps.</summary>
public class ExtractRare : UIBaseView
{
    public const string Template = "ExtractRare@01";

    [Bound] public Picture head = null!, quality = null!;
    [Bound] public StageFigure figure = null!;
    [Bound] public Label unitName = null!, story = null!;

    /// <summary>Says that the unit has just joined.</summary>
    [Bound] public Node news = null!;

    public Action? Tapped { get; set; }

    public static ExtractRare Open(int configId)
    {
        var popup = UIManager.Instance.Open<ExtractRare>(Template)!;
        popup.m_UIBaseType = UIBaseType.PartnerInfoPanel;
        popup.UpdatePanel();
        popup.Init(configId);
        return popup;
    }

    public void Init(int configId)
    {
        if (ConfigManager.Instance.GetMonsterDBNode(configId) is not { } row) return;
        (head.Name, unitName.Text, story.Text) = ($"{row.modelID}", this.GetText(row.nameID), this.GetText(row.storyID));
        quality.Name = row.QualitySign;
        figure.Show(configId);
        BattleResultPanel.PlaySound("Gethero");
    }

    [Op]
    public void OnNext()
    {
        if (IsClosing) return;
        CloseView();
        Tapped?.Invoke();
    }
}
