namespace Lantern.Game.Features.Videos;

/// <summary>Lets the player choose a film on the machine.</summary>
public static class FilmPicker
{
    private const int NoDialog = 740008, NothingChosen = 740027, MobileLine = 740017, Busy = 740014, Making = 740022, Outcomes = 740023;

    [Lasts(One.Login)] private static Action<string>? _chosen;

    public static void Choose(Action<string> chosen)
    {
        _chosen = chosen;
        SDKTipsWindow.SetMessage("打开文件管理器");
        SDKManager.OpenFile();
    }

    /// <summary>The player has chosen a file, or none.</summary>
    public static void Answer(object? path)
    {
        if (_chosen is not { } chosen) return;
        _chosen = null;
        // If there is no file dialog, a path in the clipboard is taken instead.
        if (path is "Failure" && File.Exists(Device.Clipboard.Trim())) chosen(Device.Clipboard.Trim());
        else if (path is "Failure") chosen.CreateTipsText(NoDialog);
        else if (path is "Canceled") chosen.CreateTipsText(NothingChosen);
        else if (path is string file) chosen(file);
    }

    /// <summary>Lets the player choose what is to be shared. Any other video is converted to a film first.</summary>
    public static void ChooseFor(AppraiseInfo shared, Action chosen) => Choose(path =>
    {
        if (path.EndsWith(FilmMaker.Kind, StringComparison.OrdinalIgnoreCase))
        {
            shared.UpLoadingPath = path;
            chosen();
            return;
        }
        shared.CreateTipsText(FilmMaker.IsBusy ? Busy : Making);
        if (FilmMaker.IsBusy) return;
        shared.IsInTheMaking = true;
        FilmMaker.Make(path, (outcome, film) =>
        {
            shared.IsInTheMaking = false;
            shared.CreateTipsText(Outcomes, (int)outcome);
            if (outcome > FilmMaker.Outcome.Cut) return;
            shared.UpLoadingPath = film;
            chosen();
        });
    });

    /// <summary>Calls back; on a mobile line, which may be paid by its use, only if the player agrees.</summary>
    public static void OnThisLine(Action goOn)
    {
        if (Device.OnMobileLine) Tips.CreateTipsBox(goOn, goOn.GetText(MobileLine));
        else goOn();
    }
}
