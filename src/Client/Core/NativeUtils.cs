namespace Murvel.Client.Core;

/// <summary>What the game tells others about the operating system.</summary>
public static class NativeUtils
{
    public const string VersionFallback = "0.0.0";

    /// <summary>Always three numbers, since its readers parse it: the API level on Android, and zeros elsewhere.</summary>
    public static string GetOsVersion() => $"{GetOsLevel()}.0.0";

    /// <summary>The API level on Android, and 0 elsewhere.</summary>
    public static int GetOsLevel() => OperatingSystem.IsAndroid() ? Environment.OSVersion.Version.Major : 0;
}
