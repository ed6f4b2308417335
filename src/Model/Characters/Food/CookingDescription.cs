using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>The rules of eating: the slots that food digests in, the debuffs of empty slots, and the effects of temperature.</summary>
public sealed class CookingDescription(RawNode node)
{
    /// <summary>Extra seconds of digestion per second and per degree of cold that the character isn't protected from.</summary>
    public float ColdTimeModifier { get; } = node.GetFloat("cold_time_modifier");

    /// <summary>The same for heat and drinks.</summary>
    public float HeatTimeModifier { get; } = node.GetFloat("heat_time_modifier");

    /// <summary>The remaining share of the digestion time at which bonuses begin to fade.</summary>
    public float FadeStartPoint { get; } = node.GetFloat("fade_start_point");

    public float ColdDiffForFreezingState { get; } = node.GetFloat("cold_diff_for_freezing_state");
    public float HeatDiffForBoilingState { get; } = node.GetFloat("heat_diff_for_boiling_state");
    public float ColdMoveSpeedModifier { get; } = node.GetFloat("cold_move_speed_modifier");
    public float HeatMoveSpeedModifier { get; } = node.GetFloat("heat_move_speed_modifier");

    public Descriptions<FoodSlotDescription> Slots { get; } =
        node.GetNode("slots").ToDescriptions((id, child) => new FoodSlotDescription(id, child));

    public Descriptions<FoodDebuffDescription> Debuffs { get; } =
        node.GetNode("debuffs").ToDescriptions((id, child) => new FoodDebuffDescription(id, child));

    public CookingCodexDescription Codex { get; } = new(node.GetNode("codex"));
}
