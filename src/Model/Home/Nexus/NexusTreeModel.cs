/*
 * Turns the saved level id into the bonuses in force. Only the id is written to the data; the
 * bonus properties and building limits are derived from it. The constructor and SetLevel both set
 * CurrentLevel and then call UpdatePersists, which clears the old bonuses and replays those of the
 * reached levels through Apply, lowest level first. Changed comes after that rebuild, so its
 * handlers read the new values.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;
using static Murvel.Model.Home.NexusTreePersistDescription;

namespace Murvel.Model.Home;

/// <summary>The level of the player's nexus and the bonuses in force. Bonuses don't add up: the highest level's value holds.</summary>
public sealed class NexusTreeModel
{
    private readonly NexusTreeData _data;
    private readonly World _world;
    private readonly Dictionary<BuildingDescription, int> _buildingLimits = [];

    public NexusTreeModel(NexusTreeData data, World world)
    {
        _data = data;
        _world = world;
        Description = world.References.NexusTree;
        // Data without a level id starts at the player's initial level, which is written back so
        // that the lookup below has an id to use.
        if (string.IsNullOrEmpty(data.NexusTreeId))
            data.NexusTreeId = world.References.PlayerDescription.InitialNexusTree.Id;
        CurrentLevel = Description.Levels[data.NexusTreeId];
        UpdatePersists();
    }

    public event Action? Changed;

    public NexusTreeDescription Description { get; }

    public NexusTreeLevelDescription CurrentLevel { get; private set; }

    public bool IsPreLastTier => CurrentLevel == Description.PreLastLevel;

    public bool IsMaxLevel => CurrentLevel == Description.LastLevel;

    public NexusTreePersistDescription? HealPersist { get; private set; }

    public BuilderAllowanceDescription? BuilderAllowancePersist { get; private set; }

    /// <summary>0 leaves the player's level uncapped.</summary>
    public int PlayerLevelMax { get; private set; }

    public float PlayerCatchPower { get; private set; }

    public int PetCellsCount { get; private set; }

    /// <summary>Seconds added to the time that the base works while the player is away.</summary>
    public double AfkSimulationPeriod { get; private set; }

    /// <summary>
    /// Returns false, with a count of 0, when no reached level sets a limit for the building; that
    /// differs from a limit of 0, which returns true.
    /// </summary>
    public bool TryGetBuildingLimit(BuildingDescription building, out int count) => _buildingLimits.TryGetValue(building, out count);

    public void SetLevel(NexusTreeLevelDescription level)
    {
        // Setting the current level again does no rebuild and raises no event.
        if (level == CurrentLevel)
            return;

        CurrentLevel = level;
        _data.NexusTreeId = level.Id;
        GameLog.Info("NexusTree: SetLevel " + level.LevelStr);
        UpdatePersists();
        Changed?.Invoke();
    }

    public string GetPersistLocalizedDescription(NexusTreePersistDescription persist)
    {
        var localization = _world.Providers.Localization;
        string format = localization.GetTranslation(persist.Description);
        // A build limit gets its text only if it has a building that the references know;
        // otherwise it falls through to the empty text, as an unlisted type does.
        return persist.Type switch
        {
            BuildLimit when persist.BuildingDescription is { } limit
                && _world.References.Buildings.TryGetValue(limit.BuildingId, out var building) =>
                format.SafeFormat(localization.GetTranslation(building.View.Name), limit.Limit),
            Regeneration => format.SafeFormat(persist.Value, persist.Period),
            AfkPeriod => format.SafeFormat(localization.ParsTime(persist.Value, false)),
            CellsCount or LevelCapacity or CatchPower => format.SafeFormat(persist.Value),
            BuildArea => format,
            _ => string.Empty,
        };
    }

    private void UpdatePersists()
    {
        // Everything is reset first because Apply writes only what the reached levels grant;
        // without this, a change to a lower level would keep bonuses of the higher one.
        _buildingLimits.Clear();
        HealPersist = null;
        BuilderAllowancePersist = null;
        AfkSimulationPeriod = PlayerCatchPower = PlayerLevelMax = PetCellsCount = 0;

        // The index counts from zero, so 1 is added to include the current level itself: the third
        // level has index 2, and the first 3 levels are taken.
        int reached = Description.LevelList.IndexOf(CurrentLevel) + 1;
        foreach (var persist in Description.LevelList.Take(reached).SelectMany(level => level.Persists))
            Apply(persist);
    }

    private void Apply(NexusTreePersistDescription persist)
    {
        switch (persist.Type)
        {
            case BuildLimit when persist.BuildingDescription is { } limit:
                // Assigns instead of adding: a limit of 2 at one level and 3 at a later one leaves
                // 3, not 5. A later, smaller limit would win too.
                _buildingLimits[_world.References.Buildings[limit.BuildingId]] = limit.Limit;
                break;
            case Regeneration:
                HealPersist = persist;
                break;
            case AfkPeriod:
                AfkSimulationPeriod = persist.Value;
                break;
            case CellsCount:
                // The cast drops any fraction, so 3.9 gives 3 cells.
                PetCellsCount = (int)persist.Value;
                break;
            case LevelCapacity:
                PlayerLevelMax = (int)persist.Value;
                break;
            case CatchPower:
                PlayerCatchPower = persist.Value;
                break;
            case BuildArea:
                BuilderAllowancePersist = persist.BuilderAllowance;
                break;
        }
    }
}
