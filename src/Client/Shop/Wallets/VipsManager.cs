/*
 * Keeps the latest VIP states from the server and passes them to the model once there is one.
 * Replies to its own requests carry the states under "data", while ServerWalletsRequester hands
 * over replies that have them under "vip"; both go through UpdateVipFromServerResponse.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Shop;

/// <summary>Gets the ends of the player's VIPs from the server. The start asks for them before there is a player.</summary>
public sealed class VipsManager(ServerLine line)
{
    private readonly CommandQueue _queue = new(line, "VipsManager:");
    /// <summary>
    /// Holds states that arrive before SetVipsModel, which then delivers them; without it an early
    /// reply would be lost.
    /// </summary>
    private List<VipState> _vipStates = [];
    private VipsModel? _vipsModel;

    public event Action? OnFreeVipApplied;

    public void SetVipsModel(VipsModel vipsModel)
    {
        _vipsModel = vipsModel;
        vipsModel.ProcessStates(_vipStates);
    }

    /// <param name="onFinish">Is called also when the server doesn't answer.</param>
    public void RequestVipStates(Action? onFinish = null) => _queue.Add(CommandType.sync_vip, null, reply =>
    {
        if (reply is not null)
            UpdateVipFromServerResponse("data", reply);
        onFinish?.Invoke();
    });

    public void RequestApplyFreeVip(Action? onSuccess, Action? onError) =>
        _queue.Add(CommandType.apply_free_vip, new() { ["vip_id"] = "global" }, reply =>
        {
            if (reply is null)
            {
                onError?.Invoke();
                return;
            }

            // The states are updated before onSuccess and the event, so listeners already see the
            // free VIP.
            UpdateVipFromServerResponse("data", reply);
            onSuccess?.Invoke();
            OnFreeVipApplied?.Invoke();
        });

    public void UpdateVipFromServerResponse(string key, RawNode reply)
    {
        // Replaces the whole list, so a VIP absent from the reply is dropped. Entries without
        // "vip_id" are ignored.
        _vipStates =
        [
            .. reply.Nodes(key)
                .Where(vip => vip.ContainsKey("vip_id"))
                .Select(vip => new VipState(vip.Text("vip_id"), vip.GetDouble("end_ts"), vip.GetBool("is_free"))),
        ];
        _vipsModel?.ProcessStates(_vipStates);
    }
}
