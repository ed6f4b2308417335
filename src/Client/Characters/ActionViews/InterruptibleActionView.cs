/*
 * Holds a base for views that play a single animation during an action, and the views of eating,
 * building, crafting, unlocking, timed use and stealing built on it. The base's start attaches the
 * interruption listeners and then asks the model for the animation that the subclass names. An
 * interruption acts on the model's queue and movement, not on the view, and disposal gently stops
 * the current animation.
 */
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>Plays one animation for a whole action. A hit or a change of stealth ends all that the character meant to do.</summary>
public abstract class InterruptibleActionView<T>(GameCharacterController character) : CharacterActionView<T>(character)
    where T : CharacterAction
{
    protected const string BasicWork = "manual_craft_basic";

    public override bool IsUnbreakable => true;

    /// <summary>The id of an animation view, or none.</summary>
    protected abstract string? AnimationId { get; }

    protected virtual bool CanBeInterrupted => true;

    /// <summary>
    /// The clip depends on who works: the player's character gets one of its own, others the basic
    /// one.
    /// </summary>
    protected string Handiwork => Model.IsPlayer ? "manual_construction" : BasicWork;

    protected override void OnStart()
    {
        if (CanBeInterrupted)
        {
            Listen(Model, nameof(Model.OnHit), (HitParams _) => Interrupt());
            Listen(Model.States.Stealth, nameof(State.Changed), (State _) => Interrupt());
        }
        // Without an id nothing is played, but the listeners above stay attached, so such an
        // action can still be interrupted.
        if (AnimationId is { } id)
            Model.CallAnimation(id);
    }

    protected override void OnDispose() => Animation.LowLevel.StopCurrentActionGently();

    private void Interrupt()
    {
        // The whole queue goes, not just this action, so what was planned behind it isn't carried
        // out either.
        Model.Actions.Clear();
        Model.Movement.Reset();
    }
}

/// <summary>Eating at a feeder.</summary>
[TypeKey<IActionView>("eat")]
public sealed class EatActionView(GameCharacterController character) : InterruptibleActionView<EatAction>(character)
{
    protected override string AnimationId => "eat";
}

/// <summary>Building by hand.</summary>
[TypeKey<IActionView>("manual_construction")]
public sealed class ManualConstructionActionView(GameCharacterController character)
    : InterruptibleActionView<ManualConstructionAction>(character)
{
    protected override string AnimationId => Handiwork;
}

/// <summary>Work at a workbench.</summary>
[TypeKey<IActionView>("manual_craft")]
public sealed class ManualCraftActionView(GameCharacterController character) : InterruptibleActionView<ManualCraftAction>(character)
{
    protected override string AnimationId
    {
        get
        {
            var building = Action.Building.Description;
            // This is looked up at each read, and so is the error logged below; the base's start
            // reads it once.
            if (building.ManualCraftAnimationView is { } view)
                return view.Id;
            GameLog.Error($"Building {building.Id} has no AnimationView, using default craft animation");
            return BasicWork;
        }
    }

    protected override void OnStart()
    {
        // After either error the base isn't called, so the action gets neither an animation nor
        // the listeners that would interrupt it.
        if (!Character.Alive())
            GameLog.Error("ManualCraftActionView: Character destroyed.");
        else if (Action.Building.Workbench.Description.WorkTask is null)
            GameLog.Error("ManualCraftActionView: workbench can't have manual craft WorkTask == null.");
        else
            base.OnStart();
    }
}

/// <summary>Opening a locked chest.</summary>
[TypeKey<IActionView>("unlock_loot")]
public sealed class UnlockLootObjectActionView(GameCharacterController character)
    : InterruptibleActionView<UnlockLootObjectAction>(character)
{
    /// <summary>
    /// Both conditions must hold when the view starts: State is still false and the entity is able
    /// to unlock. Otherwise the id is null and no animation is played.
    /// </summary>
    protected override string? AnimationId =>
        !Action.UnlockModel.State && Action.UnlockModel.CanBeUnlocked(Action.LocationEntity) ? "player_loot" : null;
}

/// <summary>A use that takes its time.</summary>
[TypeKey<IActionView>("action_progress")]
public sealed class ActionProgressBehaviourActionView(GameCharacterController character)
    : InterruptibleActionView<ActionProgressBehaviourAction>(character)
{
    /// <summary>
    /// This only lets a change of weapon be shown during the use; interruption by a hit is a
    /// separate switch and stays on.
    /// </summary>
    public override bool IsUnbreakable => false;

    protected override string? AnimationId => Action.UseAnimation?.Id;
}

/// <summary>Stealing, from which a thief isn't put off.</summary>
[TypeKey<IActionView>("steal_stack")]
public sealed class StealStackActionView(GameCharacterController character) : InterruptibleActionView<StealStackAction>(character)
{
    public override bool IsUnbreakable => false;

    protected override string AnimationId => Handiwork;

    /// <summary>
    /// With this off, the listeners for hits and stealth aren't attached at all.
    /// </summary>
    protected override bool CanBeInterrupted => false;
}
