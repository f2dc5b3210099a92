/*
 * Reads the options, then writes a picture or opens a window; expected failures print their
 * message and answer 2, beside the viewer's own codes.
 */
using Lantern.Engine;
using Lantern.Game.Tests;
using Lantern.Preview;

try
{
    var options = Options.Read(args);
    GameTest.InWindow = options.Window;
    Fonts.Require();
    PictureCache.Open();
    return options.Window ? Viewer.Show(options) : Viewer.Write(options);
}
catch (Exception refusal) when (refusal is PreviewException or MachineException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(refusal.Message);
    return 2;
}
