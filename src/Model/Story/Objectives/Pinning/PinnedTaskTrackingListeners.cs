using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Model.Places;

namespace Murvel.Model.Story;

/// <summary>The questions that the pinned task answers about things around the player; null where it has no such targets.</summary>
public readonly record struct PinnedTaskTrackingListeners(
    IPinnedTaskCharacterListener? CharacterListener,
    IPinnedTaskResourceObjectListener? ResourceObjectListener,
    IPinnedTaskLootObjectListener? LootObjectListener,
    IPinnedTaskUseTargetListener? UseTargetListener,
    IPinnedTaskBuildingListener? BuildingListener,
    IPinnedTaskRouteListener? RouteListener);

/// <summary>Tells whether a character belongs to the pinned task.</summary>
public interface IPinnedTaskCharacterListener
{
    bool CheckRelationTo(CharacterModel character);
}

/// <summary>Tells whether a resource object belongs to the pinned task.</summary>
public interface IPinnedTaskResourceObjectListener
{
    bool CheckRelationTo(ResourceObjectModel resourceObject);
}

/// <summary>Tells whether a loot object belongs to the pinned task.</summary>
public interface IPinnedTaskLootObjectListener
{
    bool CheckRelationTo(LootObjectModel lootObject);
}

/// <summary>Tells whether a use target belongs to the pinned task.</summary>
public interface IPinnedTaskUseTargetListener
{
    bool CheckRelationTo(string useTargetId);
}

/// <summary>Tells whether a building belongs to the pinned task.</summary>
public interface IPinnedTaskBuildingListener
{
    /// <summary>The client asks about all buildings of the location, not only those nearby.</summary>
    bool EnumerateAllLocation { get; }

    bool CheckRelationTo(BuildingModel building);
}

/// <summary>Tells whether a way out of the location leads towards the pinned task.</summary>
public interface IPinnedTaskRouteListener
{
    bool CheckRelationTo(NavigationMapRouteDescription route);
}
