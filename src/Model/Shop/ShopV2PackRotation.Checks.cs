/*
 * Chains small checks with &&, each of which is either true or ends in Refuse, so the first
 * failure stops the chain and is the one logged. CheckStatus compares the pack's description with
 * the player and the world; the rotation asks it both for candidates and for packs already listed.
 * CheckRuntimeStatus looks at what an earlier listing left on the pack, and is asked only for
 * candidates.
 */
using Murvel.Model.Support;

namespace Murvel.Model.Shop;

/// <content>Whether a pack may be offered to this player.</content>
public sealed partial class ShopV2PackRotation
{
    /// <param name="checkToAdd">It is about to be listed, rather than listed already.</param>
    public bool CheckStatus(ShopV2PackDescription pack, bool checkToAdd) =>
        (pack.CanBePaid(world) || Refuse(pack, $"there is no store"))
        && (pack.Requirement?.Check(world.Player, world) != false || Refuse(pack, $"requirement {pack.RequirementId} is false"))
        && CheckLevel(pack, "bp_level", pack.BpLevelMin, pack.BpLevelMax)
        && (!world.Player.Quantile.Free || CheckLevel(pack, "bp_level_q0", pack.BpLevelQ0Min, pack.BpLevelQ0Max))
        && CheckListed(pack, "quantiles", pack.Quantiles, world.Player.Quantile.Id)
        && CheckListed(pack, "platforms", pack.Platforms, world.InstanceInfo.CurrentPlatform)
        && CheckListed(pack, "countries", pack.Countries, world.UserPersonalConfig.Country)
        && CheckNotListed(pack, "countries_excluded", pack.CountriesExcluded, world.UserPersonalConfig.Country)
        && CheckConversionType(pack)
        && CheckNotBlocked(pack)
        && CheckSoldInSlot(pack)
        && CheckAbVariation(pack)
        && CheckDaysWithoutVip(pack)
        && (!checkToAdd || CheckFirstSight(pack));

    /// <summary>What its last listing has left.</summary>
    private bool CheckRuntimeStatus(ShopV2PackDescription description) =>
        shop.GetPack(description.Id) is not { } pack
        || ((description.ReuseExpired || !pack.IsExpired() || Refuse(description, $"reuse_expired is false and pack is expired"))
            && (description.ReuseSold || !pack.IsSold() || Refuse(description, $"reuse_sold is false and pack is sold"))
            && (!description.RemoveWhenCooldown
                || !pack.IsCooldown
                || Refuse(description, $"remove_when_cooldown is true and pack is on cooldown")));

    /// <summary>
    /// Both bounds are inclusive, and a bound of 0 or less is off. With min 5 and max 10, levels 5
    /// and 10 pass and 11 is refused. The key serves only the log text.
    /// </summary>
    private bool CheckLevel(ShopV2PackDescription pack, string key, int min, int max)
    {
        int level = world.Player.BattlepassLevel;
        return (min <= 0 || level >= min || Refuse(pack, $"{key}_min {min} > {level}"))
            && (max <= 0 || level <= max || Refuse(pack, $"{key}_max {max} < {level}"));
    }

    /// <summary>
    /// An empty list lets everyone through. LogEnabled is tested here because the arguments of the
    /// text, Join among them, are evaluated before Refuse is called; the result is false either
    /// way.
    /// </summary>
    private bool CheckListed(ShopV2PackDescription pack, string key, IReadOnlyList<string> list, string? value) =>
        list.Count == 0 || list.Contains(value) || (LogEnabled && Refuse(pack, $"{key} [{Join(list)}] does not contain [{value}]"));

    /// <summary>
    /// Here an empty list excludes nobody.
    /// </summary>
    private bool CheckNotListed(ShopV2PackDescription pack, string key, IReadOnlyList<string> list, string? value) =>
        !list.Contains(value) || (LogEnabled && Refuse(pack, $"{key} [{Join(list)}] contain [{value}]"));

    /// <summary>
    /// Unknown on the pack means that it suits any conversion type.
    /// </summary>
    private bool CheckConversionType(ShopV2PackDescription pack) =>
        pack.ConversionType == ShopV2ConversionType.Unknown
        || pack.ConversionType == world.Providers.Analytics.ConversionType
        || Refuse(pack, $"conversion_type {pack.ConversionType} is not {world.Providers.Analytics.ConversionType}");

    /// <summary>
    /// The first active blocker is enough; finding none gives null, and the pack passes.
    /// </summary>
    private bool CheckNotBlocked(ShopV2PackDescription pack) =>
        pack.BlockedByPacks.FirstOrDefault(shop.IsPackActive) is not { } blocker
        || (LogEnabled && Refuse(pack, $"blocked_by_packs [{Join(pack.BlockedByPacks)}] by active pack {blocker}"));

    private bool CheckSoldInSlot(ShopV2PackDescription pack)
    {
        // The count belongs to the slot, not to this pack. The range is half open: min 2 and max 4
        // let the pack in after 2 or 3 sales, so a successor with min 4 follows without overlap. A
        // max of 0 or less is no limit.
        var (sold, min, max) = (shop.GetSoldInSlot(pack.Slot.Id), pack.MinSoldInSlotInclusive, pack.MaxSoldInSlotExclusive);
        return (sold >= min || Refuse(pack, $"min_sold_in_slot_inclusive {min} > {sold} for slot {pack.Slot.Id}"))
            && (max <= 0 || sold < max || Refuse(pack, $"max_sold_in_slot_exclusive {max} <= {sold} for slot {pack.Slot.Id}"));
    }

    /// <summary>
    /// The media source lists are looked at only if the pack has a variation and that variation is
    /// active.
    /// </summary>
    private bool CheckAbVariation(ShopV2PackDescription pack) =>
        pack.AbVariation is not { } variation
        || ((world.AbTests.IsAbActive(variation) || Refuse(pack, $"ab_variation_id {variation.Id} is not active"))
            && CheckListed(pack, "ab_mediasources", pack.AbMediasources, world.Providers.Analytics.Mediasource)
            && CheckNotListed(pack, "ab_mediasources_excluded", pack.AbMediasourcesExcluded, world.Providers.Analytics.Mediasource));

    private bool CheckDaysWithoutVip(ShopV2PackDescription pack)
    {
        // With no VIP time known this is 0, so a pack that asks for 0 days passes and one that
        // asks for 3 is refused.
        int days = world.Player.Vips.Global.Time?.DaysWithoutVip ?? 0;
        return pack.DaysWithoutVip <= days || Refuse(pack, $"days_without_vip {pack.DaysWithoutVip} > {days}");
    }

    /// <summary>
    /// A tab that cannot be found counts as not watched. Only candidates get this check; a listed
    /// pack would otherwise fail as soon as the player opened its tab.
    /// </summary>
    private bool CheckFirstSight(ShopV2PackDescription pack) =>
        !pack.FirstSight
        || shop.Tabs.GetTab(pack.Slot.Tab.Id)?.Watch.IsWatchedOnCurrentTierQuantile() != true
        || Refuse(pack, $"first_sight is true but tab is watched already");

    /// <summary>Always false. The reason is formatted only if the shop's log is on.</summary>
    private bool Refuse(ShopV2PackDescription pack, FormattableString reason)
    {
        // The constant result lets a check end in "|| Refuse(...)", and lets the removal code use
        // "!Refuse(...)" to log a reason and return true.
        Trace($"Pack {pack.Id} is not available because {reason}");
        return false;
    }
}
