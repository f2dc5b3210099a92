using System.Xml.Linq;

namespace Lantern.Game.Battle.Actors;

/// <summary>A question to the face with the answer it expects. A yes runs all actions inside it, a no only the first.</summary>
public class BaseCondition : BaseAction
{
    private readonly List<BaseAction> childs;

    public BaseCondition(BaseAIFace face, XElement element) : base(face, element)
    {
        value = bool.TryParse(element.Attribute("value")?.Value, out var expected)
            ? expected
            : throw new InvalidDataException($"{methodName} needs a value, true or false.");
        childs = [.. element.Elements().Select(child => new BaseAction(face, child))];
    }

    public bool value { get; }

    public override bool execute()
    {
        var answer = Call();
        foreach (var child in childs)
        {
            child.execute();
            if (!answer)
                break;
        }
        return answer == value;
    }
}
