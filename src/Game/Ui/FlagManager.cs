namespace Lantern.Game.Ui;

/// <summary>Flags that hold for a while and clear themselves.</summary>
public class FlagManager : Singleton<FlagManager>
{
    private bool isGift;

    public bool IsGift => isGift;

    public void StartGift(float seconds)
    {
        isGift = true;
        DelayFixed.getInstance.RunFunctionForSeconds(() => isGift = false, UIManager.Instance.UIRoot, seconds);
    }
}
