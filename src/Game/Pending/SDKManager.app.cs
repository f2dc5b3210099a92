namespace Lantern.Game.Sdk;

public static partial class SDKManager { public static string AnalysisEnglish(string str) => "\n" + str; }
