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
        Listen(Cave, nameof(Cave.OnStart), Refresh);
        Listen(Cave, nameof(Cave.OnCancel), Refresh);
        Listen(Cave, nameof(Cave.OnFinish), Refresh);
        Listen(Cave, nameof(Cave.OnFirstOptionalWaveSpawn), () => _animator.SetTrigger("blink"));
        Listen(_cancel, nameof(Button.Clicked), Cave.CancelRoom);
        Refresh();
    }

    private void Refresh() => SetWanted(Cave.IsActive && Cave.IsAllowedOnLocation(Battle.Location.Description));
}
