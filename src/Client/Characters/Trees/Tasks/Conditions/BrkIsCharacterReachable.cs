using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>The owner can walk to the target.</summary>
public sealed class BrkIsCharacterReachable : PairCondition
{
    /// <summary>Metres. A path may end a little before the target.</summary>
    private const float Gap = 1;

    protected override bool Holds(CharacterModel character, CharacterModel other)
    {
        var (from, to) = (character.Position, Context.Paths.SnapOnNavMesh(other.Position));
        return Leads(Context.Paths.Raycast(from, to)) || Leads(Context.Paths.GetAccessiblePointOnNavMesh(from, to));

        bool Leads(Vector3 end) => end.IsInRangeXZ(to, Gap);
    }
}
