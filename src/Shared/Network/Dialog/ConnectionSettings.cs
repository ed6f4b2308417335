namespace Murvel.Shared.Network.Dialog;

/// <summary>Where one connection goes, and who says to be there.</summary>
public sealed record ConnectionSettings
{
    public required string Token { get; init; }

    /// <summary>Proves the token.</summary>
    public string? Auth { get; init; }

    /// <summary>A name or an address.</summary>
    public string ServerIp { get; init; } = "localhost";

    public int Port { get; init; } = 5025;

    public uint Version { get; init; } = 1;
}
