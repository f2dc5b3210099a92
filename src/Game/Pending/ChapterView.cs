namespace Lantern.Game.Pending;

public partial class ChapterView { public static bool isRequest; }
