/*
 * Hides a sleeping pet's body behind a vanishing effect and brings it back on disposal. The start
 * shows the effect and sets a timer, updates count it down until the body is stashed, and disposal
 * reverses that. Moving the house meanwhile carries the model along.
 */
using Murvel.Client.Home;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>Lets a pet vanish into its house, and come out again when it wakes.</summary>
[TypeKey<IActionView>("sleep")]
public sealed class SleepActionView(GameCharacterController character) : InterruptibleActionView<SleepAction>(character)
{
    // Seconds that the vanishing and the appearing take.
    private const float VfxDuration = 1;

    private float _stashTimer;
    private bool _isStashed;

    protected override string? AnimationId => null;

    private BuiltinStatusEffectTypesDescription Effects => Model.References.BuiltinStatusEffectTypes;

    public override void Update()
    {
        // The countdown stops once the body is stashed. From 1 second, frames of 0.25 hide it on
        // the fourth update.
        if (!_isStashed && (_stashTimer -= Manager.Stage.Time.Delta) <= 0)
            SetStashed(true);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Listen(Battle.Location.Builder as BuilderModel, nameof(BuilderModel.OnMoveBuilding), OnMoveBuilding);
        Show(Effects.DespawnCatchingBall);
        _stashTimer = VfxDuration;
    }

    protected override void OnDispose()
    {
        if (!IsPlaying)
            return;
        // Worked out first, because SetStashed(false) clears the flag it reads. A stashed pet that
        // isn't bound to a workbench returns without the effect.
        var leavesUnseen = _isStashed && Model.TryGetPetModel(out var pet) && !pet.IsBoundWithWorkbench;
        if (_isStashed)
            SetStashed(false);
        if (!leavesUnseen)
            Show(Effects.SpawnCatchingBall);
    }

    private void SetStashed(bool stashed)
    {
        // Set even if the body is destroyed, so that updates don't try to stash it again.
        _isStashed = stashed;
        if (!Character.Alive())
            return;
        if (stashed)
            Character.Movement.SetCinematicMotionMode(false);
        if (stashed)
            Character.EmojiController?.HideCurrentEmoji();
        Character.SetMarkerVisible(!stashed);
        Character.SetGameObjectActive(!stashed);
        if (stashed)
            return;
        Character.Movement.FinishAnyUnmoveMotionMode();
        // The model may have been turned while the body was hidden, as by a moved house, and the
        // body has to catch up.
        Character.Movement.ForceSyncModelRotation();
    }

    private void Show(StatusEffectTypeDescription effect) => Model.StatusEffects.ApplyStatusEffect(
        new StatusEffectSettings { TypeDescription = effect, Character = Model, Duration = VfxDuration, MuteSound = true });

    private void OnMoveBuilding(BuildingModel building, BuilderGridPosition oldCoords, int oldRotation)
    {
        if (building != Action.Building
            || Battle.BuilderController.GetBuildingController(building) is not MurvelHouseBuildingController house)
            return;
        Model.SetPosition(house.SleepTransform.Position);
        // The call takes a point and not a direction, hence the forward vector added to the
        // position.
        Model.SetDirectionTo(house.SleepTransform.Position + house.SleepTransform.Forward);
    }
}
