using System.Diagnostics.CodeAnalysis;

namespace Murvel.Platform.Objects;

/// <summary>Something that can be destroyed while others still hold it.</summary>
public interface ILive
{
    bool IsDestroyed { get; }
}

public static class Live
{
    /// <summary>The one test for "is it still there": false for null and for whatever was destroyed.</summary>
    public static bool Alive([NotNullWhen(true)] this ILive? thing) => thing is { IsDestroyed: false };
}
