using Lantern.Engine;
using Lantern.Game.Tests;
using Lantern.Preview;

try
{
    var options = Options.Read(args);
    GameTest.InWindow = options.Window;
    PictureCache.Open();
    return options.Window ? Viewer.Show(options) : Viewer.Write(options);
}
catch (PreviewException refusal)
{
    Console.Error.WriteLine(refusal.Message);
    return 2;
}
