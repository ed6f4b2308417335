/*
 * Ties NextWaveButtonController to the altar of the room after RoomIndex. The cave's events
 * refresh the button, while a routine on Battle keeps checking whether the player is in the
 * current room and allows or forbids it accordingly.
 */
using System.Collections;
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Platform.Routines;

namespace Murvel.Client.Interface;

/// <summary>Wakes the altar of the spirit cave's next room.</summary>
public sealed class SpiritCaveNextWaveButtonController : NextWaveButtonController
{
    private SpiritCaveModel Cave => Player.SpiritCaveModel;

    protected override bool IsAtItsLocation => Battle.Location.GlobalMapLocationId == References.SpiritCave.GlobalMapLocationId;

    protected override bool CanStartNextWave() => Cave.CheckAltarActive(Cave.RoomIndex + 1);

    protected override void StartNextWave()
    {
        // Has to come before the altar is used: the pending hide makes RefreshUnlessHeld pass over
        // OnRoomStart, so the press can play out.
        HideLate();
        Battle.PlayerController.UseBehaviors.UseSpiritCaveAltarBehavior.UseAltar(Cave.RoomIndex + 1);
    }

    protected override void Subscribe()
    {
        Listen(Cave, nameof(Cave.OnStart), Refresh);
        Listen(Cave, nameof(Cave.OnCancel), Refresh);
        Listen(Cave, nameof(Cave.OnFinish), Refresh);
        Listen(Cave, nameof(Cave.OnRoomStart), RefreshUnlessHeld);
        Listen(Cave, nameof(Cave.OnRoomComplete), Refresh);

        // On the scene's root, since the button is switched off while the player is elsewhere.
        Battle.Run(FollowPlayer());
    }

    private IEnumerator FollowPlayer()
    {
        // Looks about ten times a second and ends by itself once the button is no longer inited,
        // since it runs on Battle and not on the button.
        while (IsInited)
        {
            SetAllowed(Battle.SpiritCaveController.CheckPlayerInCurrentRoom());
            yield return Wait.Seconds(0.1f);
        }
    }
}
