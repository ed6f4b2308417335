using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>What one filling of the bag of genders holds.</summary>
public sealed class PetsGenderKarmicDiceDescription(RawNode node)
{
    public int Males { get; } = node.GetInt("males");
    public int Females { get; } = node.GetInt("females");

    /// <summary>Drawn by the weights of the player's gender group.</summary>
    public int Randoms { get; } = node.GetInt("randoms");
}
