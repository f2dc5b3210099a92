namespace Lantern.Game.Features.HeroRoom;

/// <summary>A row of seven stars, which are its children "0" to "6".</summary>
public class StarSet : Component
{
    private const int Stars = 7;

    public List<Node> sp = [];

    public void setstar(int num) => sp.ShowFirst(num);

    protected override void OnMade() => sp = [.. Enumerable.Range(0, Stars).Select(index => Node.Find($"{index}")).OfType<Node>()];
}
