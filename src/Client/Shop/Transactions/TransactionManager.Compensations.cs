using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Data;

namespace Murvel.Client.Shop;

/// <content>Gifts from the server.</content>
public sealed partial class TransactionManager
{
    private GiftReceiveStatus _giftReceiveStatus;

    public int VipGoldReceivedAmount { get; private set; }

    /// <summary>What the last gifts were, until they have been shown.</summary>
    public GiftReceiveStatus GetGiftReceiveStatus() => _giftReceiveStatus;

    public void ResetGiftReceiveStatus() => _giftReceiveStatus = GiftReceiveStatus.None;

    /// <summary>Passes over those that the player has received before.</summary>
    public void ApplyCompensations(string requestRevision, GiftsBatch batch)
    {
        var player = World.Player;
        batch.Batch.RemoveAll(gifts => gifts.CompensationId is { } id && !player.Deliveries.TryAdd(id));
        if (batch.Batch.Count == 0)
            return;

        var result = player.PlayerGifts.ApplyServerGiftsState(new ServerGiftsState(requestRevision, batch));
        (_giftReceiveStatus, VipGoldReceivedAmount) = (result.GiftReceiveStatus, result.VipGoldReceivedAmount);

        // The traders aren't asked while another request of theirs is on its way, so the gold is fetched by itself.
        if (result.ServerTraderManagerRequestUserState)
            line.Manager.ResetAndRequireGetWallets(null);
        vips.RequestVipStates();
        player.DemandingSave.SetShopSave();
    }

    private void FetchCompensations()
    {
        var requester = new CompensationRequester(line, this);
        requester.RequestResult(requester.OwnGifts, null, null, () =>
            line.Log.Error("CompensationManager Load server Compensation failed"));
    }
}
