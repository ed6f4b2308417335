using Murvel.Platform.Animation;

namespace Murvel.Client.Characters;

/// <summary>Attached to an action of a graph: says what the hand shows during it, and tidies up when the next action begins.</summary>
public sealed class ActionStateBehaviour : AnimatorBehaviour
{
    private CharacterAnimatorController? _hub;

    /// <summary>What the hand shows.</summary>
    public enum EquipmentPolicy
    {
        /// <summary>The weapon, or the box of a character that carries one.</summary>
        Weapon,
        Tool,
        DragBox,
        Nothing,

        /// <summary>Whatever it showed before.</summary>
        Ignore,
    }

    public EquipmentPolicy EquipmentOnStart { get; set; }

    /// <summary>The body aims at what the action is meant for.</summary>
    public bool Aiming { get; set; }

    public bool HideAnimItems { get; set; }

    public bool DeactivateWeaponTrail { get; set; }

    public bool DisableRootMotion { get; set; }

    public override void OnStateMachineEnter(BodyAnimator animator, int stateMachine)
    {
        // Bodies are also shown without a character, in pictures and on the loading screen.
        _hub ??= animator.Get<CharacterAnimatorController>();
        if (_hub is null)
            return;
        var lowLevel = _hub.LowLevel;
        lowLevel.CurrentActionState?.Manual_OnStateMachineExit();
        lowLevel.CurrentActionState = this;
        UpdateEquipment();
        if (Aiming)
            _hub.AttackAnimationController.SetAimTarget(null);
    }

    public void UpdateEquipment()
    {
        if (_hub is null || EquipmentOnStart == EquipmentPolicy.Ignore)
            return;
        _hub.SwitchEquipment(EquipmentOnStart switch
        {
            EquipmentPolicy.Weapon when _hub.DragBoxAnimationController.CurrentDragBox is null => ActiveEquipment.Weapon,
            EquipmentPolicy.Weapon or EquipmentPolicy.DragBox => ActiveEquipment.DragBox,
            EquipmentPolicy.Tool => ActiveEquipment.Tool,
            _ => ActiveEquipment.Nothing,
        });
    }

    /// <summary>Not called as the action ends, but when the next one begins.</summary>
    private void Manual_OnStateMachineExit()
    {
        if (HideAnimItems)
            _hub?.ForcedHideAnimItems();
        if (Aiming)
            _hub?.AttackAnimationController.InterruptAiming();
        if (DeactivateWeaponTrail)
            _hub?.AttackAnimationController.AnimCb_WeaponTrailsOff(0);
        if (DisableRootMotion)
            _hub?.MovementAnimationController.ForcedDisableRootMotion();
    }
}
