namespace Murvel.Client.Characters;

/// <summary>Begins or ends an interaction with a decoration, such as sitting on it.</summary>
public sealed class InteractCharacterCommandTarget : UseEntryCharacterCommandTarget
{
    public Action<GameCharacterController>? DoAction { get; set; }

    public override bool IsInRangeToApply(GameCharacterController owner, bool isMovingCompleted) =>
        owner.Animation.LowLevel.InteractionState == InteractionState.Active
        || base.IsInRangeToApply(owner, isMovingCompleted);

    protected override void Use(GameCharacterController owner) => DoAction?.Invoke(owner);
}
