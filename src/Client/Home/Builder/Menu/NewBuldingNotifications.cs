/*
 * Finds new buildings by comparing what can be built now with the ids already known. Each change
 * of level looks again, and Changed tells listeners when marks may have to be redrawn. Dispose
 * ends the listening.
 */
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;

namespace Murvel.Client.Home;

/// <summary>The buildings that have been unlocked in this session and that the player hasn't seen in the menu yet.</summary>
public sealed class NewBuldingNotifications : IGamePart
{
    private readonly World _world;
    private readonly HashSet<string> _knownItemIds;
    private readonly List<string> _newItemIdList = [];
    private readonly Subscriptions _subscriptions = new();

    public NewBuldingNotifications(World world)
    {
        (_world, _knownItemIds) = (world, []);
        // Whatever is available at the start counts as known; otherwise the first change of level
        // would mark all of it as new.
        _knownItemIds.UnionWith(Available);
        _subscriptions.Add(world.Player.Character, nameof(CharacterModel.OnLevelChanged), (int _, int _) => UpdateNewItems());
    }

    public event Action? Changed;

    public IReadOnlyList<string> NewItems => _newItemIdList;

    public bool IsNewItem(string itemId) => _newItemIdList.Contains(itemId);

    private IEnumerable<string> Available => BuildingAvailability.Catalogue(_world.References)
        .Where(building => BuildingAvailability.CheckBuildingAvailable(building, _world, evenIfLocked: false))
        .Select(static building => building.Id);

    private void UpdateNewItems()
    {
        var before = _newItemIdList.Count;
        // Add returns false for a known id, so this one call both filters and records.
        _newItemIdList.AddRange(Available.Where(_knownItemIds.Add));
        if (_newItemIdList.Count > before)
            Changed?.Invoke();
    }

    /// <summary>The player has seen it; so it won't be new later on.</summary>
    public void RemoveNewItemMark(string itemId)
    {
        var wasNew = _newItemIdList.Remove(itemId);
        // An id that wasn't known is recorded too, and Changed is raised for it even though no
        // mark went.
        if (_knownItemIds.Add(itemId) || wasNew)
            Changed?.Invoke();
    }

    public void Dispose() => _subscriptions.End();
}
