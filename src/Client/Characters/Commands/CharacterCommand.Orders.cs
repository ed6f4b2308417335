/*
 * Offers one method for each thing a character can be told to do. Each fetches the character's
 * single command object of the fitting class through Issue, which also makes it the next command,
 * and then fills in the details. Nothing starts during the call: a later LateUpdate or model tick
 * picks the command up, so filling it in after Issue is in time. If several are issued before
 * that, only the last is carried out.
 */
using System.Numerics;
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Model.Items;

namespace Murvel.Client.Characters;

/// <content>The commands. Those of the player are worked on every frame, all others in the model's tick.</content>
public sealed partial class CharacterCommand
{
    /// <summary>
    /// Aim must be called on every issue, since it clears what the previous attack left in the
    /// reused object.
    /// </summary>
    public void Attack(GameCharacterController? target, bool oneHit, bool checkWalls, bool isPlayer, object? ownerLock) =>
        Issue<AttackCharacterCommandTarget>(isPlayer, ownerLock).Aim(target, oneHit, checkWalls);

    /// <summary>
    /// Takes the overload for points, which has no target and sets oneHit to true itself.
    /// </summary>
    public void AttackCoordAoe(Vector3 point, bool checkWalls, bool isPlayer, object? ownerLock) =>
        Issue<AttackCharacterCommandTarget>(isPlayer, ownerLock).Aim(point, checkWalls);

    public void ThrowCatchBall(
        GameCharacterController? target, bool oneHit, bool checkWalls, bool isPlayer, object? ownerLock, WeaponDescription catchBall) =>
        Issue<ThrowCatchBallCharacterCommandTarget>(isPlayer, ownerLock).Aim(target, oneHit, checkWalls, catchBall);

    public void Teleport(Vector3 point, bool isPlayer, object? ownerLock) =>
        Issue<TeleportCharacterCommandTarget>(isPlayer, ownerLock).Aim(point);

    /// <param name="callback">Called when the character has got there.</param>
    public void Use(IUseTargetController target, bool isPlayer, object? ownerLock, Action? callback) =>
        Issue<CallbackCharacterCommandTarget>(target, isPlayer, ownerLock).Callback = callback;

    /// <summary>The same, and tells the target's behaviour trees of the use.</summary>
    public void UseBehaviour(IUseTargetController target, bool isPlayer, object? ownerLock, Action? callback) =>
        Issue<BehaviourCharacterCommandTarget>(target, isPlayer, ownerLock).Callback = callback;

    /// <param name="doAction">Begins the interaction with the character that has got there.</param>
    public void Interact(IUseTargetController target, Action<GameCharacterController> doAction, object? ownerLock) =>
        Issue<InteractCharacterCommandTarget>(target, false, ownerLock).DoAction = doAction;

    /// <summary>
    /// OneHit is written each time, false included: after a harvest with true, the same object
    /// would otherwise still hold true.
    /// </summary>
    public void Harvest(LocationResourceController target, bool oneHit, bool isPlayer, object? ownerLock) =>
        Issue<HarvestCharacterCommandTarget>(target, isPlayer, ownerLock).OneHit = oneHit;

    public void QuickLoot(
        IUseTargetController useTarget, IReadOnlyList<IInventoryCell> cells, bool isPlayer, object? ownerLock, bool animate) =>
        Issue<QuickLootActionCommandTarget>(useTarget, isPlayer, ownerLock).Take(cells, animate);

    /// <summary>
    /// Has no isPlayer parameter and passes false, so the model's tick works on it even for the
    /// player's character. Interact and the drag box commands do the same.
    /// </summary>
    public void Parkour(IUseTargetController target, ParkourRoute route, bool autoReleaseCinematicMode, object? ownerLock) =>
        Issue<ParkourCharacterCommandTarget>(target, false, ownerLock).Follow(route, autoReleaseCinematicMode);

    /// <summary>
    /// The target is all this command needs, so the returned object is not used.
    /// </summary>
    public void PickupDragbox(IUseTargetController target, object? ownerLock) =>
        Issue<PickupDragboxCharacterCommandTarget>(target, false, ownerLock);

    public void DropDragbox(IUseTargetController target, object? ownerLock) =>
        Issue<DropDragboxCharacterCommandTarget>(target, false, ownerLock);

    /// <summary>
    /// A null building is assigned too, which replaces the one from an earlier command; the
    /// character then walks there but starts no action.
    /// </summary>
    public void ManualConstruction(IUseTargetController target, BuildingModel? building, bool isPlayer, object? ownerLock) =>
        Issue<ManualConstructionCommandTarget>(target, isPlayer, ownerLock).Building = building;

    public void ManualCraft(IUseTargetController target, WorkbenchBuildingModel? workbench, bool isPlayer, object? ownerLock) =>
        Issue<ManualCraftCommandTarget>(target, isPlayer, ownerLock).Building = workbench;

    public void UpgradeBuilding(IUseTargetController target, BuildingModel? building, bool isPlayer, object? ownerLock) =>
        Issue<UpgradeBuildingActionCommandTarget>(target, isPlayer, ownerLock).Building = building;

    public void QuickCraftGather(IUseTargetController target, WorkbenchBuildingModel? workbench, bool isPlayer, object? ownerLock) =>
        Issue<QuickCraftGatherActionCommandTarget>(target, isPlayer, ownerLock).Building = workbench;

    public void Sleep(IUseTargetController target, MurvelHouseBuildingModel? house, bool isPlayer, object? ownerLock) =>
        Issue<SleepCommandTarget>(target, isPlayer, ownerLock).Building = house;

    /// <summary>
    /// The one building command that an immobile character can carry out without being at the
    /// entry, as its range check lets such a character pass.
    /// </summary>
    public void Eat(IUseTargetController target, FeederBuildingModel? feeder, bool isPlayer, object? ownerLock) =>
        Issue<EatCommandTarget>(target, isPlayer, ownerLock).Building = feeder;

    public void StealStack(IUseTargetController target, BuildingModel? building, bool isPlayer, object? ownerLock) =>
        Issue<StealStackCommandTarget>(target, isPlayer, ownerLock).Building = building;

    /// <summary>
    /// For commands that go to an object; the constraint ensures that the class has a Target to
    /// set.
    /// </summary>
    private T Issue<T>(IUseTargetController target, bool isPlayer, object? ownerLock) where T : UseEntryCharacterCommandTarget, new()
    {
        // Two arguments select the other overload, which finds or creates the object, initialises
        // it and queues it. As there is one object for each class, issuing a class again refills
        // the object that may still be running.
        var command = Issue<T>(isPlayer, ownerLock);
        command.Target = target;
        return command;
    }
}
