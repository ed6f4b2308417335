/*
 * Turns purchases into wallet withdrawals with a transaction id, request fields and mostly an
 * analytics entry, then hands them to RequestWalletWithdrawal. An id made from the player's
 * progress, such as a rank or a count, comes out the same on a second attempt. Ids with a time in
 * them don't, so those purchases go through WithdrawByTime, which lets world.ServerWallets choose
 * the id.
 */
using Murvel.Model.Pets;
using Murvel.Model.Shop;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Shop;

/// <content>The things that cost gold. Prices go only to analytics.</content>
public sealed partial class ServerWalletsRequester
{
    public void RequestBuyX2Afk(string transactionId, int price, Action? onSuccess, Action? onError) =>
        WithdrawByTime(new("afk_resources_x", transactionId, "afk_resources_x", null, new("x2_afk", transactionId, price)), "", onSuccess, onError);

    /// <param name="transactionId">The route's id and the time, joined by "_": the server prices the teleport by it.</param>
    public void RequestBuyTeleport(string transactionId, bool byAd, int price, Action? onSuccess, Action? onError)
    {
        var request = new RawNode { ["by_ad"] = byAd ? "true" : "false" };
        // Cuts at the last "_", so a route may contain some itself: "north_2_1700" gives
        // "north_2". Without one, LastIndexOf returns -1 and Max turns it into an empty route
        // instead of an exception.
        var route = transactionId[..Math.Max(0, transactionId.LastIndexOf('_'))];
        WithdrawByTime(
            new("teleport", transactionId, $"teleport {route}", request, new("teleport", transactionId, price)), route, onSuccess, onError);
    }

    public void RequestBuyArenaRestart(int restart, string transactionId, int price, Action? onSuccess, Action? onError)
    {
        var request = new RawNode { ["restart"] = Text(restart) };
        // The restart number is the item, so the second and third restarts count as different
        // payments, "arena_restart/2" and "arena_restart/3".
        WithdrawByTime(
            new("arena_restart", transactionId, $"arena_restart {Text(restart)}", request, new("retry", "arena", price)), Text(restart),
            onSuccess, onError);
    }

    /// <param name="count">How often the player has changed looks before.</param>
    public void RequestBuyCustomization(int count, int price, Action? onSuccess, Action? onError)
    {
        var request = new RawNode { ["request_revision"] = line.Revision, ["build_number"] = line.BuildNumber };
        // With 3 earlier changes the id is buy_customization_3, on a repeat too. The count must
        // have risen before the next change is bought, or it would share that id.
        var id = $"buy_customization_{Text(count)}";
        RequestWalletWithdrawal(
            new("customization", id, $"customization {id}", request, new("customization", Text(count), price)), onSuccess, onError);
    }

    public void RequestBuyShopPack(ShopV2PackDescription pack, int price, Action? onSuccess, Action? onError)
    {
        // Two purchases within a second must not share an id, or the second would be free.
        _lastPackTs = Math.Max(_lastPackTs + 1, (long)world.TsNow.Now);
        // _lastPackTs only rises: after 100, another purchase in second 100 gets 101, and one
        // after the clock went back to 90 gets 102.
        var id = $"buy_shop_pack_{pack.Id}_{Text(_lastPackTs)}";
        var request = new RawNode { ["pack_id"] = pack.Id };
        WithdrawByTime(new("shop_pack", id, $"shop_pack {id}", request, new($"{pack.Type}", pack.Id, price)), pack.Id, onSuccess, onError);
    }

    public void RequestBuyBattlepassLevelup(int baseLevel, int levelUps, string battlepassId, Action? onSuccess, Action? onError)
    {
        var request = new RawNode { ["base_level"] = Text(baseLevel), ["levelups"] = Text(levelUps) };
        // Names the starting level as well as the number of levels, so buying 5 levels from 10 and
        // then 5 from 15 gives two ids. The null at the end of the parameters means no analytics
        // entry.
        var id = $"buy_battlepass_levelup_{Text(baseLevel)}_{Text(levelUps)}_{battlepassId}";
        RequestWalletWithdrawal(new("battlepass_levelup", id, $"battlepass_levelup {id}", request, null), onSuccess, onError);
    }

    public void RequestBuyPetRankUp(PetModel pet, int nextRank, int walletAmount, Action? onSuccess, Action? onError)
    {
        // Includes the pet's instance, so two pets with the same avatar can each go from rank 3 to
        // 4 under separate ids.
        var id = $"{pet.AvatarDescription.Id}_{pet.PetInstanceId}_{Text(pet.Rank)}_{Text(nextRank)}";
        var request = new RawNode
        {
            ["rarity"] = pet.AvatarDescription.Ranks?.Id.ToLowerInvariant(),
            ["current_rank_id"] = Text(pet.Rank),
            ["next_rank_id"] = Text(nextRank),
        };
        var logText = $"pet_rank_up {request["rarity"]} {Text(pet.Rank)}";
        RequestWalletWithdrawal(new("pet_rank_up", id, logText, request, new("rank_up", id, walletAmount)), onSuccess, onError);
    }

    public void RequestBuyMasteryAbilityLevel(
        string abilityId, int level, int nextLevel, int walletAmount, Action? onSuccess, Action? onError)
    {
        var request = new RawNode { ["mastery_ability_id"] = abilityId, ["current_level"] = Text(level), ["next_level"] = Text(nextLevel) };
        // Both levels are in the id: a retry from 1 to 2 repeats it, and the step from 2 to 3 gets
        // a new one.
        var id = $"{abilityId}_{Text(level)}_{Text(nextLevel)}";
        var logText = $"mastery_ability {abilityId} {Text(level)}";
        RequestWalletWithdrawal(
            new("mastery_ability", id, logText, request, new("skill_unlock", abilityId, walletAmount)), onSuccess, onError);
    }

    /// <summary>For a transaction whose id holds the time, which a second attempt would not repeat by itself.</summary>
    /// <param name="item">Which thing of its kind is bought.</param>
    private void WithdrawByTime(WalletWithdrawalParameters parameters, string item, Action? onSuccess, Action? onError)
    {
        // The key is kind and item, such as "shop_pack/" and the pack's id. From here on the id
        // that BeginPayment returns counts, not the one passed in, and EndPayment must get that
        // same id.
        var id = world.ServerWallets.BeginPayment($"{parameters.EntityType}/{item}", parameters.TransactionId);
        RequestWalletWithdrawal(parameters with { TransactionId = id }, () => End(true, onSuccess), () => End(false, onError));

        void End(bool isConfirmed, Action? callback)
        {
            // Ends the payment before the callback, so a purchase started from within the callback
            // doesn't meet this one still open. Failure ends it too, but as unconfirmed.
            world.ServerWallets.EndPayment(id, isConfirmed);
            callback?.Invoke();
        }
    }
}
