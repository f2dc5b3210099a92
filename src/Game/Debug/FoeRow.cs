namespace Lantern.Game.Debug;

/// <summary>All foes side by side on the map, each over its card in a list. They follow the list when it is dragged.</summary>
public class FoeRow : UIBaseView
{
    public const string Path = "FoeRow@01";

    private const string FirstOfFoes = "Role_5", Figures = "FoeRowFigures@01";

    private const float Spacing = 190, OverTheCard = 30;

    [Bound] public Node m_card = null!;

    private Node? _figures;

    [Op] public override void OnClose() => CloseView();

    protected override void OnAwake() => (m_UIBaseType, m_UIOperateType) = (UIBaseType.MaxView, UIOperateType.NoBoxCollider);

    protected override void OnInit()
    {
        _figures = Content.Make(Figures)!;
        var row = _figures.Below<Drag3D>()[0];
        foreach (var (place, id) in Content.TemplateIds.Where(id => id.StartsWith(FirstOfFoes, StringComparison.Ordinal)).Order().Index())
        {
            var card = place == 0 ? m_card : m_card.Copy(m_card.Parent);
            card.Below<Label>()[0].Text = id;
            var figure = Content.Make(id, row.Node)!;
            card.Position = m_card.Position + Vector3.UnitX * Spacing * place;
            figure.Position = card.Position + Vector3.UnitY * OverTheCard;
            card.Get<Button>()!.Clicks.Add(_ => figure.Below<Puppet>()[0].Play("attack", loop: false));
        }
        Later(() => row.onDrag(m_card), 0.1f);
    }

    protected override void RemoveResource() => _figures?.Destroy();
}
