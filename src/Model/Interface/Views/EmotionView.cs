using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>An emotion that the player can show.</summary>
public sealed class EmotionView(string id, RawNode node, References references) : Description(id)
{
    public AnimationView AnimationView { get; } = references.AnimationViews[node.GetString("animation_id")];

    /// <summary>The place of its button in the panel.</summary>
    public int ButtonIndex { get; } = node.GetInt("button_index");

    /// <summary>Seconds.</summary>
    public float Time { get; } = node.GetFloat("time");

    /// <summary>What the player's pets answer with; empty for nothing.</summary>
    public string PetEmotionId { get; } = node.GetString("pet_emotion_id");
}
