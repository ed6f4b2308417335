using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>The settings for a class of devices; what it leaves open comes from its base profile.</summary>
public sealed class DeviceProfileDescription(string id, RawNode node) : Description(id)
{
    private readonly DeviceSettingsDescription _deviceSettings = new(node.TryGetNode("device_settings"));

    public string ProfileName => Id;

    public string? BaseProfileName { get; } = node.GetString("base_profile_name", null);

    /// <summary>A catch-all, whose use is worth a log line.</summary>
    public bool Fallback { get; } = node.GetBool("fallback");

    public DeviceSettingsDescription AssembleDeviceSettings(IReadOnlyDictionary<string, DeviceProfileDescription> allProfiles)
    {
        var settings = new DeviceSettingsDescription();
        ApplyDeviceSettings(settings, allProfiles);
        return settings;
    }

    /// <summary>Fills what the settings lack from this profile, then from its bases. A circle of bases is walked once.</summary>
    public void ApplyDeviceSettings(
        DeviceSettingsDescription deviceSettings, IReadOnlyDictionary<string, DeviceProfileDescription> allProfiles)
    {
        var visited = new HashSet<DeviceProfileDescription>();
        var profile = this;
        while (profile is not null && visited.Add(profile))
        {
            profile._deviceSettings.ApplyDeviceSettings(deviceSettings, overrides: false);
            profile = string.IsNullOrEmpty(profile.BaseProfileName) ? null : allProfiles[profile.BaseProfileName];
        }
    }
}
