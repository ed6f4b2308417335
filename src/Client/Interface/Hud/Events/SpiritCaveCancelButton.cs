/*
 * Shows the cancel button while the spirit cave is active and cancels the room on a click. The
 * location is checked once, in OnInit; elsewhere the button isn't wanted and listens to nothing.
 * After that, the cave's events drive the animator.
 */
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Gives up the room of the spirit cave; it blinks once the rest of the room is optional.</summary>
public sealed class SpiritCaveCancelButton : BattleHudPart
{
    [Authored] private Button _cancel;
    [Authored] private UiAnimator _animator;

    private SpiritCaveModel Cave => Player.SpiritCaveModel;

    protected override void OnInit()
    {
        var isInCave = Cave.IsAllowedOnLocation(Battle.Location.Description);
        SetWanted(isInCave);
        if (!isInCave)
            return;
        Listen(Cave, nameof(Cave.OnStart), Refresh);
        Listen(Cave, nameof(Cave.OnCancel), Refresh);
        Listen(Cave, nameof(Cave.OnFinish), Refresh);
        Listen(Cave, nameof(Cave.OnFirstOptionalWaveSpawn), () => _animator.SetTrigger("blink"));
        Listen(_cancel, nameof(Button.Clicked), OnClick);
        Refresh();
    }

    /// <summary>
    /// Sets "show" from the model again whenever the button is switched on; before OnInit there is
    /// nothing to bring up to date.
    /// </summary>
    protected override void OnEnable()
    {
        if (IsInited)
            Refresh();
    }

    private void Refresh() => _animator.SetBool("show", Cave.IsActive);

    private void OnClick()
    {
        Cave.CancelRoom();
        _animator.SetTrigger("press");
    }
}
