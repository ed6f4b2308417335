using Murvel.Model.Core;
using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>What a device should start with, and how far it may go.</summary>
public sealed class DeviceSettings
{
    /// <exception cref="InvalidOperationException">One of the three values is left open.</exception>
    public DeviceSettings(DeviceSettingsDescription description)
    {
        if (description is not { MaxQualityLevel: { } max, RecommendedQualityLevel: { } recommended, RecommendedFps: { } fps })
            throw new InvalidOperationException("The device profile leaves a setting open.");
        (MaxQualityLevel, RecommendedQualityLevel, RecommendedFps) = (max, recommended < max ? recommended : max, fps);
    }

    public QualityType RecommendedQualityLevel { get; }

    public QualityType MaxQualityLevel { get; }

    public int RecommendedFps { get; }

    /// <summary>Is kept in the preferences, so it must be the same in each run.</summary>
    public int GetSettingsHash() => unchecked(((17 * 31 + (int)RecommendedQualityLevel) * 31 + (int)MaxQualityLevel) * 31 + RecommendedFps);
}
