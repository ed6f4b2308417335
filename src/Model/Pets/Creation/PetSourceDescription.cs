using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>A way in which the player gets pets.</summary>
public sealed class PetSourceDescription(string id, RawNode node) : Description(id)
{
    /// <summary>That a pet from here has a lasting perk.</summary>
    public float PerkRollProbability { get; } = node.GetFloat("perk_roll_probability");
}
