using System.Net;

namespace Murvel.Client.Core;

/// <summary>The proxy of the system's settings, but not for this computer: the game's own server is on no other side of it.</summary>
public sealed class SystemProxy(IWebProxy settings) : IWebProxy
{
    public ICredentials? Credentials
    {
        get => settings.Credentials;
        set => settings.Credentials = value;
    }

    /// <summary>Makes it the one of all connections that are opened from now on.</summary>
    public static void Use() => HttpClient.DefaultProxy = new SystemProxy(HttpClient.DefaultProxy);

    public Uri? GetProxy(Uri destination) => IsBypassed(destination) ? null : settings.GetProxy(destination);

    public bool IsBypassed(Uri host) => host.IsLoopback || settings.IsBypassed(host);
}
