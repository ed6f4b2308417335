using System.Globalization;
using System.Net;

namespace Murvel.Shared.Network.Dialog;

/// <summary>Addresses as settings write them.</summary>
public static class IPEndPointExt
{
    /// <summary>Splits "host:port", where an IPv6 address may stand in brackets.</summary>
    /// <exception cref="FormatException">It is no such address; the message says why.</exception>
    public static DnsEndPoint FromString(string addressString)
    {
        if (addressString.Length == 0)
            throw new FormatException("Empty address");
        var colon = addressString.LastIndexOf(':');
        if (colon <= 0)
            throw new FormatException("Invalid address");
        if (!ushort.TryParse(addressString.AsSpan(colon + 1), NumberStyles.None, CultureInfo.InvariantCulture, out var port))
            throw new FormatException("Invalid port");
        return new DnsEndPoint(addressString[..colon].Trim('[', ']'), port);
    }
}
