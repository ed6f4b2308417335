using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>The fixed properties of a worker that is sold in a range of story levels.</summary>
public sealed class WorkerPetPresetDescription(RawNode node)
{
    public int LevelOverride { get; } = node.GetInt("level_override");

    public int RankOverride { get; } = node.GetInt("rank_override");

    public int HealthFluctOverride { get; } = node.GetInt("health_fluct_override");

    public int StrengthFluctOverride { get; } = node.GetInt("strength_fluct_override");

    public int RequiredBpLevelMin { get; } = node.GetInt("required_bp_level_min");

    public int RequiredBpLevelMax { get; } = node.GetInt("required_bp_level_max");

    public string TransactionId { get; } = node.GetTransaction("transaction_id");
}
