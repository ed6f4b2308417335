using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>The class of devices that this one belongs to, with the settings that came out for it.</summary>
public sealed record DeviceProfile(DeviceProfileDescription ProfileDescription, DeviceSettings Settings);

/// <summary>Reported, not thrown, when no profile was made for a device.</summary>
public sealed class UnknownDeviceException(string message) : Exception(message);
