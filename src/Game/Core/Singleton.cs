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

    public static T Instance => mInstance ??= Lifetimes.Follow(new T(), () => new T());

    /// <summary>Forgets the instance; the next use makes a new one.</summary>
    public void Dispose() => mInstance = null;

    /// <summary>Sets what lasts one login back to how it is in a new instance.</summary>
    public virtual void Revert() => Lifetimes.Renew(this, One.Login);
}
