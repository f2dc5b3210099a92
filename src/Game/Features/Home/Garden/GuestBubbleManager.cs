namespace Lantern.Game.Features.Home;

/// <summary>The visitor of the plant that has grown. It says its lines one tap at a time, and then what it would like to eat.</summary>
public class GuestBubbleManager : HomePiece
{
    // A visitor's rows in the table of bubbles begin at this id plus ten times its plant.
    private const int FirstBubble = 200, BubblesPerPlant = 10;

    /// <summary>The visitors' pictures, in the order of the plants.</summary>
    public string[] looks = [];

    [Bound] public Picture guest = null!;
    [Bound] public Label words = null!;

    private int _said;

    [Op]
    public void OnClickNextDialogue()
    {
        GuestModule.isRingWindBell = false;
        if (ConfigManager.Instance.GetBubbleDBNode(FirstBubble + BubblesPerPlant * (int)GuestModule.ShowPlantType + ++_said) is { } line)
        {
            words.Text = DisplayLanguage.Pick(line.DialogueBubble, line.Eng);
            return;
        }
        Wait();
        RoleManager.Request(HomeEvents.CS_CheckVisitorLikeFood);
    }

    protected override void OnShown() => Follow(HomeEvents.CC_ResetPlant, () =>
    {
        guest.Node.Shown = GuestModule.IsVisited;
        guest.Name = looks.ElementAtOrDefault((int)GuestModule.ShowPlantType - 1) ?? "";
        Wait();
    });

    private void Wait() => (_said, words.Text) = (0, "......");
}

/// <summary>A wind bell, indoors or out. It rings while a visitor waits, until it is tapped.</summary>
public class GuestView : HomePiece
{
    [Op]
    public void OnClick()
    {
        GuestModule.isRingWindBell = false;
        ReceiveGuestComming(null);
    }

    protected override void OnShown() => Hear(HomeEvents.CC_RingWindBell, ReceiveGuestComming);

    private void ReceiveGuestComming(object? _)
    {
        Node.Get<HomeProp>()!.Shake();
        Sound("WindBellOutside");
    }
}
