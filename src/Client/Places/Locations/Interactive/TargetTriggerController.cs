using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Places;
using Murvel.Platform.Animation;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>A lever: it sets a switch of the location, for good or for some seconds.</summary>
public sealed class TargetTriggerController : BehaviourObjectController, ITargetTriggerUser
{
    /// <summary>Pixels; below the lever.</summary>
    private static readonly Vector3 ProgressBarOffset = new(0, -100, 0);

    /// <summary>Has the switch "On".</summary>
    [Authored] private Animator? _animator;

    private ProgressBarSlot? _interactDelayProgressBar;
    private Routine? _interactDelay;

    /// <summary>What the layout says about it; null for one that was made while the game runs.</summary>
    [NotAuthored] public TargetTriggerGenItem? Settings { get; private set; }

    public string TriggerId => Settings?.TriggerId ?? "";

    public override string ControllerTag => "target_trigger";

    public bool CanUse => !Triggers.Check(TriggerId) && _interactDelay is null;

    private LocationTargetTriggersModel Triggers => LocationModel.TargetTriggers;

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        Settings = Expect<TargetTriggerGenItem>(genItem);
        _interactDelayProgressBar = new ProgressBarSlot(battleController, "@ChestProgressBar");
        Triggers.RegisterTriggerId(TriggerId);

        // The game may have been saved while the seconds ran, and then nothing would ever take the switch back.
        Switch(Triggers.Check(TriggerId) && Settings is not { InteractDelay: > 0 });
    }

    public void Use()
    {
        if (!CanUse)
            return;

        if (Settings is { InteractDelay: > 0 and var seconds })
            _interactDelay = Run(SwitchBackAfter(seconds));
        Switch(true);
    }

    public override void Dispose()
    {
        Triggers.UnregisterTriggerId(TriggerId);
        if (_interactDelay is not null)
            EndDelay();
        base.Dispose();
    }

    private IEnumerator SwitchBackAfter(int seconds)
    {
        _interactDelayProgressBar?.Show(this.GetOrigin(), seconds, offset: ProgressBarOffset);
        yield return Wait.Seconds(seconds);
        EndDelay();
    }

    private void EndDelay()
    {
        _interactDelay?.Stop();
        _interactDelay = null;
        _interactDelayProgressBar?.Hide();
        Switch(false);
    }

    private void Switch(bool on)
    {
        if (on != Triggers.Check(TriggerId))
            Triggers.Set(TriggerId, on);
        _animator?.SetBool("On", on);
    }
}
