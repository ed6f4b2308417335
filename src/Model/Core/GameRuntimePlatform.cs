namespace Murvel.Model.Core;

/// <summary>The name of the platform, as the server, saves and the design data know it.</summary>
public static class GameRuntimePlatform
{
    public const string AndroidPlatform = "android";
    public const string IosPlatform = "ios";
    public const string WsaPlatform = "windowsphone";
    public const string GooglePcPlatform = "android_pc";
    public const string WindowsPlatform = "windows";
    public const string MacPlatform = "macos";
    public const string LinuxPlatform = "linux";

    public static string CurrentPlatform { get; } =
        OperatingSystem.IsWindows() ? WindowsPlatform : OperatingSystem.IsMacOS() ? MacPlatform : LinuxPlatform;
}
