/*
 * Builds the action objects for work at buildings and passes each to Enqueue, whose result goes
 * back to the caller. The actions get this character and the shared world, so callers supply just
 * the place and the building. SiegeBuilding differs in that it first checks whether the character
 * is free and has a tool.
 */
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Model.Characters;

/// <content>Starts the actions at buildings.</content>
public sealed partial class CharacterModel
{
    /// <summary>
    /// Created on the first read and then reused for the life of the character.
    /// </summary>
    public CharacterActionApi ActionApi => field ??= new CharacterActionApi(this, _world);

    /// <summary>
    /// The method shares its name with the class it creates; after new, the name means the class.
    /// </summary>
    public ManualConstructionAction ManualConstructionAction(LocationModel location, BuildingModel building) =>
        Enqueue(new ManualConstructionAction(this, location, building, _world));

    public ManualCraftAction ManualCraftAction(LocationModel location, WorkbenchBuildingModel workbench, bool visualOnly = false) =>
        Enqueue(new ManualCraftAction(this, location, workbench, _world, visualOnly));

    public UpgradeBuildingAction UpgradeBuildingAction(LocationModel location, BuildingModel building) =>
        Enqueue(new UpgradeBuildingAction(this, location, building, _world));

    public QuickCraftGatherAction QuickCraftGatherAction(WorkbenchBuildingModel workbench) =>
        Enqueue(new QuickCraftGatherAction(this, workbench, _world));

    public SleepAction SleepAction(LocationModel location, MurvelHouseBuildingModel house) =>
        Enqueue(new SleepAction(this, location, house, _world));

    public EatAction EatAction(LocationModel location, FeederBuildingModel feeder) =>
        Enqueue(new EatAction(this, location, feeder, _world));

    public StealStackAction StealStackAction(BuildingModel building) => Enqueue(new StealStackAction(this, building, _world));

    /// <summary>Attacks a building with a tool, or plants dynamite on it. Null if the character is busy or has no means.</summary>
    public CharacterAction? SiegeBuilding(BuildingModel? building, LocationModel location)
    {
        // The tool search runs last, for a given building and a character with no queued action. A
        // null result from it also ends here.
        if (building == null || !Actions.IsEmpty || SiegeAction.FindSiegeTool(building, this) is not { } found)
            return null;

        // Dynamite gets the whole list of found cells, while an ordinary tool is wrapped in a Tool
        // and works from the first cell, so the search must return at least one.
        return found.Tool.IsDynamite
            ? Enqueue(new DynamiteAction(this, building, found.Tool, found.Stack.GetDescription().WeaponDescription, found.Cells, _world))
            : Enqueue(new SiegeAction(this, building, location, new Tool(found.Tool, found.Stack, _world), found.Cells[0], _world));
    }
}
