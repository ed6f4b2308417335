/*
 * Holds optional quality and frame rate values, where null means not set, and merges them between
 * instances. A profile chain can start from an empty instance and let ApplyDeviceSettings fill it
 * step by step.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>Graphics settings, each of which may be left open.</summary>
public sealed class DeviceSettingsDescription
{
    public DeviceSettingsDescription()
    {
    }

    public DeviceSettingsDescription(RawNode node)
    {
        RecommendedQualityLevel = ReadQuality(node, "recommended_quality_level");
        MaxQualityLevel = ReadQuality(node, "max_quality_level");
        // A missing key stays null instead of becoming 0, so a later merge can still fill it.
        RecommendedFps = node.ContainsKey("recommended_fps") ? node.GetInt("recommended_fps") : null;
    }

    public DeviceSettingsDescription(DeviceSettingsDescription other) => other.ApplyDeviceSettings(this, overrides: true);

    public QualityType? RecommendedQualityLevel { get; private set; }

    public QualityType? MaxQualityLevel { get; private set; }

    public int? RecommendedFps { get; private set; }

    /// <summary>Copies the values that are set here; those that the target has are replaced only when overriding.</summary>
    public void ApplyDeviceSettings(DeviceSettingsDescription dst, bool overrides)
    {
        // The first one wins and the second fills its gaps. With 60 here and 30 in the target,
        // overriding gives 60, otherwise 30; a null here never clears the target's value.
        var (first, second) = overrides ? (this, dst) : (dst, this);
        dst.RecommendedFps = first.RecommendedFps ?? second.RecommendedFps;
        dst.MaxQualityLevel = first.MaxQualityLevel ?? second.MaxQualityLevel;
        dst.RecommendedQualityLevel = first.RecommendedQualityLevel ?? second.RecommendedQualityLevel;
    }

    private static QualityType? ReadQuality(RawNode node, string key) => node.ContainsKey(key) ? node.GetEnum<QualityType>(key) : null;
}
