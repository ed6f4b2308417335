/*
 * Counts the living characters around the player, not around the checked one, that are neither
 * player nor pet, have spotted the player and have Agro activated. The checked character itself is
 * left out of the count.
 */
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>So many others are after the player already.</summary>
public sealed class BrkIsPlayerBeset : OwnerCondition
{
    private const float Range = 14;

    /// <summary>
    /// The threshold is inclusive: with 2, one other attacker fails and two pass.
    /// </summary>
    public int by = 2;

    /// <summary>
    /// Kept between checks to be used again, and emptied before each query.
    /// </summary>
    private readonly List<CharacterModel> _near = [];

    protected override bool Holds(CharacterModel character)
    {
        _near.Clear();
        Context.World.Providers.SpatialPartitioning.QueryCharactersInRange(_near, Context.Player.Character.Position, Range);
        var attackers = 0;
        foreach (var other in _near)
            attackers += other != character && other is { IsPlayer: false, IsPet: false, IsDead: false, SpottedPlayer: true, States.Agro.Activated: true } ? 1 : 0;
        return attackers >= by;
    }
}
