using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Shop;

/// <summary>The player's memberships. The server owns their end times; here they only run out by the clock.</summary>
public sealed class VipsModel
{
    public const string GlobalVipId = "global";

    private readonly Dictionary<string, VipData> _data;
    private readonly World _world;
    private readonly Dictionary<string, VipModel> _vips = [];
    private readonly List<VipModel> _activeVips = [];

    public VipsModel(Dictionary<string, VipData> data, World world)
    {
        (_data, _world) = (data, world);
        data.TryAdd(GlobalVipId, new VipData());
        foreach (var id in data.Keys)
            GetOrCreateVip(id);
        Global = _vips[GlobalVipId];
    }

    /// <summary>The VIP that every player has, active or not.</summary>
    public VipModel Global { get; }

    public VipBonusesModel Bonuses { get; } = new();

    public VipLegacy Legacy { get; } = new();

    /// <summary>A purchase changed a VIP, so the server's states must be fetched again.</summary>
    public bool SyncStateRequired { get; private set; }

    public void Update()
    {
        // Backwards, since a VIP that ends leaves the list.
        for (var i = _activeVips.Count - 1; i >= 0; i--)
            _activeVips[i].Update();
    }

    public void ProcessStates(IEnumerable<VipState> states)
    {
        foreach (var state in states)
            GetOrCreateVip(state.VipId).SetVipState(state);
    }

    public bool IsActive(VipDescription vipDescription) => _vips.GetValueOrDefault(vipDescription.Id) is { IsActive: true };

    public bool WasBought(VipDescription vipDescription) => GetTime(vipDescription) is { WasBoughtOnce: true };

    public int GetDaysWithoutVip(VipDescription vipDescription) => GetTime(vipDescription)?.DaysWithoutVip ?? 0;

    /// <summary>Seconds since the VIP's latest end; false when it never had one.</summary>
    public bool TryGetTimeSinceLastTs(VipDescription vipDescription, out double timeSinceLastTs)
    {
        var latestEndTs = GetTime(vipDescription)?.LatestEndTs ?? 0;
        timeSinceLastTs = latestEndTs == 0 ? 0 : Math.Max(0, _world.TsNow.Now - latestEndTs);
        return latestEndTs != 0;
    }

    public void CallSyncStateRequired() => SyncStateRequired = true;

    public void ResetSyncStateRequired() => SyncStateRequired = false;

    internal void RegisterVip(VipModel vip)
    {
        _activeVips.Add(vip);
        Bonuses.Add(vip);
    }

    internal void UnregisterVip(VipModel vip)
    {
        _activeVips.Remove(vip);
        Bonuses.Remove(vip);
    }

    private VipTime? GetTime(VipDescription description) => _vips.GetValueOrDefault(description.Id)?.Time;

    private VipModel GetOrCreateVip(string id)
    {
        if (_vips.TryGetValue(id, out var vip))
            return vip;

        // The lookup comes first: a record saved under an unknown id would fail every later load.
        var description = _world.References.Vips[id];
        return _vips[id] = new VipModel(description, _data.GetOrCreate(id), this, _world);
    }
}
