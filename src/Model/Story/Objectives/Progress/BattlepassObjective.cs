using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>An objective about progress in battle passes.</summary>
public abstract class BattlepassObjective(RawNode node, References references) : Objective(node, references)
{
    /// <summary>Empty for any pass.</summary>
    public IReadOnlyList<string> BattlepassIds { get; } = node.GetIds<BattlepassDescription>("bp_ids");

    public bool Matches(BattlepassModel battlepass) => BattlepassIds.Allows(battlepass.Description.Id);
}
