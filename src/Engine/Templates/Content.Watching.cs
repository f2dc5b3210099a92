namespace Lantern.Engine;

// Files that are saved while the game runs.
public static partial class Content
{
    /// <summary>Tells the id of a template, or the name of a picture or sound, that was saved; see <see cref="Watch"/>.</summary>
    public static Calls<string> Changed => Stage.Current.Service<Watcher>().Changed;

    /// <summary>From now on saved files are read again. A broken template leaves the old content in place.</summary>
    public static void Watch() => Stage.Current.Service<Watcher>().Start(Stage.Current);

    /// <summary>Whether a template is the other one, uses or includes it, or takes a style from it.</summary>
    public static bool MadeFrom(string template, string other) =>
        template == other || (HasTemplate(template) && TemplateFile.Of(template).DrawsOn($"{other}.xml"));

    internal static void Reload(string id)
    {
        var before = Shelf;
        Stage.Current.Shelf = new Shelf(Folder, before.Bundles);
        if (FaultAfterSaving(id, before) is { } fault)
        {
            Stage.Current.Shelf = before;
            Log.Write(Log.Error, fault);
            return;
        }
        Changed.Tell(id);
    }

    // A file that is sound by itself may still break templates that use it. Those that had a fault before are left out, such as a piece
    // with a hole that only its users fill.
    private static string? FaultAfterSaving(string id, Shelf before)
    {
        var after = Stage.Current.Shelf;
        return TemplateIds.Where(Draws).ToList().Select(template => WasBroken(template) ? null : Check(template))
            .FirstOrDefault(fault => fault != null);

        bool Draws(string template)
        {
            try
            {
                return MadeFrom(template, id);
            }
            catch (TemplateException)
            {
                return true;
            }
        }

        bool WasBroken(string template)
        {
            if (before.TemplatePath(template) == null) return template != id;
            Stage.Current.Shelf = before;
            var fault = Check(template);
            Stage.Current.Shelf = after;
            return fault != null;
        }
    }

    private sealed class Watcher : IDisposable
    {
        // An editor saves in several steps, and between them the file is empty or missing.
        private const float SettlingSeconds = 0.1f;

        private readonly HashSet<string> _settling = [];
        private FileSystemWatcher? _files;

        public Calls<string> Changed { get; } = new();

        public void Start(Stage stage)
        {
            if (_files != null) return;
            _files = new FileSystemWatcher(Folder) { IncludeSubdirectories = true };
            _files.Created += Saved;
            _files.Changed += Saved;
            _files.Renamed += Saved;
            _files.EnableRaisingEvents = true;

            void Saved(object _, FileSystemEventArgs file)
            {
                if (Path.GetExtension(file.FullPath) is not (".xml" or ".svg" or ".png" or ".jpg" or ".txt" or ".ogg" or ".wav")) return;
                stage.Post(() => stage.Start(new Routine(null, Settle(Path.GetFileNameWithoutExtension(file.FullPath)))));
            }
        }

        public void Dispose() => _files?.Dispose();

        private IEnumerator<Rest> Settle(string id)
        {
            if (!_settling.Add(id)) yield break;
            yield return Rest.Real(SettlingSeconds);
            _settling.Remove(id);
            Reload(id);
        }
    }
}
