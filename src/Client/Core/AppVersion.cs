namespace Murvel.Client.Core;

/// <summary>Which build is running.</summary>
public static class AppVersion
{
    /// <summary>Grows with every build; the server and saved data are compared with it.</summary>
    public const int BuildNumber = 1381;

    /// <summary>Three numbers, such as "1.42.3".</summary>
    public static string BuildVersion { get; } = typeof(AppVersion).Assembly.GetName().Version!.ToString(3);
}
