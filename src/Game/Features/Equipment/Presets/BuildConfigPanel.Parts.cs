namespace Lantern.Game.Features.Equipment;

// The live build: who stands on the stage, and a row for each part that is open.
public partial class BuildConfigPanel
{
    private const float Gap = 7;

    private static readonly string[] _partResources =
    [
        "BuildConfigWeaponSoulPart@01", "BuildConfigPartnerPart@01", "BuildConfigAttrPart@01", "BuildConfigEquipPart@01",
        "BuildConfigRunewordPart@01", "BuildConfigAffixPart@01", "BuildConfigGemPart@01",
    ];

    [Bound] public BuildConfigStage stage = null!;
    [Bound] public Node nodeParts = null!;

    private readonly List<IBuildConfigPart> _buiuldConfigParts = [];

    // One part a frame, so that opening does not stutter.
    private IEnumerator<Rest> LoadParts()
    {
        var bottom = 0f;
        stage.Refresh();
        foreach (var resource in _partResources)
        {
            yield return Rest.Frame;
            var part = GoodsLook.Make<IBuildConfigPart>(resource, nodeParts);
            part.Refresh();
            _buiuldConfigParts.Add(part);
            if (!part.Node.Shown) continue;
            part.Node.Position = new Vector3(0, -bottom - part.size.Y / 2, 0);
            bottom += part.size.Y + Gap;
        }
    }

    private void RefreshParts()
    {
        stage.Refresh();
        foreach (var part in _buiuldConfigParts) part.Refresh();
    }
}
