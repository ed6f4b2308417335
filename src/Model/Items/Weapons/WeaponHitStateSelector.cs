/*
 * Reads the list of hit states and leaves the choice among them to subclasses, one of which is
 * built for each weapon from its hit_states node.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Chooses the animation of a weapon's next hit.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class WeaponHitStateSelector : TypedDescription
{
    protected WeaponHitStateSelector(RawNode node)
        : base("", node)
    {
        HitStates = node.GetIntList("states_count");
        // Subclasses use the count as a range or a divisor; with an empty list no index would be
        // valid, and the serial selector would divide by zero.
        node.Require(HitStates.Count > 0, "states_count", "a weapon needs at least one hit state");
    }

    public List<int> HitStates { get; }

    /// <returns>An index into <see cref="HitStates"/>.</returns>
    public abstract int GetCurrentHitState(World world);
}
