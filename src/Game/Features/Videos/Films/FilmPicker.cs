namespace Lantern.Game.Features.Videos;

/// <summary>Lets the player choose a film on the machine.</summary>
public static class FilmPicker
{
    private const int NoDialog = 740008, MobileLine = 740017;

    private static MethodDelgate? _asked;

    public static void Choose(Action<string> chosen)
    {
        if (_asked != null) DispatchMethod.removeEvent(SdkEvents.URLControlPATH, _asked);
        DispatchMethod.registerEvent(SdkEvents.URLControlPATH, _asked = Answer);
        SDKManager.OpenFile();

        void Answer(object? path)
        {
            DispatchMethod.removeEvent(SdkEvents.URLControlPATH, _asked!);
            _asked = null;
            if (path is "Failure") chosen.CreateTipsText(NoDialog);
            else if (path is string file and not "Canceled") chosen(file);
        }
    }

    /// <summary>Goes on, on a line that is paid by its use only if the player agrees.</summary>
    public static void OnThisLine(Action goOn)
    {
        if (Device.OnMobileLine) Tips.CreateTipsBox(goOn, goOn.GetText(MobileLine));
        else goOn();
    }
}
