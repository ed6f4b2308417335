/*
 * Keeps two things that act for the character: a behaviour tree, rebuilt by BindBehaviour when the
 * model's behaviour has another id, and at most one running ability. StartMurvelAbility ends the
 * earlier ability and stores the new one, and TickMurvelAbility advances it until it is no longer
 * busy, then lets it go. The tree is handed CurrentMetronome when it is bound.
 */
using Murvel.Client.Core;
using Murvel.Client.Pets;
using Murvel.Client.Places;
using Murvel.Platform.Stages;

namespace Murvel.Client.Characters;

/// <content>What drives and shows the character's actions: its behaviour tree, action views and a pet's ability.</content>
public sealed partial class GameCharacterController
{
    private MurvelAbility? _activeMurvelAbility;

    public CharacterActionViews ActionViews { get; private set; } = null!;

    public BehaviorDesignerIntegrationObject? BehaviorTrees { get; private set; }

    public VisionOfSightController? VisionOfSightController { get; private set; }

    public VisionOfSightController InitVisionOfSight() => VisionOfSightController ??= VisionOfSightController.Create(this);

    public void StartMurvelAbility(MurvelAbility ability)
    {
        ForceEndMurvelAbility();
        _activeMurvelAbility = ability;
    }

    /// <summary>
    /// Only asks; the field stays filled until TickMurvelAbility finds the ability no longer busy.
    /// </summary>
    public void EndActiveMurvelAbility() => _activeMurvelAbility?.RequestEnd();

    private void BindBehaviour()
    {
        if (AvatarView.UseControllerTag == "behavior_designer")
            SetUseInteract(false);

        var behaviour = Model.GetBehaviourImmutable();
        // A tree with the same id is kept as it is, so a caller that needs it started again must
        // set its metronome itself, as OnRevive does.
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
        if (_activeMurvelAbility is not { } ability)
            return;
        if (Model.IsDead || !BattleController.TryGetCharacterController(Model, out _))
        {
            ForceEndMurvelAbility();
            return;
        }

        ability.Tick(Stage.Time.Delta * GameManager.GameSpeed.GetSpeedModifier());
        if (ability is { IsBusy: true, IsActive: false } && ability.CanEnd())
            ability.End();
        // Looked at after End, so an ability that finishes there is dropped in the same tick.
        if (!ability.IsBusy)
            _activeMurvelAbility = null;
    }

    private void ForceEndMurvelAbility()
    {
        _activeMurvelAbility?.ForceEnd();
        _activeMurvelAbility = null;
    }
}
