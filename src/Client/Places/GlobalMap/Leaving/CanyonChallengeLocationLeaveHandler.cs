/*
 * Gives the canyon challenge's state and place to the base's TryLeaveLocation, which uses up the
 * retries after a confirmed question, or at once if the player is elsewhere.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Places;

/// <summary>For the canyon challenge, whose retries are used up.</summary>
public sealed class CanyonChallengeLocationLeaveHandler(GameManager manager) : ChallengeLocationLeaveHandler(manager)
{
    protected override bool IsActive => World.Player.CanyonChallengeModel.IsChallengeActive(isVip: true);

    protected override string ChallengeLocationId => World.References.CanyonChallengeDescription.Location;

    protected override void EndChallenge() => World.Player.CanyonChallengeModel.DepleteRetries();
}
