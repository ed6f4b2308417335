using Murvel.Client.Core;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>What is left to take in a clan's grounds that are being raided, and who defends them.</summary>
public sealed class ClanPvPLocationStatsController : ControllerBase
{
    [Authored] private ClanPvPLocationDefendersRowController _defendersRow;

    private GameManager _manager = null!;
    private List<ClanPvPLocationLootRowController> _lootRows = [];

    public void Init(GameManager manager)
    {
        _manager = manager;
        _lootRows = Owner.Down<ClanPvPLocationLootRowController>(inactive: true);
        _lootRows.ForEach(row => row.Init(manager));
        _defendersRow.Init(manager);
    }

    public void Dispose() => _lootRows.Clear();

    public void Setup(string locationId)
    {
        var world = _manager.RunningWorld;
        Owner.SetActive(world.Player.ClanPvP.IsAssaultBaseActive(locationId));
        if (!Owner.ActiveSelf)
            return;

        // Making a whole location takes long, and the window asks at each change.
        var location = world.GlobalMap.GetLocation(locationId, level: 0) ?? world.GlobalMap.ReloadOrGenerateLocation(locationId, level: 0);
        _lootRows.ForEach(row => row.Setup(locationId, location));
        _defendersRow.Setup(location);
    }
}
