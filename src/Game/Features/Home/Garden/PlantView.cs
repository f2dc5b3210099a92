/*
 * Draws the flower bed from GuestModule's static state and turns taps on it into watering or
 * choosing seeds. It keeps no state of the garden itself: each event makes it read the module
 * again.
 */
namespace Lantern.Game.Features.Home;

/// <summary>The flower bed: its plant, and whether it is wet or waits for water.</summary>
public class PlantView : ClickView
{
    [Bound] public HomeProp planting = null!;
    [Bound] public List<Picture> plants = [];
    [Bound] public Node invitation = null!, thirst = null!;

    /// <summary>
    /// Offers one id per entry of GuestModule.Seeds, counted up from FirstSeed.
    /// </summary>
    [Op]
    public void OnClickSeeds() =>
        Node.Above<COption>()!.pantry.Offer(ShopType.Training, [.. Enumerable.Range(GuestCommand.FirstSeed, GuestModule.Seeds.Length)]);

    [Op]
    public void OnClickShovel()
    {
        if (GuestModule.isShowPlant) TipsShovel.Ask();
        else OnClickSeeds();
    }

    /// <summary>
    /// Follow also redraws at once, so a bed shown late catches up with events it missed.
    /// </summary>
    protected override void OnShown()
    {
        base.OnShown();
        Follow(GuestCommand.CC_RefreshPlantShow, SetPlantShow);
        Follow(GuestCommand.CC_ResetPlant, ReceiveSetPlant);
        Follow(GuestCommand.CC_ResetWaterJug, ResetWaterJug);
        Follow(GuestCommand.CC_ResetPlantingLandShow, ResetPlantingLand);
    }

    protected override void OnTapped(Node prop)
    {
        // A bed with a seed gets water, an empty one offers seeds, and one already growing or
        // visited ignores the tap.
        if (prop != planting.Node) return;
        if (GuestModule.isShowWaterJug) Node.Get<ClickViewOutDoor>()!.OnClickWaterJug();
        else if (!GuestModule.isShowPlant) OnClickSeeds();
    }

    private void SetPlantShow() => invitation.Shown = !GuestModule.isShowPlant;

    private void ResetWaterJug() => thirst.Shown = GuestModule.isShowWaterJug;

    private void ResetPlantingLand() => planting.Show(GuestModule.isPlantingLandWet ? "plantingLandWet" : "plantingLandDry");

    private void ReceiveSetPlant()
    {
        SetPlantSeed(GuestModule.ShowPlantType, GuestModule.plantStatusNumber == 0 ? "" : "_young");
        SetPlantShow();
    }

    private void SetPlantSeed(PlantType thisPlantType, string age)
    {
        // A young bamboo gives "bamboo_young", a grown one "bamboo".
        var look = thisPlantType == PlantType.None ? "" : $"{thisPlantType}{age}";
        // Skips pictures that already have the right name, so a repeated event doesn't replay the
        // growing tween.
        foreach (var plant in plants.Where(plant => plant.Name != look))
        {
            plant.Name = look;
            plant.NativeSize();
            plant.Node.Get<ScaleTween>()!.Restart();
        }
    }
}
