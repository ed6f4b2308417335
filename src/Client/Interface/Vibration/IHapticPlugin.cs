namespace Murvel.Client.Interface;

/// <summary>What a device that can vibrate offers.</summary>
public interface IHapticPlugin
{
    /// <summary>Tells of the device, for support.</summary>
    string GetDeviceInfo();

    bool IsSupported();

    void PlayHaptic(string patternJson);

    void StopHaptic();
}
