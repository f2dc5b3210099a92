using System.Runtime.InteropServices;

namespace Lantern.Game.Debug;

/// <summary>The structure that Windows takes for its file dialog.</summary>
[StructLayout(LayoutKind.Sequential, CharSet = CharSet.Unicode)]
public sealed class OpenDialogFile
{
    public int structSize;
    public nint dlgOwner, instance;
    public string? filter, customFilter;
    public int maxCustFilter, filterIndex;
    public string? file;
    public int maxFile;
    public string? fileTitle;
    public int maxFileTitle;
    public string? initialDir, title;
    public int flags;
    public short fileOffset, fileExtension;
    public string? defExt;
    public nint custData, hook;
    public string? templateName;
    public nint reservedPtr;
    public int reservedInt, flagsEx;
}

/// <summary>The structure that Windows takes for its folder dialog.</summary>
[StructLayout(LayoutKind.Sequential, CharSet = CharSet.Unicode)]
public sealed class OpenDialogDir
{
    public nint hwndOwner, pidlRoot;
    public string? pszDisplayName, lpszTitle;
    public uint ulFlags;
    public nint lpfn, lParam;
    public int iImage;
}

/// <summary>The file and folder dialogs of Windows. The game stands still until they are answered.</summary>
public static class DllOpenFileDialog
{
    private const int LongestPath = 1024, LongestFolder = 260;
    private const int MustExist = 0x1000, KeepsFolder = 0x8, AsksToReplace = 0x2;
    private const uint FoldersOnly = 0x1;

    /// <summary>The path that was chosen; none when the dialog was closed.</summary>
    public static string? ChooseFile(string title, bool isNew)
    {
        var dialog = new OpenDialogFile
        {
            structSize = Marshal.SizeOf<OpenDialogFile>(), file = new string('\0', LongestPath), maxFile = LongestPath, title = title,
            flags = KeepsFolder | (isNew ? AsksToReplace : MustExist),
        };
        return (isNew ? GetSaveFileName(dialog) : GetOpenFileName(dialog)) ? dialog.file : null;
    }

    public static string? ChooseFolder(string title)
    {
        var items = SHBrowseForFolder(
            new OpenDialogDir { pszDisplayName = new string('\0', LongestFolder), lpszTitle = title, ulFlags = FoldersOnly });
        if (items == 0) return null;
        var path = new char[LongestFolder];
        var isFolder = SHGetPathFromIDList(items, path);
        Marshal.FreeCoTaskMem(items);
        return isFolder ? new string(path).TrimEnd('\0') : null;
    }

    [DllImport("Comdlg32.dll", CharSet = CharSet.Unicode)]
    [DefaultDllImportSearchPaths(DllImportSearchPath.System32)]
    private static extern bool GetOpenFileName([In, Out] OpenDialogFile dialog);

    [DllImport("Comdlg32.dll", CharSet = CharSet.Unicode)]
    [DefaultDllImportSearchPaths(DllImportSearchPath.System32)]
    private static extern bool GetSaveFileName([In, Out] OpenDialogFile dialog);

    [DllImport("shell32.dll", CharSet = CharSet.Unicode)]
    [DefaultDllImportSearchPaths(DllImportSearchPath.System32)]
    private static extern nint SHBrowseForFolder([In, Out] OpenDialogDir dialog);

    [DllImport("shell32.dll", CharSet = CharSet.Unicode)]
    [DefaultDllImportSearchPaths(DllImportSearchPath.System32)]
    private static extern bool SHGetPathFromIDList(nint items, [Out] char[] path);
}
