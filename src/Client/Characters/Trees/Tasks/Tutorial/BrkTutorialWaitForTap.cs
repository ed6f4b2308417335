/*
 * Shows the tap dialog on start, then polls it until it is no longer shown.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Runs until the player has clicked anywhere.</summary>
public sealed class BrkTutorialWaitForTap : BrkAction
{
    private TapToContinueDialog? Dialog => Context.GameManager.DialogsManager.Get<TapToContinueDialog>();

    public override void OnStart() => Dialog?.Show();

    /// <summary>
    /// A dialog that can't be had counts as tapped, so the tree doesn't hang.
    /// </summary>
    public override BehaviorStatus OnUpdate() => Dialog is { IsShow: true } ? BehaviorStatus.Running : BehaviorStatus.Success;
}
