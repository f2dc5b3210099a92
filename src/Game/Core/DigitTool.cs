namespace Lantern.Game.Core;

/// <summary>Which part of a row of digits lies at its position.</summary>
public enum DigitLayoutDirection
{
    LEFT = 0,
    CENTER = 1,
    RIGHT = 2,
}

/// <summary>A row of digits to build.</summary>
/// <param name="atals">The pack that has a picture named after each character.</param>
/// <param name="distance">The gap between two digits.</param>
public record DigitToolVo(
    string atals, string digit, Vector3 localPostion, Node? parent, DigitLayoutDirection direction = DigitLayoutDirection.LEFT,
    float distance = 0, string name = "digit");

/// <summary>Builds a number from one picture for each digit.</summary>
public static class DigitTool
{
    private const int DigitDepth = 10;

    public static Node create(DigitToolVo vo) => updateDigit(vo);

    public static Node updateDigit(DigitToolVo vo)
    {
        var row = new Node(vo.name, vo.parent);
        var width = 0f;
        foreach (var character in vo.digit)
        {
            var picture = new Node($"{character}", row).Add<Picture>();
            (picture.Pack, picture.Name, picture.Depth) = (vo.atals, $"{character}", DigitDepth);
            picture.NativeSize();
            picture.Node.Position = new Vector3(width + picture.Width / 2, 0, 0);
            width += picture.Width + vo.distance;
        }
        row.LayerAll(Layers.UI);
        row.Position = vo.localPostion - Vector3.UnitX * vo.direction switch
        {
            DigitLayoutDirection.CENTER => width / 2,
            DigitLayoutDirection.RIGHT => width,
            _ => 0,
        };
        return row;
    }
}
