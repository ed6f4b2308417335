namespace Murvel.Model.Interface;

/// <summary>What the rules of one selection see and leave for each other.</summary>
public sealed class RulesCheckContext(RawDeviceInfo deviceInfo)
{
    public RawDeviceInfo DeviceInfo { get; } = deviceInfo;

    /// <summary>The pattern of the last "regexp_match" rule that was checked.</summary>
    public string? LastRegexPattern { get; set; }

    /// <summary>The settings of the chosen profile; null while it is being chosen.</summary>
    public DeviceSettingsDescription? SettingsWithoutOverrides { get; set; }

    /// <summary>The game starts for the first time on this device.</summary>
    public bool FirstPlay { get; set; }
}
