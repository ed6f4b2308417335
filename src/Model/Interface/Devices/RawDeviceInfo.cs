/*
 * Carries the device facts that the matching rules read, and formats them as text. Rules that
 * search strings go through GetString, which maps a StringSource to one of the two names.
 */
namespace Murvel.Model.Interface;

/// <summary>The facts about the device by which a profile is chosen. The client gathers them.</summary>
public sealed record RawDeviceInfo
{
    public RuntimePlatform Platform { get; init; }

    public string DeviceModel { get; init; } = string.Empty;

    public string GraphicsDeviceName { get; init; } = string.Empty;

    /// <summary>Megabytes.</summary>
    public int SystemMemorySize { get; init; }

    public BatteryStatus BatteryStatus { get; init; }

    public string GetString(StringSource stringType) => stringType switch
    {
        StringSource.DeviceModel => DeviceModel,
        StringSource.GpuName => GraphicsDeviceName,
        _ => throw new ArgumentOutOfRangeException(nameof(stringType)),
    };

    /// <summary>
    /// One line gives the facts in braces, each ended by a semicolon; otherwise each stands on its
    /// own line below a heading.
    /// </summary>
    public string ToString(bool oneLine)
    {
        string[] facts =
        [
            $"Platform:{Platform}", $"DeviceModel:{DeviceModel}", $"GraphicsDeviceName:{GraphicsDeviceName}",
            $"SystemMemorySize:{SystemMemorySize}", $"BatteryStatus:{BatteryStatus}",
        ];
        return oneLine ? $"RawDeviceInfo:{{{string.Join(';', facts)};}}" : $"RawDeviceInfo:\n{string.Join('\n', facts)}\n";
    }
}

/// <summary>
/// The platform rule compares these numbers, so reordering changes what its greater and less
/// comparisons accept.
/// </summary>
public enum RuntimePlatform
{
    Unknown,
    Windows,
    MacOS,
    Linux,
    Android,
    IOS,
    Browser,
}

public enum BatteryStatus
{
    /// <summary>
    /// As the zero value it is also what an unset status reads as, which the battery rule takes for
    /// no battery.
    /// </summary>
    Unknown,
    Charging,
    Discharging,
    NotCharging,
    Full,
}

public enum StringSource
{
    DeviceModel,
    GpuName,
}
