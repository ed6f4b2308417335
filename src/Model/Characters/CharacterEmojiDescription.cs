using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>The emojis that a pet may show in one situation, such as "hungry".</summary>
public sealed class CharacterEmojiDescription(string id, RawNode node, References references) : Description(id)
{
    public IReadOnlyList<CharacterEmojiViewDescription> Views { get; } =
        [.. node.GetIds<CharacterEmojiViewDescription>("views").Where(references.CharacterEmojiViews.ContainsKey)
            .Select(view => references.CharacterEmojiViews[view])];
}

/// <summary>One emoji. Times are whole seconds, and their upper bounds are exclusive.</summary>
public sealed class CharacterEmojiViewDescription(string id, RawNode node) : Description(id)
{
    public int DurationMin { get; } = node.GetInt("duration_min");
    public int DurationMax { get; } = node.GetInt("duration_max");
    public int CooldownMin { get; } = node.GetInt("cooldown_min");
    public int CooldownMax { get; } = node.GetInt("cooldown_max");

    /// <summary>The chance that it interrupts the emoji being shown.</summary>
    public float InstantPlayProbability { get; } = node.GetFloat("instant_play_probability");

    public string Icon { get; } = node.GetAddress("icon");
}
