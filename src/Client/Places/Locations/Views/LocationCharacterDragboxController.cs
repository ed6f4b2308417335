/*
 * Dresses the container's skeleton as the character whose AvatarId matches, then lays it down.
 * Later changes of the model's IsTaken come in through UpdateState, which starts or ends the
 * hanging, while OnUpdate feeds the walking speed. Without a match _animation stays null, and both
 * methods then leave the skeleton alone.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>
/// Shows a person who is down and can be carried. Without such a character in the location it keeps its template's look.
/// </summary>
public sealed class LocationCharacterDragboxController : LocationDragboxController
{
    private CharacterAnimatorController? _animation;
    /// <summary>
    /// False until UpdateState has first seen a model, so that the state found then counts as no
    /// change.
    /// </summary>
    private bool _isBound;
    private bool _hangs;

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        if (Container is not LocationCharacterDragboxContainer box
            || location.Characters.GetValues().FirstOrDefault(one => one.AvatarId == box.AvatarId) is not { } person)
            return;

        Dress(box.SkeletonContainer, person);
        _animation = box.SkeletonContainer.AnimatorController;
        _animation.Init(manager, previewMode: false, manualLateUpdate: false);
        Animate(AnimationViewIds.PickupCharacterLaying);
    }

    public override void Dispose()
    {
        _animation?.Dispose();
        _animation = null;
        base.Dispose();
    }

    protected override void UpdateState()
    {
        base.UpdateState();
        if (DragboxModel is not { } model)
            return;

        // Who is found lying stays so until they are taken or put down.
        var isMoved = _isBound && model.IsTaken != _hangs;
        (_isBound, _hangs) = (true, model.IsTaken);
        // A first call with IsTaken false plays nothing; true on the next plays the hanging, and
        // false after that the end of it.
        if (isMoved)
            Animate(_hangs ? AnimationViewIds.PickupCharacterHanging : AnimationViewIds.PickupCharacterStopHanging);
    }

    protected override void OnUpdate()
    {
        // The speed is 1 only while the person hangs and the character found above in the
        // hierarchy is moving.
        var speed = _hangs && Owner.Up<GameCharacterController>() is { Movement.IsMoving: true } ? 1 : 0;
        _animation?.MovementAnimationController.SetMoveSpeed(speed, 1, speed);
    }

    private void Dress(CharacterSkeletonContainer skeleton, CharacterModel person)
    {
        var (worn, looks) = (new CharacterModelView(person), person.Customization);
        // Fills the Bodyparts that Generate reads, so it has to come first.
        worn.UpdateBodypartList();
        BattleController.CharacterGenerator.Generate(worn.Bodyparts, skeleton, looks.HairColor, looks.SkinColor, ui: false);
        worn.Dispose();
    }

    private void Animate(string viewId) => _animation?.LowLevel.Animate(LocationModel.References.AnimationViews[viewId]);
}
