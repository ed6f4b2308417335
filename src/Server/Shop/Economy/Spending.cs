/*
 * Turns an entity type, a transaction id and the client's parameters into one booking in the
 * wallet. Pay hands packs to ShopPacks; for the rest it checks for an earlier booking, finds the
 * price and books it as a negative sum. The Price methods return null for what can't be bought,
 * which Pay turns into an exception.
 */
using System.Globalization;
using Murvel.Server.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Shop;

/// <summary>Something that a player pays gold for. The client says what it is; the price comes from the design data.</summary>
public sealed class Spending(PlayerAccount player, string entityType, string transactionId, RawNode parameters)
{
    /// <returns>False if it was paid before.</returns>
    /// <exception cref="CommandException">There is no such thing, or the player can't have it.</exception>
    public bool Pay()
    {
        // Buy books under the same kind and also grants the pack's goods.
        if (entityType == "shop_pack")
            return player.Packs.Buy(transactionId, Text("pack_id"));

        // The ids of level purchases name the pass, which is the same in every season.
        var id = entityType == "battlepass_levelup" ? $"{transactionId}/{FindSeason()}" : transactionId;
        // This must come before the pricing, because pricing an ad teleport starts its cooldown: a
        // repeated request would fail with "too early" instead of returning false.
        if (player.Wallet.Has(entityType, id))
            return false;

        var references = player.References;
        var price = entityType switch
        {
            "afk_resources_x" => references.AfkWelcomeBack.GoldPriceForX2Afk,
            "teleport" => Text("by_ad") == "true" ? UseAdTeleport() : PriceTeleport(),
            "battlepass_levelup" =>
                references.ShopV2BattlepassLevelup.GetValueOrDefault(Text("levelups")) is { Coins: > 0 } levels ? levels.Coins : null,
            "pet_rank_up" => PriceRank(),
            "mastery_ability" => PriceMastery(),
            "arena_restart" => references.CanyonChallengeDescription.GetRetryPrice(Number("restart"))?.Amount,
            "customization" => references.ShopV2Common.CustomizationGoldPrice,
            _ => null,
        };
        // Only null is refused. A price of 0 is booked too, so that the transaction id counts as
        // used.
        return player.Wallet.Book(entityType, id, -price ?? throw new CommandException(CommandException.Missing));
    }

    /// <summary>
    /// Finds the pass whose id ends the transaction id and returns its variant that is active now.
    /// With pass "p1" and season "s2", "x_p1" is booked as "x_p1/s2", so the same id can be paid
    /// again next season.
    /// </summary>
    private string FindSeason() => player.References.BattlepassCyclics.Values
        .Where(pass => transactionId.EndsWith($"_{pass.Id}", StringComparison.Ordinal))
        .SelectMany(pass => pass.Variants.Values)
        .FirstOrDefault(season => season.IsActivePeriod(player.Now))?.Id ?? throw new CommandException(CommandException.Missing);

    /// <summary>The transaction's id is the route's and the time, joined by "_".</summary>
    private int? PriceTeleport() =>
        player.References.NavigationMapRoutes.GetValueOrDefault(transactionId[..Math.Max(0, transactionId.LastIndexOf('_'))])?.Price;

    /// <summary>
    /// Free, but limited by a cooldown: with the timer at 1000 and a cooldown of 300, 1299 is too
    /// early and 1300 is allowed. An unknown route still gives null, so that Pay refuses it.
    /// </summary>
    private int? UseAdTeleport()
    {
        var rules = player.References.NavigationMap.AdsTeleport;
        if (player.Wallet.GetTimer(Wallet.ServerTimers, rules.ServerTimerId) + rules.Cooldown > player.Now)
            throw new CommandException("too early");

        player.Wallet.StartTimer(Wallet.ServerTimers, rules.ServerTimerId);
        return PriceTeleport() is null ? null : 0;
    }

    /// <summary>
    /// Ranks are bought one at a time: from 3 to 4 costs the RankUpPrice of rank 4, while from 3 to
    /// 5 gives null.
    /// </summary>
    private int? PriceRank()
    {
        var next = Number("next_rank_id");
        var ranks =
            player.References.AvatarRanks.Values.FirstOrDefault(each => each.Id.Equals(Text("rarity"), StringComparison.OrdinalIgnoreCase));
        return next == Number("current_rank_id") + 1 && ranks?.IsInRange(next) == true ? ranks.GetRank(next).RankUpPrice : null;
    }

    /// <summary>
    /// The same single step as for ranks; the gold cost is that of the level being reached.
    /// </summary>
    private int? PriceMastery()
    {
        var next = Number("next_level");
        return next == Number("current_level") + 1 && player.References.MasteryAbilities.ContainsKey(Text("mastery_ability_id"))
            ? player.References.MasteringSystem.GetAbilityLevel(next)?.GoldCost
            : null;
    }

    /// <summary>
    /// A missing parameter and one that isn't a string both read as empty.
    /// </summary>
    private string Text(string name) => parameters.GetValueOrDefault(name) as string ?? string.Empty;

    /// <summary>
    /// Accepts 0 to 65535, so adding 1 to a result can't overflow; missing, negative or larger
    /// values throw.
    /// </summary>
    private int Number(string name) =>
        ushort.TryParse(Text(name), CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new CommandException($"bad field {name}");
}
