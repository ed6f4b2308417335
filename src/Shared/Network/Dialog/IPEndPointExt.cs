using System.Globalization;
using System.Net;
using System.Net.Sockets;

namespace Murvel.Shared.Network.Dialog;

/// <summary>End points as options write them, without names of hosts.</summary>
public static class IPEndPointExt
{
    /// <summary>Reads "IPv4:port" or "IPv6:port".</summary>
    /// <exception cref="ArgumentException">It is empty.</exception>
    /// <exception cref="FormatException">It is no such address; the message says why.</exception>
    public static IPEndPoint FromString(string? addressString)
    {
        if (string.IsNullOrEmpty(addressString))
            throw new ArgumentException("Empty address");

        var colon = addressString.LastIndexOf(':');
        if (colon < 0)
            throw new FormatException("Invalid address");

        var (text, isIp4) = (addressString[..colon], addressString.IndexOf(':') == colon);
        var family = isIp4 ? AddressFamily.InterNetwork : AddressFamily.InterNetworkV6;
        if (!IPAddress.TryParse(text, out var address) || address.AddressFamily != family)
            throw new FormatException(isIp4 ? "Invalid IP4 address" : "Invalid IP6 address");
        if (!ushort.TryParse(addressString.AsSpan(colon + 1), NumberStyles.None, CultureInfo.InvariantCulture, out var port))
            throw new FormatException("Invalid port");
        return new IPEndPoint(address, port);
    }

    /// <summary>Applies an option that may be left out.</summary>
    /// <exception cref="FormatException">The option is no address.</exception>
    public static void FromStringOption(string? addressString, string optionName, Action<IPEndPoint>? applyAction)
    {
        if (string.IsNullOrEmpty(addressString))
            return;

        IPEndPoint address;
        try
        {
            address = FromString(addressString);
        }
        catch (FormatException e)
        {
            throw new FormatException($"{optionName} ({addressString}) must be a valid IP4/IP6 address.", e);
        }

        applyAction?.Invoke(address);
    }
}
