using System.Diagnostics;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Places;

/// <summary>Diagnostics that only development builds have. Other builds drop the calls, and with them the cost of their texts.</summary>
public static class DevelopmentBuild
{
    [Conditional("DEBUG")]
    public static void Info(string message) => GameLog.Info(message);

    [Conditional("DEBUG")]
    public static void Warning(string message) => GameLog.Warning(message);

    [Conditional("DEBUG")]
    public static void Error(string message) => GameLog.Error(message);

    /// <summary>Reports a broken invariant that a release build can live with.</summary>
    [Conditional("DEBUG")]
    public static void Fail(string message) => throw new InvalidOperationException(message);
}
