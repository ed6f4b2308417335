using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>How a character moves during an action.</summary>
public sealed class AnimationView(string id, RawNode node) : Description(id)
{
    /// <summary>Clips to load, by the clip that each replaces. Without any, the animator has the motion itself.</summary>
    public IReadOnlyDictionary<string, string> AnimationOverrideIds { get; } = node.GetStringDictionary("animation_override_ids");

    public string AnimationTrigger { get; } = node.GetString("animation_trigger");

    /// <summary>Which of the trigger's clips.</summary>
    public int AnimationIndex { get; } = node.GetInt("animation_index");

    public float AnimationOverrideSpeed { get; } = node.GetFloat("animation_override_speed", 1);

    /// <summary>No longer supported; negative if it isn't given.</summary>
    public float ClearItemsOverrideTime { get; } = node.GetFloat("clear_items_override_time", -1);

    public bool StopActionStance { get; } = node.GetBool("stop_action_stance");

    public bool ClearWeapon { get; } = node.GetBool("clear_weapon");

    public bool ClearTool { get; } = node.GetBool("clear_tool");
}
