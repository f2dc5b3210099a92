namespace Lantern.Game.Ui;

/// <summary>What kind of change a summary of items reports.</summary>
public enum RewardType { none, add, sub, over, finishColor }

/// <summary>The summary of the items and buffs that were found, gained or spent.</summary>
public class TipsItemShow : TipsItemSort
{
    public const string ITEM_PATH = "TipsItemShow@0";
    private const int GoldId = 999998, MaxInOneRow = 5;
    private const float BuffSpacing = 130;

    // By quality. Rarer items were shown one by one before, each with its own sound.
    private static readonly string[] Sounds = ["GetPlainItem", "GetPlainItem", "GetGreenItem", "GetBlueItem"];

    [Bound] public Grid itemContianerGrid = null!;
    [Bound] public Picture Body = null!, buffIcon = null!;
    [Bound] public Node title = null!, buffShow = null!;
    [Bound] public Node? goldCoinShow, FinishColor, overTitle, addTitle, subTitle;

    public readonly List<Node> itemSlotList = [], buffList = [];
    public RewardType thisType;

    private int _bestQuality;

    public void RefreshItemShow(IEnumerable<KeyValuePair<ItemDBNode, int>> dict, int type, bool showUp, List<string>? blist = null)
    {
        foreach (var slot in itemSlotList) slot.Destroy();
        itemSlotList.Clear();
        _bestQuality = 0;
        foreach (var (row, count) in dict)
        {
            if (count < 0 && row.id == GoldId) continue;        // spent gold has a marker of its own
            _bestQuality = Math.Max(_bestQuality, row.quality);
            var slot = ResourcesManager.Load(TipsItemSlot.ITEM_PATH)!;
            slot.Put(itemContianerGrid.Node);
            slot.Get<TipsItemSlot>()!.RefreshItemSlot(row, count);
            itemSlotList.Add(slot);
        }

        thisType = (RewardType)type;
        Node.Shown = showUp;
        ResizeItemShow(itemSlotList.Count);
        refreshBuff(blist);
        ShowTitle();
    }

    /// <summary>Centres the slots; more than five stand in two rows.</summary>
    public void ResizeItemShow(int count)
    {
        var (grid, rows) = (itemContianerGrid, count > MaxInOneRow ? 2 : 1);
        grid.PerLine = Math.Max(1, (count + rows - 1) / rows);
        grid.Node.Position = grid.Node.Position with { Y = (rows - 1) * grid.Cell.Y / 2 };
        grid.LayOut();
        Body.Width = Math.Max(Body.Width, (grid.PerLine + 1) * grid.Cell.X);
    }

    public void refreshBuff(List<string>? blist)
    {
        foreach (var icon in buffList) icon.Destroy();
        buffList.Clear();
        foreach (var id in blist ?? [])
        {
            var icon = buffIcon.Node.Copy(buffIcon.Node.Parent);
            icon.Position = buffIcon.Node.Position + new Vector3(BuffSpacing * buffList.Count, 0, 0);
            icon.Shown = true;
            var buff = SkillSystem.getInstance.getBuffDBNodeByID(CommonFunction.ConvertInt(id));
            icon.Get<Picture>()!.Name = buff?.IconId ?? "";
            icon.Below<Label>()[0].Text = buff == null ? "" : this.GetText(buff.NameID);
            buffList.Add(icon);
        }
        buffShow.Shown = buffList.Count > 0;
    }

    protected override void OnShown()
    {
        if (thisType == RewardType.finishColor)
            GameMusicSpace.Static_PlayAudioByName("sound_colour_reward", MusicSpaceType.commonTipsAudioClip);
        else if (itemSlotList.Count > 0)
            GameMusicSpace.Static_PlayAudioByName(
                Sounds[Math.Min(_bestQuality, Sounds.Length - 1)], MusicSpaceType.getItemQualitySoundClip);
    }

    private void ShowTitle()
    {
        var heading = thisType switch
        {
            RewardType.add => addTitle,
            RewardType.sub => subTitle,
            RewardType.over => overTitle,
            RewardType.finishColor => FinishColor,
            _ => null,
        };
        Active.AllSetActive(false, title, addTitle, subTitle, overTitle, FinishColor);
        (heading ?? title).Shown = true;
        Body.Enabled = thisType != RewardType.finishColor;
    }
}
