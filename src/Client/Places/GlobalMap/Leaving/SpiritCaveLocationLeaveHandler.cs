using Murvel.Client.Core;
using Murvel.Model.Challenges;

namespace Murvel.Client.Places;

/// <summary>For a run through the spirit cave.</summary>
public sealed class SpiritCaveLocationLeaveHandler(GameManager manager) : ChallengeLocationLeaveHandler(manager)
{
    protected override bool IsActive => Cave.IsActive;

    protected override string ChallengeLocationId => World.References.SpiritCave.GlobalMapLocationId;

    private SpiritCaveModel Cave => World.Player.SpiritCaveModel;

    /// <summary>A room with nothing but optional waves left counts as done, and the next one is given up.</summary>
    protected override void EndChallenge()
    {
        Cave.CancelRoom();
        if (Cave.IsActive)
            Cave.CancelRoom();
    }
}
