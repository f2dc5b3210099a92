namespace Lantern.Game.Features.Partners;

/// <summary>One group of the draw's preview: a title with the chance, and below it the partners while it is unfolded.</summary>
public class PickCardPreviewColumn : Component
{
    private const float TitleHeight = 48;

    [Bound] public Grid grid = null!;
    [Bound] public Node arrow = null!;
    [Bound] public Label probabilityLabel = null!;

    public List<int> partnerIDs { get; set; } = [];

    public float Height => TitleHeight + (IsActive ? MathF.Ceiling((float)partnerIDs.Count / grid.PerLine) * grid.Cell.Y : 0);

    public bool IsActive
    {
        get => grid.Node.Shown;
        set
        {
            (grid.Node.Shown, arrow.Angles) = (value, new Vector3(0, 0, value ? -90 : 0));
            if (value && grid.Node.Children.Count == 0) InitItems();
        }
    }

    private void InitItems()
    {
        foreach (var id in partnerIDs)
        {
            var item = PartnerItem.Create(grid.Node, Node.Above<UIBaseView>()!.Node);
            item.Init(PartnerInfo.Preview(id));
            item.labelLevel?.Node.Shown = false;
        }
        grid.LayOut();
    }
}
