using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Tools.Helpers;

/// <summary>Pairs of assets of whatever kind, such as materials and those that take their place. It is written as settings.</summary>
[Authored]
public sealed class AssetMap
{
    public List<object> Keys { get; set; } = [];

    /// <summary>In the order of the keys.</summary>
    public List<object> Values { get; set; } = [];

    /// <summary>What belongs to an asset; null if that is nothing, or of another kind.</summary>
    public T? Get<T>(object? key)
        where T : class
    {
        var index = Keys.FindIndex(known => ReferenceEquals(NullIfDestroyed(known), NullIfDestroyed(key)));
        return index < 0 ? null : Values[index] as T;
    }

    private static object? NullIfDestroyed(object? asset) => asset is ILive { IsDestroyed: true } ? null : asset;
}
