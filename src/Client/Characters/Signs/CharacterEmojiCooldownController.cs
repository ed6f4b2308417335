using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Mathematics;

namespace Murvel.Client.Characters;

/// <summary>Paces a pet's emojis: one shows for a while, then none may, unless it is of a kind that interrupts.</summary>
/// <param name="show">Gets the emoji to show, or null to hide it.</param>
public sealed class CharacterEmojiCooldownController(
    Descriptions<CharacterEmojiDescription> emojis, UniformRandom random, Action<CharacterEmojiViewDescription?> show)
{
    private float _durationTimer;
    private float _cooldownTimer;

    public CharacterEmojiViewDescription? CurrentEmoji { get; private set; }

    public bool OnCooldown { get; private set; }

    /// <summary>Returns what it shows, if anything.</summary>
    public CharacterEmojiViewDescription? RequestEmoji(string context)
    {
        if (!emojis.TryGetValue(context, out var emoji) || emoji.Views.Count == 0)
            return null;

        var view = emoji.Views[random.Next(emoji.Views.Count)];
        if (view.InstantPlayProbability > 0 && random.Value <= view.InstantPlayProbability)
            HideCurrentEmoji(withCooldown: false);

        if (CurrentEmoji is not null || OnCooldown)
            return null;

        (_durationTimer, _cooldownTimer) =
            (random.Range(view.DurationMin, view.DurationMax), random.Range(view.CooldownMin, view.CooldownMax));
        show(CurrentEmoji = view);
        return view;
    }

    public void HideCurrentEmoji(bool withCooldown)
    {
        if (CurrentEmoji is not null)
            show(CurrentEmoji = null);

        OnCooldown = withCooldown;
    }

    public void Update(float deltaTime)
    {
        if (CurrentEmoji is not null && (_durationTimer -= deltaTime) <= 0)
            HideCurrentEmoji(withCooldown: true);

        if (OnCooldown && (_cooldownTimer -= deltaTime) <= 0)
            OnCooldown = false;
    }
}
