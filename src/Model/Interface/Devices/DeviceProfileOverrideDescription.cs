using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>Settings that replace those of the chosen profile.</summary>
public sealed class DeviceProfileOverrideDescription(string id, RawNode node) : Description(id)
{
    public string OverrideName => Id;

    public DeviceSettingsDescription DeviceSettings { get; } = new(node.TryGetNode("device_settings"));
}
