namespace Lantern.Game.Features.Videos;

/// <summary>Lets the player pick a film on the machine and sends it, and says what is wrong with it.</summary>
public static class FilmPicker
{
    private const int NotTaken = 740007, NoDialog = 740008, Busy = 740014, Sending = 740015, BadSize = 740016, NoFilm = 740006;
    private const int UnknownKind = 415;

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

    /// <summary>Hands on the address under which the server keeps the film.</summary>
    public static void Upload(string path, Action<string> sent)
    {
        var file = new FileInfo(path);
        if (Fault(file) is > 0 and var fault)
        {
            file.CreateTipsText(fault);
            return;
        }
        file.CreateTipsText(Sending);
        URLUpLoadFile.Instance.OnUpLoadingDelegate = (address, status) =>
        {
            if (address != "") sent(address);
            else file.CreateTipsText(status == UnknownKind ? NoFilm : NotTaken);
        };
        URLUpLoadFile.Instance.Start(path);
    }

    private static int Fault(FileInfo file) =>
        URLUpLoadFile.Instance.isUpLoading ? Busy
        : !file.Exists ? NoFilm
        : file.Length is < URLUpLoadFile.Smallest or > URLUpLoadFile.Largest ? BadSize : 0;
}
