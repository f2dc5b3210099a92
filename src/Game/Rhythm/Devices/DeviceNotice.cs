namespace Lantern.Game.Rhythm;

/// <summary>The line that tells how a connection to a keyboard stands.</summary>
internal static class DeviceNotice
{
    public const float UntilReplaced = 1000;

    public static void Show(string chinese, string english, float seconds = 2) => DispatchMethod.dispatchEvent(UiEvents.TOOLTIP_MODEL_ADD,
        new ToolTipVo { txt = DisplayLanguage.Pick(chinese, english), time = seconds, pos = new Vector3(0, 40, 0) });
}
