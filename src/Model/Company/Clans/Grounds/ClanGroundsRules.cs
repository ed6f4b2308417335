/*
 * Checks actions on a clan's grounds against the reference data and, where they are allowed,
 * changes the given ClanGroundsData in place. Building, moving and upgrading make all their checks
 * before the first change, and then set or raise BuildingRevision on the building concerned.
 * Limits that depend on what stands there come from Bonuses, which is worked out anew on each
 * read. The time is fixed for an instance, so later actions need a new one, and WorkMine has to
 * run before an action that changes the buildings.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans.Building;

namespace Murvel.Model.Company;

/// <summary>
/// What may be done on a clan's grounds, and what comes of it. The game server goes by these rules, and so does the stand-in for
/// tests. Who may do it is for the caller to know.
/// </summary>
/// <param name="now">Seconds since the Unix epoch.</param>
public sealed partial class ClanGroundsRules(References references, ClanGroundsData grounds, double now)
{
    private const string WatchtowerSubType = "watchtower";
    /// <summary>
    /// Random.Next leaves out its upper bound, so seeds run from 1 to 99.
    /// </summary>
    private const int LocationSeeds = 100;

    private readonly BuildingPassiveBonuses _bonuses = new();

    /// <summary>What the buildings and their modules give all members together.</summary>
    public BuildingPassiveBonuses Bonuses
    {
        get
        {
            // Worked out on each read, since any new or upgraded building may change the result.
            // The same object is handed out each time, so a caller that keeps it will see it
            // change.
            _bonuses.CacheBonuses(grounds.Buildings.Values.SelectMany(EnumerateBonuses));
            return _bonuses;
        }
    }

    /// <summary>Makes them the grounds with which a clan begins.</summary>
    public void Found(Random chance)
    {
        (grounds.LocationSeed, grounds.MineTs, grounds.CarriedTs) = (chance.Next(1, LocationSeeds), now, now);
        // These don't pass through Build, so neither their number nor their place on the grid is
        // checked.
        foreach (var initial in references.ClanBuilderDescription.InitialBuildings.Values)
        {
            Add(new BuildingState
            {
                Index = initial.Id, Id = initial.BuildingId, X = initial.X, Y = initial.Y, RotationIndex = (byte)initial.RotationIndex,
            });
        }
    }

    /// <summary>Marks out a building. The index is the client's choice; one that was used before can't be used again.</summary>
    /// <param name="storyLevel">Of the player who builds.</param>
    public ResponseCode Build(string index, string buildingId, BuilderGridPosition position, byte rotationIndex, int storyLevel)
    {
        // Without a recipe or a minimum level the comparison with null is false, so any story
        // level will do. CountOf goes by SubType, so a building that was upgraded within its
        // SubType still takes up one of the allowed number.
        if (index.Length == 0 || grounds.Buildings.ContainsKey(index)
            || references.Buildings.GetValueOrDefault(buildingId) is not ClanBuildingDescription { Root: true, ShowInMenu: true } description
            || description.BuildRecipe?.RequiredMinBpLevel > storyLevel
            || CountOf(description) >= GetMaxCount(description))
            return ResponseCode.AccessDenied;
        if (!IsFree(description, position, rotationIndex, null))
            return ResponseCode.BuildingPositionError;

        // The grid's Z is stored as Y, and IsInTheWay reads it back in the same way.
        Add(new BuildingState { Index = index, Id = buildingId, X = position.X, Y = position.Z, RotationIndex = rotationIndex });
        return ResponseCode.Ok;
    }

    public ResponseCode Move(string index, BuilderGridPosition position, byte rotationIndex)
    {
        if (Find(index) is not var (building, description))
            return ResponseCode.AccessDenied;
        // The building itself is left out of the check, or it couldn't be turned or shifted onto
        // cells that it already covers.
        if (!IsFree(description, position, rotationIndex, building))
            return ResponseCode.BuildingPositionError;

        (building.X, building.Y, building.RotationIndex) = (position.X, position.Z, rotationIndex);
        building.BuildingRevision++;
        return ResponseCode.Ok;
    }

    /// <summary>Its collection pays for the next tier, so that has to be full.</summary>
    public ResponseCode UpgradeBuilding(string index)
    {
        if (Find(index) is not var (building, description) || description.NextTier is not ClanBuildingDescription next
            || !IsFull(description.Collection, building.Ingredients))
            return ResponseCode.AccessDenied;

        building.Id = next.Id;
        // These have paid for the step just taken. If they stayed, Collect would count them
        // towards the next collection.
        building.Ingredients.Clear();
        building.BuildingRevision++;
        // Takes the new description, because the next tier may bring more slots and raise some of
        // the modules.
        InitModules(building, next);
        return ResponseCode.Ok;
    }

    /// <summary>A module is never of a higher tier than its building.</summary>
    public ResponseCode UpgradeModule(string index, string slotId)
    {
        // In a building of tier 2 a module can go from 1 to 2, but not on to 3.
        if (FindModule(index, slotId) is not var (building, module, description)
            || description.Tier >= references.Buildings[building.Id!].Tier
            || !IsFull(description.Collection, module.Ingredients)
            || NextTierOf(description) is not { } next)
            return ResponseCode.AccessDenied;

        // ActiveBonus isn't touched, so the module's fuel and gold outlast the upgrade.
        module.Id = next.Id;
        module.Ingredients.Clear();
        building.BuildingRevision++;
        return ResponseCode.Ok;
    }

    /// <summary>
    /// Without a collection there is nothing to fill and so no upgrade, while a collection that
    /// asks for nothing counts as full.
    /// </summary>
    private static bool IsFull(BuildingCollectionDescription? collection, Dictionary<string, int> brought) =>
        collection is not null && collection.Collections.All(required => brought.GetValueOrDefault(required.Key) >= required.Value);

    private void Add(BuildingState building)
    {
        building.BuildingRevision = 1;
        grounds.Buildings[building.Index!] = building;
        if (references.Buildings[building.Id!] is ClanBuildingDescription description)
            InitModules(building, description);
    }

    /// <summary>Puts the first module of its line into each empty slot, and raises those that grow with the building.</summary>
    private void InitModules(BuildingState building, ClanBuildingDescription description)
    {
        foreach (var (slotId, subType) in description.ModuleSlots)
        {
            // With no module for this tier, the slot stays as it is.
            if (ClanBuildingModel.GetLowestTierModuleForBuilding(references, subType, description.Tier) is not { } least)
                continue;

            if (!building.Modules.TryGetValue(slotId, out var module))
                building.Modules[slotId] = module = new ModuleData { Id = least.Id };
            // Only the id is replaced, so what was brought for the module and its active bonus are
            // kept.
            if (least.UpgradeWithBuilding)
                module.Id = least.Id;
            // FindBonus passes over modules without this state, so the mine and the safe depend on
            // it. The time starts at now, as 0 would mean 1970, and state that is already there is
            // kept when a building is upgraded.
            if (references.BuildingModules[module.Id!].ActiveBonus is not null)
                module.ActiveBonus ??= new ActiveBonusData { LastFuelTs = now };
        }
    }

    /// <summary>
    /// Modules without a passive bonus yield null, and a building that isn't a known clan building
    /// gives nothing, not even for its modules.
    /// </summary>
    private IEnumerable<BuildingPassiveBonusDescription?> EnumerateBonuses(BuildingState building) =>
        references.Buildings.GetValueOrDefault(building.Id ?? "") is ClanBuildingDescription description
            ? description.PassiveBonuses.Concat(building.Modules.Values.Select(module => Describe(module)?.PassiveBonus))
            : [];

    private int CountOf(ClanBuildingDescription description) =>
        grounds.Buildings.Values.Count(building => references.Buildings.GetValueOrDefault(building.Id ?? "")?.SubType == description.SubType);

    /// <summary>
    /// The limit for watchtowers grows with the bonuses of the buildings, so it isn't read from the
    /// description.
    /// </summary>
    private int GetMaxCount(ClanBuildingDescription description) =>
        description.SubType == WatchtowerSubType ? Bonuses.WatchtowersCount : description.MaxAmount;

    private bool IsFree(ClanBuildingDescription description, BuilderGridPosition position, int rotationIndex, BuildingState? moved)
    {
        var location = FindLocation();
        var footprint = BuilderGridRect.Footprint(description, position, rotationIndex);
        // For a new building moved is null, so every building on the grounds is compared.
        return rotationIndex is >= 0 and < 4
            && location.CheckBuilderGridPositionInGrid(position, footprint.SizeX, footprint.SizeZ)
            && !grounds.Buildings.Values.Any(other => other != moved && IsInTheWay(other, description, footprint));
    }

    private bool IsInTheWay(BuildingState other, ClanBuildingDescription description, BuilderGridRect footprint)
    {
        if (references.Buildings.GetValueOrDefault(other.Id ?? "") is not { } otherDescription)
            return false;

        var taken = BuilderGridRect.Footprint(otherDescription, new BuilderGridPosition(other.X, other.Y), other.RotationIndex);
        // If both need a free zone, their margins may not overlap either, so one margin between
        // them isn't enough. If only one does, just the bare footprints count.
        return description.HasFreeZone && otherDescription.HasFreeZone
            ? footprint.Grow(1).Overlaps(taken.Grow(1))
            : footprint.Overlaps(taken);
    }

    /// <summary>
    /// Places without levels give null and are skipped. First throws if no clan base is among the
    /// locations.
    /// </summary>
    private LocationDescription FindLocation() => references.GlobalMapLocations.Values
        .Select(place => place.Levels.FirstOrDefault()?.LastVersionLocation)
        .First(location => location is { IsClanBase: true })!;

    /// <summary>
    /// Null makes the callers' pattern fail, so an unknown index and a building that isn't a clan
    /// building are refused alike.
    /// </summary>
    private (BuildingState Building, ClanBuildingDescription Description)? Find(string index) =>
        grounds.Buildings.TryGetValue(index, out var building)
        && references.Buildings.GetValueOrDefault(building.Id ?? "") is ClanBuildingDescription description
            ? (building, description)
            : null;

    private (BuildingState Building, ModuleData Module, BuildingModuleDescription Description)? FindModule(string index, string slotId) =>
        grounds.Buildings.TryGetValue(index, out var building)
        && building.Modules.TryGetValue(slotId, out var module)
        && Describe(module) is { } description
            ? (building, module, description)
            : null;

    private BuildingModuleDescription? Describe(ModuleData module) => references.BuildingModules.GetValueOrDefault(module.Id ?? "");

    /// <summary>
    /// Looks for exactly one tier higher, so a gap in the tiers ends the line just as the last tier
    /// does.
    /// </summary>
    private BuildingModuleDescription? NextTierOf(BuildingModuleDescription description) => references.BuildingModules.Values
        .FirstOrDefault(next => next.SubType == description.SubType && next.Tier == description.Tier + 1);
}
