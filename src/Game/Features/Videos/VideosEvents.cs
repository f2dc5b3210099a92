namespace Lantern.Game.Features.Videos;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class VideosEvents
{
    public const string URLControlPATH = "URLControlPATH";
}
