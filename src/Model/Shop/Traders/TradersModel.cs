using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Shop;

/// <summary>The traders of the design, each made when the player first comes to it.</summary>
public sealed class TradersModel
{
    public const string EventTraderName = "brk2_event_trader";
    public const string GoldTraderName = "brk2_trader_gold";

    private readonly Dictionary<string, TraderModel> _traders = [];
    private readonly Dictionary<string, TraderData> _data;
    private readonly World _world;

    public TradersModel(Dictionary<string, TraderData> data, World world)
    {
        _data = data;
        _world = world;
        foreach (string id in data.Keys.Where(id => !world.References.Traders.ContainsKey(id)).ToArray())
            data.Remove(id);
    }

    public event Action? Changed;

    /// <summary>With today's lots; null for an id that the design lacks.</summary>
    public TraderModel? GetOrCreateTrader(string id)
    {
        if (!_world.References.Traders.ContainsKey(id))
            return null;

        if (!_traders.TryGetValue(id, out var trader))
        {
            _traders.Add(id, trader = new TraderModel(id, _data.GetOrCreate(id), _world));
            trader.Changed += () => Changed?.Invoke();
            trader.ValidateLots();
        }

        trader.UpdateLots();
        return trader;
    }
}
