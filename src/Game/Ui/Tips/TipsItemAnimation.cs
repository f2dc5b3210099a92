namespace Lantern.Game.Ui;

/// <summary>How rare a revealed item is.</summary>
public enum ItemStatus { None, Gold, Purple }

/// <summary>Reveals one rare item: a run of background frames, in the middle of which its icon appears.</summary>
public class TipsItemAnimation : TipsItemSort
{
    private const int FrontDepth = 65;

    [Bound] public Picture bgTestureShow = null!, itemImageShow = null!;
    [Bound] public Label itemName = null!;

    // For a gold and a purple item: the frames, the frame to return to after the last, and the frame at which the icon appears.
    public List<string> TextureG = [], TextureP = [];
    public int loopStartG, loopStartP, showItemG, showItemP;

    public ItemDBNode? itemDB;
    public int tipsNumber;
    public ItemStatus thisItemStatus;
    public int index;
    public float countTime, gapTimes = 0.2f;
    public bool isPlayingAnimation;

    private bool IsPurple => thisItemStatus == ItemStatus.Purple;
    private List<string> Frames => IsPurple ? TextureP : TextureG;

    protected override void OnShown()
    {
        (index, countTime, isPlayingAnimation) = (0, 0, false);
        itemImageShow.Name = itemName.Text = "";
        Later(Begin, 0);                            // the item is handed over after the copy is made
    }

    protected override void OnFrame()
    {
        if (!isPlayingAnimation) return;
        countTime += Now.GameStep;
        if (countTime < gapTimes) return;
        countTime = 0;
        gapTimes = index switch { 8 => 0.04f, 32 => 0.16f, _ => gapTimes };
        index++;
        if (index == (IsPurple ? showItemP : showItemG) && itemDB != null)
            (itemImageShow.Name, itemName.Text) = ($"{itemDB.iconID}", this.GetText(itemDB.nameID));
        if (index == Frames.Count) index = IsPurple ? loopStartP : loopStartG;
        bgTestureShow.Name = Frames[index];
    }

    private void Begin()
    {
        if (!Node.Active) return;                   // it waits until the one before it closes
        if (Node.Get<Panel>() is { } panel) panel.Depth = Math.Max(panel.Depth, FrontDepth);
        if (thisItemStatus == ItemStatus.None) return;
        isPlayingAnimation = Frames.Count > 0;
        bgTestureShow.Name = Frames.FirstOrDefault("");
        KesuSound.getInstance?.pauseBgMusic(1);
        GameMusicSpace.Static_PlayAudioByName(IsPurple ? "GetPurpleItem" : "GetGoldItem", MusicSpaceType.getItemQualitySoundClip);
    }
}
