/*
 * Plays the planting of a charge and, once the model reports it as set, adds a location action for
 * it to the battle. The listeners for both outcomes are attached on init, before the sound and the
 * tool work begin on start.
 */
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>Shows the planting of dynamite, and lights the fuse.</summary>
[TypeKey<IActionView>("dynamite")]
public sealed class DynamiteActionView(GameCharacterController character) : ToolWorkActionView<DynamiteAction>(character)
{
    protected override void OnInit()
    {
        Listen(Action, nameof(Action.OnDynamiteSet), OnDynamiteSet);
        Listen(Action, nameof(Action.OnPlantingCancelled), Animation.LowLevel.StopCurrentActionGently);
    }

    protected override void OnStart()
    {
        // The new state isn't looked at, so entering stealth drops the queue just as leaving it
        // does.
        Listen(Model.States.Stealth, nameof(State.Changed), (State _) => Model.Actions.Clear());
        Character.PlaySound(UiSounds.DynamiteUse);
        Work(Action.Tool);
    }

    // It leaves the hand like a tool that is spent.
    protected override void OnComplete() => Character.ResourceGather(true);

    private void OnDynamiteSet(DynamiteLocationActionSetEventParams charge) =>
        Battle.LocationActions.Add(new DynamiteLocationAction(charge, Battle));
}
