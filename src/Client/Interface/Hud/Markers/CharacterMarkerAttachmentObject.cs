/*
 * Decides whether a character has a marker at the moment. Each public method stores one condition
 * and calls UpdateMarker, which fetches a marker when all conditions hold and gives it back when
 * one fails. Free is final, since nothing resets its flag.
 */
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Core;

namespace Murvel.Client.Interface;

/// <summary>Gives a character a marker for as long as it is simulated closely and not hidden.</summary>
public sealed class CharacterMarkerAttachmentObject(BattleController battleController, GameCharacterController character)
{
    private CyclesMetronome? _metronome;
    private bool _visible = true;
    private bool _isFreed;

    public CharacterMarkerControllerBase? CurrentMarkerController { get; private set; }

    public void SetMetronome(CyclesMetronome? metronome)
    {
        _metronome = metronome;
        UpdateMarker();
    }

    public void SetVisible(bool visible)
    {
        _visible = visible;
        UpdateMarker();
    }

    public void Free()
    {
        _isFreed = true;
        UpdateMarker();
    }

    private void UpdateMarker()
    {
        var markers = battleController.BattleUiController.Container.CharacterMarkers;
        // Without the null test, a character with no metronome would match an engine that isn't
        // there, as both sides would be null.
        if (!_isFreed && _visible && _metronome is not null && _metronome == battleController.Manager.Engine?.FastMetronome)
        {
            // Repeated calls keep the marker that is already there.
            CurrentMarkerController ??= markers.SpawnMarkerController(character);
        }
        else if (CurrentMarkerController is { } marker)
        {
            CurrentMarkerController = null;
            markers.ReleaseMarkerController(marker);
        }
    }
}
