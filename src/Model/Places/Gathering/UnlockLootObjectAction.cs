/*
 * Counts up the time spent at the lock and, once it reaches the description's UnlockDuration,
 * unlocks the model and completes. While the action runs, the character is registered with the
 * loot object, if there is one; OnClear and OnCancel both take it off.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>Holds the character at something locked until it has been picked.</summary>
public sealed class UnlockLootObjectAction(
    CharacterModel character, LootObjectModel? lootObject, IEntity locationEntity, UnlockModel unlockModel, World world)
    : CharacterAction("unlock_loot", character, world)
{
    private double _elapsedTime;

    public IEntity LocationEntity { get; } = locationEntity;
    public UnlockModel UnlockModel { get; } = unlockModel;

    protected override void OnInit() => lootObject?.AddUnlockActionCharacter(Character);
    protected override void OnClear() => lootObject?.RemoveUnlockActionCharacter(Character);
    protected override void OnCancel() => lootObject?.RemoveUnlockActionCharacter(Character);

    protected override void OnUpdate(double dt)
    {
        // Checked before time is added, so an object gone from its location cancels even the
        // update that would have unlocked it.
        if (lootObject is not null && LocationEntity is LocationModel location && !location.CheckObjectPlacedToLocation(lootObject))
        {
            Cancel();
            return;
        }

        _elapsedTime += dt;
        if (_elapsedTime < UnlockModel.Description.UnlockDuration)
            return;

        UnlockModel.Unlock(LocationEntity);
        CallCompleted();
    }
}
