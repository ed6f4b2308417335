using Murvel.Model.Core;
using Murvel.Server.Core;
using Murvel.Shared.Data;

namespace Murvel.Server.Shop;

/// <summary>Gifts and compensations. Their gold and VIP time are granted here when they are claimed; the client applies the rest.</summary>
public sealed class Gifts(PlayerAccount player)
{
    private const string Kind = "compensation";

    /// <summary>So many are offered at once, which bounds the request that claims them.</summary>
    public const int LargestBatch = 50;

    /// <returns>The id under which the player claims it.</returns>
    public string Send(GiftsListData gifts)
    {
        gifts.CompensationId = Guid.NewGuid().ToString("N");
        player.Deliveries.Add(Kind, gifts.CompensationId, RecordJson.Write(gifts)!.ToJsonString());
        return gifts.CompensationId;
    }

    /// <returns>False if there is no such player.</returns>
    public bool TrySend(GiftsListData gifts) => player.Exists && Send(gifts).Length > 0;

    /// <summary>The player has earned donuts with somebody's tasks. A reward that is told again changes nothing.</summary>
    /// <returns>False if there is no such player, or no such sum.</returns>
    public bool SendOfferwallReward(string rewardId, string coinId)
    {
        if (!player.Exists || !player.References.CoinDefinitions.ContainsKey(coinId))
            return false;

        var gifts = new GiftsListData
        {
            CompensationId = $"offerwall/{rewardId}", OfferwallReward = true, Gifts = [new() { ItemId = Player.DonutResourceId, CoinId = coinId, Count = 1 }],
        };
        player.Deliveries.Add(Kind, gifts.CompensationId, RecordJson.Write(gifts)!.ToJsonString());
        return true;
    }

    public List<GiftsListData> ListOpen() =>
        [.. player.Deliveries.ListOpen(Kind).Take(LargestBatch).Select(delivery => RecordJson.Read<GiftsListData>(delivery.Content))];

    public void Claim(IReadOnlyCollection<string> ids)
    {
        foreach (var (id, content) in player.Deliveries.ListOpen(Kind).Where(delivery => ids.Contains(delivery.Id)))
        {
            var gifts = RecordJson.Read<GiftsListData>(content).Gifts;
            if (!player.Wallet.Book(Kind, id, gifts.Where(gift => gift.ItemId == Player.GoldResourceId).Sum(gift => gift.Count)))
                continue;

            player.Deliveries.Take(id);
            foreach (var gift in gifts)
            {
                if (player.References.CompensationVips.TryGetValue(gift.ItemId ?? string.Empty, out var vip))
                    player.Vips.Extend(vip.Vip.Id, vip.Amount);
            }
        }
    }
}
