using Murvel.Client.Places;
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>An arrow, which deals its bow's hit when it arrives.</summary>
public sealed class ArrowLocationAction(Flight flight, BowAttackAction shot, bool startedFromCanyonChallenge, BattleController battle)
    : FlightLocationAction(flight, shot.Character, shot.Weapon, battle)
{
    protected override void Land(CharacterModel target)
    {
        // The wave that it was shot in may be over.
        if (!target.IsDead && (!startedFromCanyonChallenge || Battle.Manager.Player is { CanyonChallengeModel.IsWaveActive: true }))
            shot.LandArrow(target);
    }
}
