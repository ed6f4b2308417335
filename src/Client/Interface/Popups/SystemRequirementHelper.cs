namespace Murvel.Client.Interface;

/// <summary>Whether the device is good enough for the game.</summary>
/// <param name="memory">Of the device, in bytes.</param>
/// <param name="isOsSupported">Its system still receives new versions of the game.</param>
public sealed class SystemRequirementHelper(long memory, bool isOsSupported)
{
    private const long Megabyte = 1 << 20;
    private const long LeastMemory = 1500 * Megabyte;

    public static SystemRequirementHelper OfThisDevice() => new(
        GC.GetGCMemoryInfo().TotalAvailableMemoryBytes, !OperatingSystem.IsWindows() || OperatingSystem.IsWindowsVersionAtLeast(10));

    public bool MemoryValidate() => memory >= LeastMemory;

    public bool OsVersionValidate() => isOsSupported;

    public bool Validate() => MemoryValidate() && OsVersionValidate();
}
