/*
 * Treats the player as being in Russia as soon as one enabled sign says so; the signs are joined
 * by "or", so they never outvote one another. IsRussian is the entry point, the private getters
 * read one sign each, and the config's flags pick those that count. A running VPN never suffices
 * alone: it counts only together with the time zone or the system region.
 */
using System.Globalization;
using System.Net.NetworkInformation;
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Model.Support;
using Murvel.Shared.Network;

namespace Murvel.Client.Shop;

/// <summary>
/// Tells from several signs, each switched on by the design data, whether the player is in Russia, where the platforms' stores take no
/// payments.
/// </summary>
public sealed class RussiaDetector(GameManager manager)
{
    private const string Russia = "RU";

    /// <summary>
    /// Compared with lower-cased interface names, so entries must be lower case.
    /// </summary>
    private static readonly string[] TunnelPrefixes = ["tun", "utun", "ppp", "ipsec", "wg"];

    private IDeviceRegion? Region => manager.Settings.Outside.Region;

    /// <summary>The platforms' own stores, which are the same everywhere.</summary>
    public static bool IsGlobalStoreSocialType(TypeSocial social) => social is TypeSocial.GameCenter or TypeSocial.GPGS;

    /// <param name="country">As the game's server sees it.</param>
    public bool IsRussian(string? country, RussiaDetectorDescription config)
    {
        // With a social type other than the two platform stores, the answer is no whatever the
        // signs say.
        if (!config.Enabled || !IsGlobalStoreSocialType(manager.Settings.ConfiguredSocialType))
            return false;

        // Zone and region each serve two conditions below, so they are read once. The VPN check
        // stands last in its conditions, so interfaces are listed only when the rest already
        // holds.
        var isInZone = config.RussianTimezones.Contains(GetTimeZoneId());
        var isRegion = GetSystemRegion() == Russia;
        return (config.UseServerCountry && country == Russia)
            || (config.UseSimCountry && GetSimCountryIso() == Russia)
            || (config.UseNetworkCountry && GetNetworkCountryIso() == Russia)
            || (config.UseBillingCountry && GetBillingCountryCode() == Russia)
            || (config.UseSystemRegion && isRegion)
            || (config.UseRussianTimezone && isInZone)
            || (config.UseVpnAndTimezone && isInZone && IsVpnActive())
            || (config.UseVpnAndSystemRegion && isRegion && IsVpnActive());
    }

    private static string GetSystemRegion() => RegionInfo.CurrentRegion.TwoLetterISORegionName.ToUpperInvariant();

    private static string GetTimeZoneId() => TimeZoneInfo.Local.Id;

    /// <summary>
    /// Without a device region this gives an empty text, which never equals "RU".
    /// </summary>
    private string GetSimCountryIso() => Region?.SimCountryIso.ToUpperInvariant() ?? string.Empty;

    private string GetNetworkCountryIso() => Region?.NetworkCountryIso.ToUpperInvariant() ?? string.Empty;

    private string GetBillingCountryCode() => manager.PaymentsManager.BillingCountry.CountryCode;

    private bool IsVpnActive() => Region is { HasVpn: true } || IsVpnActiveFromInterfaces();

    private static bool IsVpnActiveFromInterfaces()
    {
        // If the interfaces can't be listed, that counts as no VPN.
        try
        {
            return Array.Exists(NetworkInterface.GetAllNetworkInterfaces(), network =>
                network.OperationalStatus == OperationalStatus.Up && IsTunnel(network.Name.ToLowerInvariant()));
        }
        catch (NetworkInformationException)
        {
            return false;
        }
    }

    /// <summary>
    /// For example, "utun3" and "wg0" match by prefix, "myvpn0" by the text inside it.
    /// </summary>
    private static bool IsTunnel(string name) =>
        name.Contains("vpn", StringComparison.Ordinal) || Array.Exists(TunnelPrefixes, prefix => name.StartsWith(prefix, StringComparison.Ordinal));
}
