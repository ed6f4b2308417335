/*
 * Turns the arrival at a building into one of the model's actions. The issuer sets Building right
 * after issuing; on use, the base class passes it with the character and the location to Start,
 * where each subclass picks its action, and keeps the result as StartedAction. Subclasses differ
 * otherwise only in who counts as a worker, when the command is finished and when it is in range.
 */
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Characters;

/// <summary>Starts an action at a building. Without the building's model it ends on arrival.</summary>
public abstract class BuildingCommandTarget<TBuilding> : UseEntryCharacterCommandTarget where TBuilding : BuildingModel
{
    /// <summary>
    /// The command object is reused, so this keeps its last value until the issuer assigns again,
    /// null included.
    /// </summary>
    public TBuilding? Building { get; set; }

    /// <summary>
    /// Sealed so that a subclass can't bypass the null check or forget to store the action; Start
    /// therefore always gets a building.
    /// </summary>
    protected sealed override void Use(GameCharacterController owner)
    {
        if (Building is not null)
            StartedAction = Start(owner.Model, owner.BattleController.Location, Building);
    }

    protected abstract CharacterAction Start(CharacterModel character, LocationModel location, TBuilding building);
}

/// <summary>Builds by hand.</summary>
public sealed class ManualConstructionCommandTarget : BuildingCommandTarget<BuildingModel>
{
    /// <summary>
    /// An immobile character's command is finished at the first check, before any walk or range
    /// test. This replaces the inherited condition rather than adding to it.
    /// </summary>
    public override bool IsFinished(GameCharacterController owner) => IsUsed || owner.Model.AvatarDescription.Immobile;

    /// <summary>
    /// Asks the character's model, not the isPlayer value with which the command was issued.
    /// </summary>
    protected override bool IsWorker(GameCharacterController owner) => !owner.Model.IsPlayer;

    protected override CharacterAction Start(CharacterModel character, LocationModel location, BuildingModel building) =>
        character.ManualConstructionAction(location, building);
}

/// <summary>Works at a workbench.</summary>
public sealed class ManualCraftCommandTarget : BuildingCommandTarget<WorkbenchBuildingModel>
{
    protected override bool IsWorker(GameCharacterController owner) => !owner.Model.IsPlayer;

    protected override CharacterAction Start(CharacterModel character, LocationModel location, WorkbenchBuildingModel building) =>
        character.ManualCraftAction(location, building);
}

/// <summary>Completes an upgrade.</summary>
public sealed class UpgradeBuildingActionCommandTarget : BuildingCommandTarget<BuildingModel>
{
    protected override CharacterAction Start(CharacterModel character, LocationModel location, BuildingModel building) =>
        character.UpgradeBuildingAction(location, building);
}

/// <summary>Takes what a workbench has finished.</summary>
public sealed class QuickCraftGatherActionCommandTarget : BuildingCommandTarget<WorkbenchBuildingModel>
{
    /// <summary>
    /// This action needs no location; the parameter is there because the signature is shared.
    /// </summary>
    protected override CharacterAction Start(CharacterModel character, LocationModel location, WorkbenchBuildingModel building) =>
        character.QuickCraftGatherAction(building);
}

/// <summary>Goes to bed.</summary>
public sealed class SleepCommandTarget : BuildingCommandTarget<MurvelHouseBuildingModel>
{
    protected override CharacterAction Start(CharacterModel character, LocationModel location, MurvelHouseBuildingModel building) =>
        character.SleepAction(location, building);
}

/// <summary>Eats from a feeder; who can't walk is fed where it stands.</summary>
public sealed class EatCommandTarget : BuildingCommandTarget<FeederBuildingModel>
{
    /// <summary>
    /// CharacterCommand never starts a walk for an immobile character. If this answered false for
    /// one, the command would neither move nor act, and would wait until something else ended it.
    /// </summary>
    public override bool IsInRangeToApply(GameCharacterController owner, bool isMovingCompleted) =>
        owner.Model.AvatarDescription.Immobile || base.IsInRangeToApply(owner, isMovingCompleted);

    protected override CharacterAction Start(CharacterModel character, LocationModel location, FeederBuildingModel building) =>
        character.EatAction(location, building);
}

/// <summary>Steals from a container.</summary>
public sealed class StealStackCommandTarget : BuildingCommandTarget<BuildingModel>
{
    protected override CharacterAction Start(CharacterModel character, LocationModel location, BuildingModel building) =>
        character.StealStackAction(building);
}
