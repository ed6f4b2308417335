using System.Globalization;
using System.Runtime.InteropServices;
using Murvel.Platform.Storage;

namespace Murvel.Client.Support;

/// <summary>What events and offer requests tell of the computer. None of it identifies the computer or its owner.</summary>
public static class DeviceFacts
{
    /// <summary>Desktops don't tell theirs; this is the usual one.</summary>
    public const float Dpi = 96;

    private const string BatteryFolder = "/sys/class/power_supply/BAT0";

    public static int MemoryMegabytes => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    public static string Model => RuntimeInformation.RuntimeIdentifier;

    /// <summary>Drawn once for an installation.</summary>
    public static string GetDeviceId(Preferences preferences)
    {
        const string key = "device_id";
        if (!preferences.Has(key))
        {
            preferences.Set(key, Guid.NewGuid().ToString("N"));
            preferences.Save();
        }

        return preferences.GetString(key);
    }

    /// <summary>The level is from 0 to 1, and -1 where the system shows no battery.</summary>
    public static (float Level, bool OnCharge) ReadBattery()
    {
        try
        {
            return Directory.Exists(BatteryFolder)
                ? (float.Parse(Read("capacity"), CultureInfo.InvariantCulture) / 100, Read("status") is "Charging" or "Not charging" or "Full")
                : (-1, false);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException)
        {
            return (-1, false);
        }

        static string Read(string name) => File.ReadAllText(Path.Combine(BatteryFolder, name)).Trim();
    }
}
