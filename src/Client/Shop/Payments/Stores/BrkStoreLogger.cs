using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Shop;

/// <summary>Marks the stores' lines in the log.</summary>
public static class BrkStoreLogger
{
    public const string Tag = "#BrkStore#";

    public static void LogError(string message) => GameLog.Error($"{Tag} {message}");

    public static void LogTelemetry(string message) => GameLog.Info($"{Tag} t: {message}");
}
