namespace Lantern.Game.Features.Equipment;

// The live build: who stands on the stage, the stack of its parts, and the column of tabs that follows it as it scrolls.
public partial class BuildConfigPanel
{
    private const float Gap = 7, Near = 30;

    private static readonly string[] _partResources =
    [
        "BuildConfigWeaponSoulPart@01", "BuildConfigPartnerPart@01", "BuildConfigAttrPart@01", "BuildConfigEquipPart@01",
        "BuildConfigRunewordPart@01", "BuildConfigAffixPart@01", "BuildConfigGemPart@01",
    ];

    [Bound] public BuildConfigStage stage = null!;
    [Bound] public Scroller scrollView = null!;
    [Bound] public Node nodeParts = null!;
    [Bound] public List<BuildConfigSystemItem> _moduleItems = [];

    private readonly List<IBuildConfigPart> _buiuldConfigParts = [];
    private float minScrollPosY, maxScrollPosY;
    private bool _isScrollViewMoving;

    [Op]
    public void OnClickSystemItem(int index)
    {
        _isScrollViewMoving = false;
        if (index < _buiuldConfigParts.Count) scrollView.SpringTo(scrollView.Node.Position with { Y = TargetOf(index) });
    }

    protected override void OnLate()
    {
        if (!_isScrollViewMoving) return;
        var (y, tab) = (scrollView.Node.Position.Y, 0);
        while (tab < _buiuldConfigParts.Count - 1 && (y >= maxScrollPosY - Near || y > (TargetOf(tab) + TargetOf(tab + 1)) / 2)) tab++;
        _moduleItems[tab].SetSelected();
    }

    // One part a frame, so that opening does not stutter.
    private IEnumerator<Rest> LoadParts()
    {
        var bottom = 0f;
        minScrollPosY = scrollView.Node.Position.Y;
        stage.Refresh();
        foreach (var resource in _partResources)
        {
            yield return Rest.Frame;
            var part = GoodsLook.Make<IBuildConfigPart>(resource, nodeParts);
            part.Node.Position = new Vector3(0, -bottom - part.size.Y / 2, 0);
            part.Refresh();
            _moduleItems[_buiuldConfigParts.Count].Init(part);
            _buiuldConfigParts.Add(part);
            bottom += part.size.Y + Gap;
            maxScrollPosY = minScrollPosY + Math.Max(bottom - Gap - scrollView.Node.Get<Panel>()!.Height, 0);
        }
        scrollView.Started.Add(_ => _isScrollViewMoving = true);
        scrollView.Rested.Add(_ => _isScrollViewMoving = false);
    }

    private float TargetOf(int index)
    {
        var part = _buiuldConfigParts[index];
        return Math.Min(maxScrollPosY, minScrollPosY - part.Node.Position.Y - part.size.Y / 2);
    }

    private void RefreshParts()
    {
        stage.Refresh();
        foreach (var part in _buiuldConfigParts) part.Refresh();
    }
}
