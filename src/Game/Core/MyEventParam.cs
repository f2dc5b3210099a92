namespace Lantern.Game.Core;

/// <summary>The payload of a request. Sending changes the body, so one is never sent twice.</summary>
/// <param name="body">The arguments, the player's id first.</param>
/// <param name="valueType">"8": tables are typed maps; any other number names the elements of uniform lists.</param>
public sealed class MyEventParam(List<object> body, string valueType = "8")
{
    public List<object> getBody() => body;

    public string getValueTypeString() => valueType;
}
