/*
 * Reads a switch for each region signal, and a set of time zones, once from the node. It only
 * holds settings and weighs no signal itself; the other switches keep their own values when
 * Enabled is false.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>Which signals the region detector listens to.</summary>
public sealed class RussiaDetectorDescription(RawNode node)
{
    public bool Enabled { get; } = node.GetBool("enabled");

    public bool UseServerCountry { get; } = node.GetBool("use_server_country");

    public bool UseSimCountry { get; } = node.GetBool("use_sim_country");

    public bool UseBillingCountry { get; } = node.GetBool("use_billing_country");

    public bool UseStorefront { get; } = node.GetBool("use_storefront");

    public bool UseNetworkCountry { get; } = node.GetBool("use_network_country");

    public bool UseSystemRegion { get; } = node.GetBool("use_system_region");

    public bool UseRussianTimezone { get; } = node.GetBool("use_russian_timezone");

    public bool UseVpnAndTimezone { get; } = node.GetBool("use_vpn_and_timezone");

    public bool UseVpnAndSystemRegion { get; } = node.GetBool("use_vpn_and_system_region");

    /// <summary>
    /// As a set, it merges duplicates and compares names exactly, with regard to case.
    /// </summary>
    public IReadOnlySet<string> RussianTimezones { get; } = node.GetStringList("russian_timezones").ToHashSet();
}
