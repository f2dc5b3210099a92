using System.Text.Json;

namespace Lantern.Game.World;

public enum PianoConnectState { none, searching, connecting, disConnecting }

/// <summary>Game-wide state that every subsystem reads without going through a module.</summary>
public static partial class GameData
{
    public enum SDKType { None, Umeng, AppsFlyer, DataEye, ThinkingData }

    public const string CameraMove = "CameraMove";

    public static readonly Vector2 ScreenSize = new(1280, 720);

    public static readonly int mLayerUI = Layers.Of("UI"), mLayerGui = Layers.Of("Gui");
    public static readonly int mLayerGuiEvent = Layers.Of("GuiEvent"), mLayerGuiDefault = Layers.Of("Default");
    public static readonly int mMaskLayerUI = 1 << mLayerUI, mMaskLayerGui = 1 << mLayerGui, mMaskLayerGuiEvent = 1 << mLayerGuiEvent;
    public static readonly int mCamera2 = 1 << Layers.Of("Camera2"), mCamera3 = 1 << Layers.Of("Camera3");

    /// <summary>PVP on every map whose battle the server relays, PVE otherwise.</summary>
    public static FightType fightType = FightType.PVE;
    /// <summary>The server decides the fight, and this client shows it.</summary>
    public static bool IsRelayed => fightType == FightType.PVP;

    /// <summary>Unlike <see cref="IsRelayed"/>, false again in the city after such a fight.</summary>
    public static bool IsInRelayedFight => CurrentScene is FightType.PVP or FightType.Guild or FightType.Expedition;

    /// <summary>The kind of the present map; None after a return to the login screen.</summary>
    [Lasts(One.Run, "None after a return to the login page, to whoever asks")] public static FightType CurrentScene = FightType.PVE;
    /// <summary>The city is showing, not a battle.</summary>
    [Lasts(One.Login)] public static bool mainScene = true;
    /// <summary>True from the start, and after a relogin, until a map has opened. Badges and connection checks rest meanwhile.</summary>
    public static bool isLoadingSence = true;

    public static bool isRobotFever, isMusicVideo, mLockUILayer, mConnectSuccess;
    public static bool isShareOther = true;
    /// <summary>By how much a side's units grow in fever.</summary>
    public static float feverScale = 1.2f;
    public static string? guiCurrent;
    public static PianoConnectState pianoConnectState;
    public static SDKType gameSDK = SDKType.ThinkingData;

    private static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true };
    private static int _id;

    /// <summary>Skill test mode.</summary>
    public static bool test { get; set; }
    /// <summary>The tutorial was reloaded or finished.</summary>
    [field: Lasts(One.Login)] public static bool isReload { get; set; }
    public static string? mLanguage { get; set; }
    public static int getGUIID => _id++;

    public static void dispose(Node? node)
    {
        if (node.Alive()) node.Destroy();
    }

    public static Node? myInstantiate(object? source) => source switch
    {
        BuiltInTemplate template => template.Make(),
        Node node when node.Alive() => node.Copy(),
        _ => null,
    };

    /// <summary>A deep copy of a plain record.</summary>
    public static T clone<T>(object source) =>
        (T)JsonSerializer.Deserialize(JsonSerializer.SerializeToUtf8Bytes(source, WithFields), source.GetType(), WithFields)!;
}
