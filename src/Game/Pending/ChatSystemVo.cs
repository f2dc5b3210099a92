namespace Lantern.Game.Pending;

public partial class ChatSystemVo { public static bool CheckWords(string text) => false; }
