namespace Lantern.Game.BattleUi;

/// <summary>The title over a reward bar, in the colour of the kind of level.</summary>
public class WinTitleArea : Component
{
    [Bound] public Label titleLabel = null!;
    [Bound] public List<Picture> lines = [];

    public void SetStyle(int type)
    {
        titleLabel.Color = (LevelDBNode.LevelType)type switch
        {
            LevelDBNode.LevelType.elite => BattleViewUtility.Bytes(231, 109, 55),
            LevelDBNode.LevelType.caption => BattleViewUtility.Bytes(185, 114, 214),
            LevelDBNode.LevelType.normal => BattleViewUtility.Bytes(120, 174, 213),
            _ => Color.White,
        };
        foreach (var line in lines) line.Name = "Line" + type;
    }
}
