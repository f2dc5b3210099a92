namespace Lantern.Game.Features.Home;

/// <summary>The flower bed: its plant, whether it is wet, and the bubble that counts the wait down.</summary>
public class PlantView : HomePiece
{
    [Bound] public HomeProp planting = null!;
    [Bound] public List<Picture> plants = [];
    [Bound] public Node bubblePlantWaitTime = null!, invitation = null!, thirst = null!;
    [Bound] public Label waitTitle = null!, waitTime = null!;

    private int showLeftTime = -1;

    [Op]
    public void OnClickSeeds() =>
        Node.Above<COption>()!.pantry.Offer(ShopType.Training, [.. Enumerable.Range(GuestCommand.FirstSeed, GuestModule.Seeds.Length)]);

    [Op]
    public void OnClickShovel()
    {
        if (GuestModule.ShowPlantType == PlantType.None) OnClickSeeds();
        else TipsShovel.Ask();
    }

    protected override void OnShown()
    {
        Hear(HomeEvents.CC_Get_Indoor_GameObject, OnTapped);
        Follow(HomeEvents.CC_ResetPlant, ReceiveSetPlant);
        Follow(GuestCommand.CC_ResetPlantingLandShow,
            () => planting.Show(GuestModule.isPlantingLandWet ? "plantingLandWet" : "plantingLandDry"));
    }

    protected override void OnFrame()
    {
        if (showLeftTime == GuestModule.leftTime) return;
        showLeftTime = GuestModule.leftTime;
        waitTime.Text = TimeSpan.FromSeconds(Math.Max(showLeftTime, 1)).ToString(showLeftTime >= 3600 ? @"h\:mm\:ss" : @"m\:ss");
    }

    private void OnTapped(object? prop)
    {
        if (prop != planting.Node) return;
        if (GuestModule.isShowWaterJug) Node.Get<ClickViewOutDoor>()!.OnClickWaterJug();
        else if (GuestModule.ShowPlantType == PlantType.None) OnClickSeeds();
    }

    private void ReceiveSetPlant()
    {
        var (type, isGrown) = (GuestModule.ShowPlantType, GuestModule.isGuestBubble || GuestModule.IsVisited);
        var look = type == PlantType.None ? "" : isGrown ? $"{type}" : $"{type}_young";
        foreach (var plant in plants.Where(plant => plant.Name != look))
        {
            plant.Name = look;
            plant.NativeSize();
            plant.Node.Get<ScaleTween>()!.Restart();
        }
        (invitation.Shown, thirst.Shown, bubblePlantWaitTime.Shown) =
            (look == "", GuestModule.isShowWaterJug, GuestModule.isShowPlantBubble);
        waitTitle.Text = isGrown ? DisplayLanguage.Pick("客人在路上", "A visitor is coming") : DisplayLanguage.Pick("正在长大", "Growing");
    }
}
