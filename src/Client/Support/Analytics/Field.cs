using Murvel.Model.Support;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Support;

/// <summary>One field of an event, written as a pair. Without a value it is left out.</summary>
public readonly record struct Field(string Key, string? Value)
{
    public static implicit operator Field((string Key, string? Value) pair) => new(pair.Key, pair.Value);

    public static implicit operator Field((string Key, int Value) pair) => new(pair.Key, pair.Value.ToStringLookup());

    public static Field Flag(string key, bool value) => new(key, value.ToFlag());

    public static Field Number(string key, double value, int decimals = AnalyticsContextExtension.Decimals) =>
        new(key, value.ToStringLookup(decimals));

    /// <summary>Left out unless it is above 0.</summary>
    public static Field Positive(string key, int value) => new(key, value > 0 ? value.ToStringLookup() : null);
}
