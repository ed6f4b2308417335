namespace Murvel.Client.Support;

/// <summary>What a phone tells of the place where it is.</summary>
public interface IDeviceRegion
{
    /// <summary>A code of two letters; empty if it isn't known.</summary>
    string SimCountryIso { get; }

    /// <summary>That of the mobile network.</summary>
    string NetworkCountryIso { get; }

    /// <summary>One of its networks is a tunnel.</summary>
    bool HasVpn { get; }
}
