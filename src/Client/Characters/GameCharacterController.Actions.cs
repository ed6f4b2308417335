namespace Murvel.Client.Characters;

/// <content>What drives and shows the character's actions: its behaviour tree, action views and a pet's ability.</content>
public sealed partial class GameCharacterController
{
    // Awaits MurvelAbility: private MurvelAbility? _activeMurvelAbility;

    public CharacterActionViews ActionViews { get; private set; } = null!;

    public BehaviorDesignerIntegrationObject? BehaviorTrees { get; private set; }

    public VisionOfSightController? VisionOfSightController { get; private set; }

    public VisionOfSightController InitVisionOfSight() => VisionOfSightController ??= VisionOfSightController.Create(this);

    // Awaits MurvelAbility: StartMurvelAbility force-ends the active one and keeps the new one; EndActiveMurvelAbility asks it to end.

    private void BindBehaviour()
    {
        if (AvatarView.UseControllerTag == "behavior_designer")
            SetUseInteract(false);

        var behaviour = Model.GetBehaviourImmutable();
        if (Model.IsDead || (BehaviorTrees is not null && BehaviorTrees.BehaviourId == behaviour?.Id))
            return;

        UnbindBehaviour();
        BehaviorTrees = GameManager.BehaviorDesignerManager.CreateBehaviorDesignerIntegrationObject(this, behaviour);
        BehaviorTrees?.SetMetronome(CurrentMetronome);
    }

    private void UnbindBehaviour()
    {
        BehaviorTrees?.RemoveIntegration();
        BehaviorTrees = null;
    }

    private void TickMurvelAbility()
    {
        // Awaits MurvelAbility: tick the active one; force-end it when the character is dead or has left the battle.
    }

    private void ForceEndMurvelAbility()
    {
        // Awaits MurvelAbility: force-end and forget the active one.
    }
}
