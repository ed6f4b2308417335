/*
 * Reads one preset: the level, rank and fluct values for the pet, its transaction, and the pass
 * levels for which CodexPetPresetsDescription picks it.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>A bought pet for one range of levels of the story pass.</summary>
public sealed class CodexPetPresetDescription(RawNode node)
{
    public int LevelOverride { get; } = node.GetInt("level_override");
    public int RankOverride { get; } = node.GetInt("rank_override");
    public int HealthFluctOverride { get; } = node.GetInt("health_fluct_override");
    public int StrengthFluctOverride { get; } = node.GetInt("strength_fluct_override");
    /// <summary>
    /// Both bounds count: 5 to 9 covers 5 and 9. Where ranges overlap, the earlier preset wins.
    /// </summary>
    public int RequiredBpLevelMin { get; } = node.GetInt("required_bp_level_min");
    public int RequiredBpLevelMax { get; } = node.GetInt("required_bp_level_max");
    public string TransactionId { get; } = node.GetTransaction("transaction_id");
}
