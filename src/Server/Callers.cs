using System.Net;
using System.Net.Sockets;

namespace Murvel.Server;

/// <summary>Tells callers apart for the limits that hold for each.</summary>
internal static class Callers
{
    private const int Ipv6NetworkBytes = 8;

    /// <summary>One household has one IPv4 address, but a whole network of IPv6 ones.</summary>
    public static string NetworkOf(IPAddress? address) => address switch
    {
        { IsIPv4MappedToIPv6: true } => address.MapToIPv4().ToString(),
        { AddressFamily: AddressFamily.InterNetworkV6 } => Convert.ToHexString(address.GetAddressBytes().AsSpan(0, Ipv6NetworkBytes)),
        _ => address?.ToString() ?? string.Empty,
    };
}
