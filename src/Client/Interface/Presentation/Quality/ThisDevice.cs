/*
 * Gathers platform, cores, graphics card, memory and battery for choosing a device profile, and
 * answers whether memory is short. Both memory figures come from the garbage collector. The
 * threshold must be above zero, since zero load against a zero threshold would otherwise count as
 * a shortage.
 */
using System.Runtime.InteropServices;
using Murvel.Model.Interface;
using Murvel.Platform.Stages;

namespace Murvel.Client.Interface;

/// <summary>Finds out the facts by which the computer gets its profile.</summary>
public static class ThisDevice
{
    private const string LinuxPowerSupplies = "/sys/class/power_supply";

    /// <summary>
    /// The shift by 20 turns bytes into mebibytes: 8,589,934,592 becomes 8192.
    /// </summary>
    public static RawDeviceInfo Describe(Stage stage) => new()
    {
        Platform = OperatingSystem.IsWindows() ? RuntimePlatform.Windows : OperatingSystem.IsMacOS() ? RuntimePlatform.MacOS
            : RuntimePlatform.Linux,
        DeviceModel = $"{RuntimeInformation.OSArchitecture}, {Environment.ProcessorCount} cores",
        GraphicsDeviceName = stage.Rendering.Card?.Name ?? "",
        SystemMemorySize = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20),
        BatteryStatus = ReadBattery(),
    };

    /// <summary>The system was short of memory at the last garbage collection.</summary>
    public static bool IsShortOfMemory() =>
        GC.GetGCMemoryInfo() is { HighMemoryLoadThresholdBytes: > 0 } memory
            && memory.MemoryLoadBytes >= memory.HighMemoryLoadThresholdBytes;

    /// <summary>
    /// Looks at the first BAT* folder only. "Not charging" loses its space and is matched without
    /// regard to case; a missing folder, an unknown word or a failed read gives Unknown.
    /// </summary>
    private static BatteryStatus ReadBattery()
    {
        try
        {
            return Directory.Exists(LinuxPowerSupplies)
                && Directory.EnumerateDirectories(LinuxPowerSupplies, "BAT*").FirstOrDefault() is { } battery
                && Enum.TryParse<BatteryStatus>(File.ReadAllText(Path.Combine(battery, "status")).Replace(" ", ""), true, out var status)
                ? status
                : BatteryStatus.Unknown;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return BatteryStatus.Unknown;
        }
    }
}
