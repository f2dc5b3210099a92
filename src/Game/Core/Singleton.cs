namespace Lantern.Game.Core;

/// <summary>Holds state that a new login must not inherit.</summary>
public interface IRevert
{
    void Revert();
}

/// <summary>The base of managers and data stores that exist once, from their first use on.</summary>
public class Singleton<T> : IRevert where T : class, new()
{
    private static T? mInstance;

    public static T Instance => mInstance ??= new T();

    /// <summary>Forgets the instance; the next use makes a new one.</summary>
    public void Dispose() => mInstance = null;

    public virtual void Revert()
    {
    }
}
