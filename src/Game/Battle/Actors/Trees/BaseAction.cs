using System.Xml.Linq;

namespace Lantern.Game.Battle.Actors;

/// <summary>A call of the face method that an element of an AI tree names.</summary>
public class BaseAction
{
    private readonly Func<bool> methodInfo;

    public BaseAction(BaseAIFace face, XElement element)
    {
        methodName = element.Name.LocalName;
        methodInfo = face.Find(methodName) ?? throw new InvalidDataException($"{face.GetType().Name}:not find .{methodName}.");
    }

    public string methodName { get; }

    public virtual bool execute()
    {
        Call();
        return true;
    }

    protected bool Call() => methodInfo();
}
