namespace Lantern.Game.Features.Home;

/// <summary>The visitor that the grown plant has attracted. Each tap shows its next line, and the last tap what it wants to eat.</summary>
public class GuestBubbleManager : HomePiece
{
    // A visitor's rows in the table of bubbles begin at this id plus ten times its plant.
    private const int FirstBubble = 200, BubblesPerPlant = 10;

    /// <summary>The visitors' pictures, in the order of the plants.</summary>
    public string[] looks = [];

    [Bound] public Picture guest = null!;
    [Bound] public Label words = null!;
    [Bound] public Picture wish = null!;

    /// <summary>Shown while the visitor talks, as a sign that a tap leads on.</summary>
    [Bound] public Node more = null!;

    /// <summary>The lines that the visitor has yet to say.</summary>
    public List<int> bubbleDBIdList = [];
    public bool isShowingDialogue;

    [Op]
    public void OnClickNextDialogue()
    {
        GuestModule.isRingWindBell = false;
        if (!isShowingDialogue)
        {
            var first = FirstBubble + BubblesPerPlant * (int)GuestModule.ShowPlantType + 1;
            bubbleDBIdList = [.. Enumerable.Range(first, BubblesPerPlant - 1)
                .TakeWhile(id => ConfigManager.Instance.GetBubbleDBNode(id) != null)];
            isShowingDialogue = true;
        }
        if (bubbleDBIdList is [var next, ..])
        {
            bubbleDBIdList.RemoveAt(0);
            var line = ConfigManager.Instance.GetBubbleDBNode(next)!;
            (wish.Node.Shown, more.Shown, words.Text) = (false, true, DisplayLanguage.Pick(line.DialogueBubble, line.Eng));
            if (Content.English) GameMusicSpace.Static_PlayAudioByName(line.Bgm, MusicSpaceType.guestSoundClip);
            return;
        }
        DestroyGuestBubbleDialogue();
        RoleManager.Request(GuestCommand.CS_CheckVisitorLikeFood);
    }

    protected override void OnShown()
    {
        Hear(GuestCommand.CC_DestoryGuestBubbleDialogue, _ => DestroyGuestBubbleDialogue());
        Follow(GuestCommand.CC_ResetPlant, () =>
        {
            guest.Node.Shown = GuestModule.IsVisited;
            guest.Name = looks.ElementAtOrDefault((int)GuestModule.ShowPlantType - 1) ?? "";
            DestroyGuestBubbleDialogue();
        });
    }

    private void DestroyGuestBubbleDialogue()
    {
        isShowingDialogue = more.Shown = false;
        ShowWish();
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.guestSoundClip);
    }

    // Before and after the talk the bubble shows what the visitor wants to eat.
    private void ShowWish()
    {
        var food = ConfigManager.Instance.GetItemDBNodeByID(GuestModule.Wish);
        (wish.Node.Shown, wish.Name) = (food != null, $"{food?.iconID}");
        var name = food == null ? "" : this.GetText(food.nameID);
        words.Text = food == null ? "......" : DisplayLanguage.Pick($"想吃{name}", $"{name}, please!");
    }
}

/// <summary>The visitor of this plant is here.</summary>
public class CheckVisitor : TreeCheck
{
    public PlantType plant;

    public override Status OnTick() => When(GuestModule.IsVisited && GuestModule.ShowPlantType == plant);
}
