using Murvel.Model.Core;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Grants the gifts of a new version, and keeps what they were until they have been shown.</summary>
public sealed class GiftsManager(Player player)
{
    public GiftsStateResult? GiftsStateResult { get; private set; } =
        player.VersionGifts.ProcessVersionGifts() is { GiftReceiveStatus: not GiftReceiveStatus.None } result ? result : null;

    public void ResetGiftsStateResult() => GiftsStateResult = null;
}
