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

    private static readonly string[] TunnelPrefixes = ["tun", "utun", "ppp", "ipsec", "wg"];

    private IDeviceRegion? Region => manager.Settings.Outside.Region;

    /// <param name="country">As the game's server sees it.</param>
    public bool IsRussian(string? country, RussiaDetectorDescription config)
    {
        if (!config.Enabled || manager.Settings.ConfiguredSocialType is not (TypeSocial.GameCenter or TypeSocial.GPGS))
            return false;

        var isInZone = config.RussianTimezones.Contains(TimeZoneInfo.Local.Id);
        var isRegion = RegionInfo.CurrentRegion.TwoLetterISORegionName == Russia;
        return (config.UseServerCountry && country == Russia)
            || (config.UseSimCountry && IsRussia(Region?.SimCountryIso))
            || (config.UseNetworkCountry && IsRussia(Region?.NetworkCountryIso))
            || (config.UseBillingCountry && manager.PaymentsManager.BillingCountry.CountryCode == Russia)
            || (config.UseSystemRegion && isRegion)
            || (config.UseRussianTimezone && isInZone)
            || (config.UseVpnAndTimezone && isInZone && IsVpnActive())
            || (config.UseVpnAndSystemRegion && isRegion && IsVpnActive());
    }

    private static bool IsRussia(string? code) => Russia.Equals(code, StringComparison.OrdinalIgnoreCase);

    private bool IsVpnActive() => Region is { HasVpn: true } || IsVpnActiveFromInterfaces();

    private static bool IsVpnActiveFromInterfaces()
    {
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

    private static bool IsTunnel(string name) =>
        name.Contains("vpn", StringComparison.Ordinal) || Array.Exists(TunnelPrefixes, prefix => name.StartsWith(prefix, StringComparison.Ordinal));
}
