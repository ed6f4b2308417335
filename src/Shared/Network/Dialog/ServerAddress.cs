using System.Globalization;
using System.Net;

namespace Murvel.Shared.Network.Dialog;

/// <summary>Addresses of servers as settings write them.</summary>
public static class ServerAddress
{
    /// <summary>Splits "host:port", where an IPv6 address may stand in brackets.</summary>
    /// <exception cref="FormatException">It is no such address; the message says why.</exception>
    public static DnsEndPoint Parse(string address)
    {
        if (address.Length == 0)
            throw new FormatException("Empty address");
        var colon = address.LastIndexOf(':');
        if (colon <= 0)
            throw new FormatException("Invalid address");
        if (!ushort.TryParse(address.AsSpan(colon + 1), NumberStyles.None, CultureInfo.InvariantCulture, out var port))
            throw new FormatException("Invalid port");
        return new DnsEndPoint(address[..colon].Trim('[', ']'), port);
    }
}
