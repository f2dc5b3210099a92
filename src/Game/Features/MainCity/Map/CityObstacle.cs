namespace Lantern.Game.Features.MainCity;

/// <summary>What a monster has put across the road: a picture of the map that shakes and speaks when it is touched.</summary>
public class CityObstacle : Component
{
    private const string Rustle = "afk_surprise_01_001";

    [Bound] public ThingBubble bubble = null!;

    private Node _picture = null!;
    private int _says;

    /// <param name="standing">The picture's base, whose first child is the picture itself.</param>
    public static void Attach(Node standing, SceneItem item, Image picture)
    {
        var node = Content.Make("CityObstacle@01", standing)!;
        node.Position = new Vector3(item.offest.X + picture.Width / 2f, 0, 0);
        var obstacle = node.Need<CityObstacle>();
        (obstacle._picture, obstacle._says) = (standing.Children[0], item.says);
    }

    /// <summary>The player also walks there, as for any tap on the map.</summary>
    [Op]
    public void OnClick()
    {
        Node.Above<DayToNight>()?.map.OnClick();
        _picture.Scale = new Vector3(1, 0.86f, 1);
        _picture.ScaleTo(Vector3.One, 0.4f, Ease.OutBack);
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, Rustle);
        bubble.Say(_says);
    }
}
