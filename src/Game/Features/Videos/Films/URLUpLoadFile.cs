/*
 * Streams a film from disk to the server as a multipart form, so that it need not be held in
 * memory as a whole. Start wraps the opened file in a Form and posts it; Finish takes the answer
 * and reports through OnUpLoadingDelegate. While a transfer runs, _form is set, and isUpLoading,
 * Progress and the refusal of a second Start all rest on it.
 */
using System.Text;

namespace Lantern.Game.Features.Videos;

/// <summary>Sends a film to the file service, one at a time.</summary>
public class URLUpLoadFile : Singleton<URLUpLoadFile>
{
    public const long Smallest = 512_000, Largest = 80 << 20;

    private const string saveName = "film.film";

    /// <summary>The file that is being sent, or was sent last.</summary>
    public string fileNamePath = "";

    private Form? _form;
    private float startTime;

    /// <summary>Gets the film's address, or "" and the status of the refusal; 0 for none.</summary>
    [Lasts(One.Login)] public Action<string, int>? OnUpLoadingDelegate;

    public bool isUpLoading => _form != null;

    /// <summary>0 to 1, and −1 while nothing is sent.</summary>
    public float Progress => _form is { } form ? (float)form.Position / form.Length : -1;
    public double UsedTime => isUpLoading ? Now.Real - startTime : -1;

    /// <summary>The game's own server has a file service, unless another one is named.</summary>
    private static string Address =>
        AppConfig.Instance.UploadAddress is { Length: > 0 } named ? named : $"http://{AppConfig.Instance.homeServer}/videotest";

    public void Start(string path)
    {
        if (isUpLoading) return;
        fileNamePath = path;
        var boundary = $"----------{Now.Wall.Ticks:x}";
        // In the body the boundary has two dashes more than in the content type, as multipart
        // forms demand. The blank line ends the headers, and the film's bytes follow it.
        var head = $"--{boundary}\r\nContent-Disposition: form-data; name=\"file\"; filename=\"{saveName}\"\r\n"
            + "Content-Type: application/octet-stream\r\n\r\n";
        try
        {
            _form = new Form(Encoding.UTF8.GetBytes(head), File.OpenRead(path), Encoding.ASCII.GetBytes($"\r\n--{boundary}--\r\n"));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            MyDebug.Log(error.Message);
            // No server has answered, so the status is 0. As _form was not set, the next Start can
            // go ahead.
            Stage.Current.Post(() => OnUpLoadingDelegate?.Invoke("", 0));
            return;
        }
        startTime = Now.Real;
        Web.Post(Address, _form, _form.Length, Finish, $"multipart/form-data; boundary={boundary}");
    }

    private void Finish(Transfer answer)
    {
        // Cleared before the listener is called, so that it can start the next film from there.
        _form = null;
        var line = Encoding.UTF8.GetString(answer.Bytes).Split('\n')[0].Trim();
        var isAddress = answer.Error == "" && Uri.TryCreate(line, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https";
        if (!isAddress) MyDebug.Log($"The film was not taken: {answer.Error}");
        OnUpLoadingDelegate?.Invoke(isAddress ? line : "", answer.Status);
    }

    /// <summary>A form with one file, read as it is sent.</summary>
    private sealed class Form(byte[] head, FileStream file, byte[] tail) : Stream
    {
        private readonly Stream[] _parts = [new MemoryStream(head), file, new MemoryStream(tail)];
        /// <summary>
        /// Written and read as volatile, as the form may be read on another thread than the one
        /// that asks for Progress.
        /// </summary>
        private long _read;

        public override bool CanRead => true;
        public override bool CanSeek => false;
        public override bool CanWrite => false;
        /// <summary>
        /// Summed up once, so that Progress can still divide by it after the file is closed.
        /// </summary>
        public override long Length { get; } = head.Length + file.Length + tail.Length;

        public override long Position
        {
            get => Volatile.Read(ref _read);
            set => throw new NotSupportedException();
        }

        /// <summary>
        /// Gives bytes of one part per call, so it may return fewer than count: with a head of 200
        /// bytes and room for 4096, the first call returns 200 and the next begins the file. A
        /// finished part returns 0 and is passed over.
        /// </summary>
        public override int Read(byte[] buffer, int offset, int count)
        {
            foreach (var part in _parts)
            {
                if (part.Read(buffer, offset, count) is not (> 0 and var got)) continue;
                Volatile.Write(ref _read, _read + got);
                return got;
            }
            return 0;
        }

        public override void Flush() { }
        public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();
        public override void SetLength(long value) => throw new NotSupportedException();
        public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();

        protected override void Dispose(bool disposing)
        {
            if (disposing) file.Dispose();
            base.Dispose(disposing);
        }
    }
}
