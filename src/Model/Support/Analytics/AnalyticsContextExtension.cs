namespace Murvel.Model.Support;

/// <summary>How contexts write the fields of an event. A field without a value doesn't appear.</summary>
public static class AnalyticsContextExtension
{
    /// <summary>Of fractions in fields.</summary>
    public const int Decimals = 5;

    public static void AddField(this Dictionary<string, string> data, string key, string? value)
    {
        if (value is not null)
            data[key] = value;
    }

    public static Dictionary<string, string> AddFields(
        this Dictionary<string, string> data, params ReadOnlySpan<(string Key, string? Value)> fields)
    {
        foreach (var (key, value) in fields)
            data.AddField(key, value);
        return data;
    }

    /// <summary>The event's own field of that key wins.</summary>
    public static void AddFieldOptional(this Dictionary<string, string> data, string key, string? value)
    {
        if (value is not null)
            data.TryAdd(key, value);
    }

    public static void AddFieldsOptional(this Dictionary<string, string> data, Dictionary<string, string?> fields)
    {
        foreach (var (key, value) in fields)
            data.AddFieldOptional(key, value);
    }

    public static string ToFlag(this bool value) => value ? "1" : "0";
}
