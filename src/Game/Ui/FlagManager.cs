namespace Lantern.Game.Ui;

/// <summary>Flags that hold for a while and clear themselves.</summary>
public class FlagManager : Singleton<FlagManager>
{
    [Lasts(One.Login)] private bool isGift;     // the wait that clears it ends with the login

    public bool IsGift => isGift;

    public void StartGift(float seconds)
    {
        isGift = true;
        DelayFixed.getInstance.RunFunctionForSeconds(() => isGift = false, UIManager.Instance.UIRoot, seconds);
    }
}
