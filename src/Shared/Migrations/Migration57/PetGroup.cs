using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration57;

/// <summary>What a player has of one kind of pet.</summary>
/// <param name="rank">The highest rank reached, from 1.</param>
internal sealed class PetGroup(int rank)
{
    public int Rank { get; } = rank;

    /// <summary>The characters of the pets that the player still has.</summary>
    public List<RawNode> Pets { get; } = [];
}
