using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The timing and wear of something that a character gathers or breaks buildings with.</summary>
public sealed class ToolDescription(string id, RawNode node, References references) : Description(id)
{
    /// <summary>Durability lost per use.</summary>
    public int DurabilityPrice { get; } = node.GetInt("durability_price");

    /// <summary>Damage to a building, per hit or per charge of dynamite.</summary>
    public int ToolDamage { get; } = node.GetInt("tool_damage", 1);

    /// <summary>Seconds to the hit; for dynamite, to plant one charge.</summary>
    public float StartTime { get; } = node.GetFloat("start_time");

    /// <summary>Seconds after the hit; for dynamite, the fuse.</summary>
    public float EndingTime { get; } = node.GetFloat("ending_time");

    public float SpeedModifier { get; } = node.GetFloat("speed_modifier");
    public bool IsDynamite { get; } = node.GetBool("is_dynamite");
    public IReadOnlyList<AudioView> SoundGathering { get; } = references.AudioViews.GetAll(node, "sounds");

    /// <summary>Whether the tool is shown in the character's hands.</summary>
    public bool SetTool { get; } = node.GetBool("set_tool", true);

    public string PrefabCommonId { get; } = node.GetAddress("prefab_common_id");
    public string PrefabPbrId { get; } = node.GetAddress("prefab_pbr_id");
}
