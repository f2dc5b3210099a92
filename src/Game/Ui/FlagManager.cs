namespace Lantern.Game.Ui;

/// <summary>Flags that hold for a while and clear themselves.</summary>
public class FlagManager : Singleton<FlagManager>
{
    public bool IsGift { get; private set; }

    public void StartGift(float seconds)
    {
        IsGift = true;
        DelayFixed.getInstance.RunFunctionForSeconds(() => IsGift = false, UIManager.Instance.UIRoot, seconds);
    }
}
