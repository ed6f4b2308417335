namespace Murvel.Client.Interface;

/// <summary>What a device that can vibrate offers.</summary>
public interface IHapticPlugin
{
    bool IsSupported();

    void PlayHaptic(string patternJson);

    void StopHaptic();
}
