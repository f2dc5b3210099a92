namespace Lantern.Game.Legacy.Drum;

/// <summary>The panel of the flag: the special moves that it has learnt.</summary>
public class RoleSpaceView : Component
{
    [Bound] public Label spacetxt = null!;
    [Bound] public Node blur = null!, Bnt_Space_On = null!;

    /// <summary>The picture of each move.</summary>
    [Bound] public List<Picture> Space_Sprite = [];

    public int spacenum;

    /// <summary>The play after whose win each move is taught.</summary>
    private static readonly int[] olevel = [5, 12, 13];

    /// <summary>Teaches the flag the special moves of the plays won so far, and announces new ones.</summary>
    public static void Learn()
    {
        for (var slot = 0; slot < olevel.Length; slot++)
        {
            if (IsLearnt(slot) || ZGameClass.HighestOpenLevel < olevel[slot]) continue;
            ZGameClass.setSpaceKey($"{slot}", 1);
            if (ZGameClass.SpaceNum < 0) ZGameClass.SpaceNum = slot;
            DrumText.Tell("学会了一个新大招！旗手收着呢。", "A new special move! Flag is keeping it.");
        }
    }

    [Op]
    public void selectkey(int slot)
    {
        spacenum = slot;
        blur.Position = Space_Sprite[slot].Node.Position;
        spacetxt.Text = IsLearnt(slot) ? DrumText.Part(DrumText.MovesText, slot) : NotLearnt(slot);
        Bnt_Space_On.Shown = IsLearnt(slot) && slot != ZGameClass.SpaceNum;
    }

    [Op]
    public void choosespace()
    {
        ZGameClass.SpaceNum = spacenum;
        selectkey(spacenum);
        DrumText.Tell("成功使用大招", "That one it is!");
    }

    protected override void OnMade()
    {
        for (var slot = 0; slot < Space_Sprite.Count; slot++) Space_Sprite[slot].Name = IsLearnt(slot) ? $"space{slot}" : "space";
        selectkey(0);
        RoleSelectUntilVo.getInstance().mSelectoc(0);
    }

    private static string NotLearnt(int slot) =>
        DisplayLanguage.Pick($"该大招未开启：先赢第 {olevel[slot]} 出。", $"Still tied up. Win play {olevel[slot]} first.");
    private static bool IsLearnt(int slot) => ZGameClass.getSpaceKey($"{slot}") == 1;
}
