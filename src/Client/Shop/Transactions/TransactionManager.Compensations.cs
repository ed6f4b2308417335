/*
 * Takes server gifts in four steps: fetch the list, drop those already in the player's Deliveries,
 * tell the server they are being used, and apply them when it replies. The ids in Deliveries keep
 * a gift from being applied twice, while a gift without an id passes both filters. The outcome is
 * kept in _giftReceiveStatus and VipGoldReceivedAmount for whoever displays it.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Shop;

/// <content>Gifts from the server.</content>
public sealed partial class TransactionManager
{
    private static readonly RetryRule AtOnce = new(Tries: 6, Delay: 0);

    private GiftReceiveStatus _giftReceiveStatus;

    public int VipGoldReceivedAmount { get; private set; }

    /// <summary>What the last gifts were, until they have been shown.</summary>
    public GiftReceiveStatus GetGiftReceiveStatus() => _giftReceiveStatus;

    public void ResetGiftReceiveStatus() => _giftReceiveStatus = GiftReceiveStatus.None;

    /// <summary>Passes over those that the player has received before.</summary>
    public void ApplyCompensations(string requestRevision, GiftsBatch batch)
    {
        var player = World.Player;
        // TryAdd tests and records in one go, so this also drops a repeat within the batch: with
        // ids a, b, a and b already received, only the first a is left.
        batch.Batch.RemoveAll(gifts => gifts.CompensationId is { } id && !player.Deliveries.TryAdd(id));
        if (batch.Batch.Count == 0)
            return;

        var result = player.PlayerGifts.ApplyServerGiftsState(new ServerGiftsState(requestRevision, batch));
        (_giftReceiveStatus, VipGoldReceivedAmount) = (result.GiftReceiveStatus, result.VipGoldReceivedAmount);

        if (result.ServerTraderManagerRequestUserState)
        {
            line.Manager.ServerTraderManager.RequestUserState();
            line.Manager.ResetAndRequireGetWallets(null); // The traders aren't asked while another request of theirs is on its way.
        }

        vips.RequestVipStates();
        player.DemandingSave.SetShopSave();
    }

    /// <summary>Those of a reply that the player hasn't received yet.</summary>
    internal GiftsBatch ReadNewCompensations(RawNode reply)
    {
        var batch = JsonToData.Deserealize<GiftsBatch>(reply);
        // Only looks, unlike the filter in ApplyCompensations. An id recorded here would be
        // skipped as received if the use request then failed.
        batch.Batch.RemoveAll(gifts => gifts.CompensationId is { } id && World.Player.Deliveries.Contains(id));
        return batch;
    }

    private void FetchCompensations()
    {
        var fields = CompensationRequester.GetOwnGifts(line);
        line.Insist(line.Urls.UrlServer, CommandType.get_compensation, fields, AtOnce, reply =>
        {
            if (reply is null)
                line.Log.Error("CompensationManager Load server Compensation failed");
            else if (ReadNewCompensations(reply) is { Batch.Count: > 0 } batch)
                UseCompensations(batch);
        }, log: true);
    }

    /// <summary>
    /// The gifts themselves wait in the closure, since the reply only supplies the revision. After
    /// a null reply nothing is applied or recorded, so a later fetch can bring them again.
    /// </summary>
    private void UseCompensations(GiftsBatch batch)
    {
        var fields = new Dictionary<string, string?>
        {
            ["request_revision"] = line.Revision,
            ["compensation_ids"] = string.Join(',', batch.Batch.Select(gifts => gifts.CompensationId)),
        };
        line.Insist(line.Urls.UrlServer, CommandType.use_compensation, fields, AtOnce, reply =>
        {
            if (reply is null)
                line.Log.Error("CompensationManager server Use Compensations failed");
            else
                ApplyCompensations(reply.Text("request_revision"), batch);
        }, log: true);
    }
}
