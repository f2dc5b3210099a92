namespace Lantern.Game.Legacy.Drum;

/// <summary>The panel of the flag: the special moves that it has learnt.</summary>
public class RoleSpaceView : Component
{
    [Bound] public Label spacetxt = null!;
    [Bound] public Node blur = null!, Bnt_Space_On = null!;

    /// <summary>The picture of each move.</summary>
    [Bound] public List<Picture> Space_Sprite = [];

    public int spacenum;

    [Op]
    public void selectkey(int slot)
    {
        spacenum = slot;
        blur.Position = Space_Sprite[slot].Node.Position;
        spacetxt.Text = IsLearnt(slot) ? DrumText.Part(DrumText.MovesText, slot) : NotLearnt;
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

    private static string NotLearnt => DisplayLanguage.Pick("该大招未开启", "Still tied up.");
    private static bool IsLearnt(int slot) => ZGameClass.getSpaceKey($"{slot}") == 1;
}
