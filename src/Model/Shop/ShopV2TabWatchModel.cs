/*
 * Stores the tier and quantile at which a tab was watched and compares them with the current ones,
 * so a rise in either makes the tab unwatched again.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>Whether the player has looked at a tab since reaching the current payer quantile.</summary>
public sealed class ShopV2TabWatchModel(ShopV2TabData data, World world)
{
    public event Action? OnWatched;

    public void SetWatched()
    {
        data.WatchedTier = ShopV2BasketDescription.Tier;
        data.WatchedQuantile = world.Player.Quantile.Id;
        OnWatched?.Invoke();
    }

    public bool IsWatchedOnCurrentTierQuantile() =>
        data.WatchedTier >= ShopV2BasketDescription.Tier && GetQuantileIndex(data.WatchedQuantile) >= world.Player.Quantile.Index;

    /// <summary>
    /// A missing or unknown id gives -1, which ranks below index 0.
    /// </summary>
    private int GetQuantileIndex(string? quantileId) => world.References.Quantiles.GetValueOrDefault(quantileId ?? "")?.Index ?? -1;
}
